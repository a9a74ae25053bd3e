import { Preferences } from '@capacitor/preferences'
// Every start reads preferences: fetched on demand, this would be one more round trip.
import '@capacitor/preferences/dist/esm/web'
import type { PaymentMethod } from '#/schema/types.generated'
import { secureStore } from './secureStore'

type Codec<Given, Read> = { write: (value: Given) => string; read: (text: string | null) => Read }

type Options<Read> = {
  // What an absent key reads as.
  fallback?: Read
  // Unreadable text reads as the fallback too, where a form would rather start empty than fail.
  forgiving?: boolean
  // Members that go to the phone's keychain instead of the plain store.
  secure?: readonly string[]
}

const text: Codec<string, string | null> = { write: (value) => value, read: (stored) => stored }

const entry: Codec<string, { value: string | null }> = {
  write: (value) => value,
  read: (value) => ({ value }),
}

const flag: Codec<void, boolean> = { write: () => 'true', read: (stored) => stored === 'true' }

const json = <Value, Read = Value>(): Codec<Value, Read> => ({
  write: (value) => JSON.stringify(value),
  read: (stored) => JSON.parse(stored ?? '{}'),
})

const item: Codec<unknown, unknown> = {
  write: (value) => (typeof value === 'object' ? JSON.stringify(value) : String(value)),
  read: (stored) => JSON.parse(stored ?? '{}'),
}

const members = (stored: string | null): Record<string, unknown> => JSON.parse(stored ?? '{}')

// What a full device has no room for lasts for the visit.
const unkept = new Map<string, string>()

const plainStore = {
  get: async ({ key }: { key: string }) => ({
    value: unkept.get(key) ?? (await Preferences.get({ key })).value,
  }),
  async set(entry: { key: string; value: string }) {
    unkept.delete(entry.key)
    try {
      await Preferences.set(entry)
    } catch {
      // After the visit, the value before this one would be wrong.
      await Preferences.remove(entry)
      unkept.set(entry.key, entry.value)
    }
  },
  async remove({ key }: { key: string }) {
    unkept.delete(key)
    await Preferences.remove({ key })
  },
}

async function writeParts(key: string, written: string, secure: readonly string[]) {
  const parts = Object.entries(members(written))
  const pick = (secret: boolean) =>
    JSON.stringify(Object.fromEntries(parts.filter(([name]) => secure.includes(name) === secret)))
  await secureStore.set({ key, value: pick(true) })
  await plainStore.set({ key, value: pick(false) })
}

async function readParts(key: string, fallback: unknown) {
  const [plain, secret] = await Promise.all([plainStore.get({ key }), secureStore.get({ key })])
  return plain.value === null
    ? null
    : JSON.stringify({ ...(fallback ?? {}), ...members(plain.value), ...members(secret.value) })
}

function preference<Given, Read>(key: string, codec: Codec<Given, Read>, options: Options<Read> = {}) {
  const { fallback, forgiving, secure } = options

  async function get(): Promise<Read> {
    try {
      const stored = secure ? await readParts(key, fallback) : (await plainStore.get({ key })).value
      return stored === null && fallback !== undefined ? structuredClone(fallback) : codec.read(stored)
    } catch (error) {
      if (forgiving && fallback !== undefined) return structuredClone(fallback)
      throw error
    }
  }

  async function set(value: Given) {
    if (secure) await writeParts(key, codec.write(value), secure)
    else await plainStore.set({ key, value: codec.write(value) })
  }

  async function remove() {
    await Promise.all([plainStore.remove({ key }), secure && secureStore.remove({ key })])
  }

  return [get, set, remove] as const
}

type PostOptions = { withTwitter: boolean }

export type ArtistSignUpInput = {
  displayName: string
  accountId: string
  email: string
  password: string
  invitationCode: string
}

export const emptyBusiness = {
  lastNameKanji: '',
  firstNameKanji: '',
  lastNameKana: '',
  firstNameKana: '',
  phone: '',
  postalCode: '',
  state: '',
  stateKana: '',
  city: '',
  cityKana: '',
  town: '',
  townKana: '',
  line1: '',
  line1Kana: '',
  line2: '',
  line2Kana: '',
  gender: '',
  birthday: '',
}

export type BusinessInput = typeof emptyBusiness
type TwitterCredential = { providerId: string; oauthToken: string; oauthTokenSecret: string }
export type StoredLanguage = 'ja-JP' | 'en-US'

export type LiveStreamSetting = {
  facingMode: 'user' | 'environment'
  showComment: boolean
  showVideo: boolean
  playAudio: boolean
}

export type MagazinePosition = { itemId: string; numPages: number; activeIndex: number; open: boolean }
export type StoreProceed = {
  purchaseType?: string
  fullName?: string
  pickupTimes?: { collectionId: string; pickupTime: string }[]
}
export type PreSaleApplicationInput = {
  preSaleId: string
  paymentMethod: PaymentMethod
  fullName?: string | null
  choices: { itemId: string; skuId?: string | null }[]
  purchaseCountChoices: { count: number }[]
  isFirstComeFirstServed?: boolean
  isWaitingForCode?: boolean
}
export type ResaleApplicationInput = { itemCount: string; itemId: string }
type GuestAccount = { uid: string; displayName: string }
export type UserInfoRedirect = { direction: string; phoneNumber: boolean; address: boolean }

