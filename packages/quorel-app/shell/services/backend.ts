import type { FirebaseApp } from '@firebase/app'
import {
  type Auth,
  browserLocalPersistence,
  browserPopupRedirectResolver,
  connectAuthEmulator,
  indexedDBLocalPersistence,
  initializeAuth,
  type User,
} from '@firebase/auth'
import { atNextChance } from '#/shell/device/onReconnect'
import { isNativeApp } from '#/shell/device/platform'
import { rememberSignIn } from '#/shell/device/signInMark'
import { givePageTo, isPageOf, isUnclaimed, isVisitorsGuest, requirePageOf } from '#/shell/session/pageUser'
import { type EndedSignIn, endedKey } from '#/shell/session/storedUser'
import { takeNewerTokens } from '#/shell/session/tokenTime'
import { getBackendApp } from './backendApp'
import { reportError } from './crashReporting'

// Without one the library speaks to the hosted service.
const identityAddress = import.meta.env.QUOREL_IDENTITY_URL
const uploadAddress = import.meta.env.QUOREL_UPLOAD_URL

const tokenPause = 5000

// The library's build for Node has no windows to sign in.
const popupRedirectResolver =
  typeof browserPopupRedirectResolver === 'function' ? browserPopupRedirectResolver : undefined

function setUpAuth(app: FirebaseApp) {
  // A web view drops the simple store when the phone runs short of space. Everywhere else it is the better one:
  // Safari freezes a page that is left together with its database, and every later page would wait for that.
  const auth = isNativeApp()
    ? initializeAuth(app, { persistence: indexedDBLocalPersistence })
    : initializeAuth(app, { persistence: browserLocalPersistence, popupRedirectResolver })
  leaveOutUsage(auth)
  keepStoredUser(auth)
  keepToPage(auth)
  loadSignInFrameLater(auth)
  if (identityAddress)
    connectAuthEmulator(auth, new URL(identityAddress, location.href).origin, { disableWarnings: true })
  auth.onAuthStateChanged((user) => rememberSignIn(user !== null))
  return auth
}

// With each request the library would send its maker a record of its use. It keeps that in a database, and a page that
// Safari has frozen may hold it: a sign-in then waited for ever.
function leaveOutUsage(auth: Auth & { heartbeatServiceProvider?: { getImmediate: () => undefined } }) {
  auth.heartbeatServiceProvider = { getImmediate: () => undefined }
}

type Start = Record<
  'reloadAndSetCurrentUserOrClear' | 'directlySetCurrentUser',
  (user: User | null) => Promise<void>
>

let signOut = async () => {}

/** Other windows may see that the user has gone before any message reaches them: the reason is there first. */
function noteEnd(ended: EndedSignIn | null) {
  try {
    if (ended) localStorage.setItem(endedKey, JSON.stringify(ended))
    else localStorage.removeItem(endedKey)
  } catch {
    // They start anew, as after a sign-out.
  }
}

/** Signs out on this device, in all of its windows, which learn why if the service wants it so. */
export async function endSignIn(ended: EndedSignIn | null = null) {
  getBackendAuth()
  noteEnd(ended)
  await signOut()
}

// The library would ask the service before it tells who is signed in, and drop them after most of its failures, also
// for a token that another page has replaced since. Ours asks behind the page (`renewal.ts`), and `endsSession` decides.
function keepStoredUser(auth: Auth & Partial<Start>) {
  signOut = auth.signOut.bind(auth)
  Object.assign(auth, {
    reloadAndSetCurrentUserOrClear: (user: User | null) => auth.directlySetCurrentUser?.(user),
    signOut: async () => {},
  })
}

/** The library follows other windows, and stores whom it renews: it acts only for the user of its page. */
function keepToPage(auth: Auth & Partial<Start>) {
  // It tells of this window's own changes alone.
  let next: User | null | undefined
  auth.beforeAuthStateChanged((user) => {
    next = user
  })
  const set = auth.directlySetCurrentUser?.bind(auth)
  auth.directlySetCurrentUser = async (user) => {
    const isOwnChange = next !== undefined && next?.uid === user?.uid
    if (isUnclaimed() || isOwnChange || isVisitorsGuest(user)) {
      givePageTo(user)
      next = undefined
    } else if (!isPageOf(user ?? undefined)) return
    if (user) takeNewerTokens(user)
    if (user && !Object.hasOwn(user, 'getIdToken')) {
      const getIdToken = user.getIdToken.bind(user)
      user.getIdToken = async (isForced) => {
        requirePageOf(user)
        takeNewerTokens(user)
        return getIdToken(isForced)
      }
    }
    // Whom a full device can't keep is signed in for the visit. The library would wait for ever, and so would every request.
    await set?.(user).catch((error) => reportError(error, 'keepToPage'))
  }
}

type Resolver = { _shouldInitProactively: boolean; _initialize: (auth: Auth) => Promise<unknown> }

// On phones and in Safari the library would load the frame of the sign-in windows before it tells who is
// signed in. Here the frame comes afterwards.
function loadSignInFrameLater(auth: Auth & { _popupRedirectResolver?: Resolver | null }) {
  const resolver = auth._popupRedirectResolver
  if (!resolver?._shouldInitProactively) return
  Object.defineProperty(resolver, '_shouldInitProactively', { value: false })
  void auth
    .authStateReady()
    .then(() => resolver._initialize(auth))
    .catch(() => undefined)
}

let auth: Auth | undefined

export function getBackendAuth() {
  const app = getBackendApp()
  if (auth?.app !== app) auth = setUpAuth(app)
  return auth
}

type Tokens = { _getAuthToken: () => Promise<string | null> }

// The library would leave an upload standing for ever whose token can't be renewed.
function waitForTokens(storage: Partial<Tokens>) {
  if (Object.hasOwn(storage, '_getAuthToken')) return
  const ask = storage._getAuthToken?.bind(storage)
  if (!ask) return
  storage._getAuthToken = () =>
    ask().catch(async () => {
      await new Promise<void>((resolve) => void atNextChance(tokenPause, resolve))
      return storage._getAuthToken?.() ?? null
    })
}

export const loadStorageLibrary = () => import('@firebase/storage')

/** The object storage. */
export async function loadBackendStorage() {
  const library = await loadStorageLibrary()
  const storage = library.getStorage(getBackendAuth().app)
  // An upload waits for a line until the user stops it.
  storage.maxUploadRetryTime = 24 * 3_600_000
  waitForTokens(storage as Partial<Tokens>)
  if (uploadAddress) {
    const { hostname, port } = new URL(uploadAddress, location.href)
    library.connectStorageEmulator(storage, hostname, Number(port) || 80)
  }
  return { storage, ...library }
}