export const [getRedirectAfterLogin, setRedirectAfterLogin] = preference('redirectAfterLogin', entry)
export const [getInputPostOptions, setInputPostOptions] = preference(
  'inputPostOptions',
  json<PostOptions>(),
  {
    fallback: { withTwitter: false },
    forgiving: true,
  },
)
export const [getInputSignUpArtist, setInputSignUpArtist, removeInputSignUpArtist] = preference(
  'inputSignUpArtist',
  json<ArtistSignUpInput>(),
  {
    fallback: { displayName: '', accountId: '', email: '', password: '', invitationCode: '' },
    forgiving: true,
    secure: ['password'],
  },
)
export const [getInputBusiness, setInputBusiness] = preference('inputBusiness', json<BusinessInput>(), {
  fallback: emptyBusiness,
  forgiving: true,
})
export const [getMailInput, setMailInput, removeMailInput] = preference('mailInput', entry)
export const [getCredential, setCredential, removeCredential] = preference(
  'credential',
  json<TwitterCredential, Partial<TwitterCredential>>(),
  { secure: ['providerId', 'oauthToken', 'oauthTokenSecret'] },
)
export const [getAcceptCommunityNote, setAcceptCommunityNote] = preference('acceptCommunityNote', entry)
export const [getStoredLanguage, setStoredLanguage] = preference(
  'lang',
  text as Codec<StoredLanguage, StoredLanguage | null>,
)
export const [getLiveStreamSetting, setLiveStreamSetting, removeLiveStreamSetting] = preference(
  'liveStreamSetting',
  json<LiveStreamSetting, Partial<LiveStreamSetting>>(),
)
export const [getChunkFileErrors, setChunkFileErrors] = preference('chunkFileErrors', json<string[]>(), {
  fallback: [],
})
export const [getMagazineHistory, setMagazineHistory] = preference(
  'magazineHistory',
  { write: JSON.stringify, read: (stored) => ({ ...members(stored) }) } as Codec<
    MagazinePosition,
    Partial<MagazinePosition>
  >,
  { fallback: {}, forgiving: true },
)
export const [getStoreProceed, setStoreProceed, removeStoreProceed] = preference(
  'storeProceed',
  json<StoreProceed>(),
)
export const [getPreSaleApplication, setPreSaleApplication, removePreSaleApplication] = preference(
  'preSaleLotteryApplicationInput',
  json<PreSaleApplicationInput, PreSaleApplicationInput | null>(),
  { fallback: null, forgiving: true },
)
export const [, setCurrentPreSaleId] = preference('currentPreSaleId', json<{ preSaleId: string }>())
export const [getResaleApplicationInput, setResaleApplicationInput, removeResaleApplicationInput] =
  preference('resaleApplicationInput', json<ResaleApplicationInput, Partial<ResaleApplicationInput>>())
export const [getAnonymousUser, setAnonymousUser, removeAnonymousUser] = preference(
  'anonymousUser',
  json<GuestAccount, Partial<GuestAccount>>(),
)
export const [getRegisterNewMembership, setRegisterNewMembership, removeRegisterNewMembership] = preference(
  'registerNewMembership',
  flag,
)
export const [getUserInfoRegisterRedirect, setUserInfoRegisterRedirect, removeUserInfoRegisterRedirect] =
  preference('userInfoRegisterRedirect', json<Partial<UserInfoRedirect>, Partial<UserInfoRedirect>>())
export const [getCustodyAccount, setCustodyAccount] = preference('custodyAccount', text)
export const [getCustodyErrand, setCustodyErrand, removeCustodyErrand] = preference('custodyErrand', text)

// Keys that features name themselves.
const secretMembers: Record<string, readonly string[]> = { rootAuthInfo: ['token'] }
const featureItem = (key: string) => preference(key, item, { secure: secretMembers[key] })

export async function getStoredJson<Value>(key: string): Promise<Partial<Value>> {
  const [get] = featureItem(key)
  return (await get()) as Partial<Value>
}

export async function setStoredItem(key: string, value: unknown) {
  const [, set] = featureItem(key)
  await set(value)
}

export async function removeStoredItem(key: string) {
  const [, , remove] = featureItem(key)
  await remove()
}

/** What is kept of payments begins so. */
export const paymentKey = 'payment'
/** The same where only its user can read it. */
export const sealedPaymentKey = 'paymentSealed'

/** The keys of such items that begin so. */
export const storedKeys = async (beginning: string) =>
  (await Preferences.keys()).keys.filter((key) => key.startsWith(beginning))

// By the first word of their key. What is known of payments names nobody, and whoever is back would pay again.
const clearBut = async (...spared: string[]) => {
  const { keys } = await Preferences.keys()
  spared.push(sealedPaymentKey, 'claims')
  const gone = [...keys, ...unkept.keys()].filter((key) => !spared.includes(key.split(' ')[0]!))
  await Promise.all([...gone.map((key) => plainStore.remove({ key })), secureStore.clear()])
}

export const clearDeviceStorage = () => clearBut()

/** Removes the drafts and records of a user who is gone without having signed out. What is the device's stays. */
export const clearUserRecords = () => clearBut('lang', 'redirectAfterLogin', 'chunkFileErrors', paymentKey)
