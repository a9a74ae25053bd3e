import { Preferences } from '@capacitor/preferences'
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import {
  clearDeviceStorage,
  getAcceptCommunityNote,
  getChunkFileErrors,
  getCredential,
  getInputBusiness,
  getInputPostOptions,
  getInputSignUpArtist,
  getRedirectAfterLogin,
  getRegisterNewMembership,
  getStoredJson,
  getStoredLanguage,
  getStoreProceed,
  removeCredential,
  removeStoredItem,
  setChunkFileErrors,
  setCredential,
  setInputSignUpArtist,
  setRedirectAfterLogin,
  setRegisterNewMembership,
  setStoredItem,
  setStoredLanguage,
} from './preferences'

const signUp = {
  displayName: 'Aoi',
  accountId: 'aoi',
  email: 'aoi@example.com',
  password: 'hunter22',
  invitationCode: 'CODE',
}
const credential = { providerId: 'twitter', oauthToken: 'token-1', oauthTokenSecret: 'secret-1' }

beforeEach(clearDeviceStorage)

test('what a fresh install reads', async () => {
  expect(await getInputPostOptions()).toEqual({ withTwitter: false })
  expect((await getInputBusiness()).birthday).toBe('')
  expect(await getChunkFileErrors()).toEqual([])
  expect(await getStoreProceed()).toEqual({})
  expect(await getCredential()).toEqual({})
  expect(await getStoredJson('anything')).toEqual({})
  expect(await getStoredLanguage()).toBeNull()
  expect(await getAcceptCommunityNote()).toEqual({ value: null })
  expect(await getRegisterNewMembership()).toBe(false)
})

test('texts and flags are kept as they are', async () => {
  await setRedirectAfterLogin('/artists/1')
  await setRegisterNewMembership()
  expect(await getRedirectAfterLogin()).toEqual({ value: '/artists/1' })
  expect(await getRegisterNewMembership()).toBe(true)
  await Preferences.set({ key: 'registerNewMembership', value: 'TRUE' })
  expect(await getRegisterNewMembership()).toBe(false)
})

test('a form starts empty when its stored text is unreadable, a step of a flow fails', async () => {
  for (const key of ['inputPostOptions', 'inputSignUpArtist', 'storeProceed'])
    await Preferences.set({ key, value: '{broken' })
  expect(await getInputPostOptions()).toEqual({ withTwitter: false })
  expect((await getInputSignUpArtist()).email).toBe('')
  await expect(getStoreProceed()).rejects.toThrow()
})

describe('secrets', () => {
  beforeEach(async () => {
    await setInputSignUpArtist(signUp)
    await setCredential(credential)
    await setStoredItem('rootAuthInfo', { preSaleId: 'sale', clientId: 'client', token: 'access-1' })
  })

  test('come back with the rest but stay out of the plain store', async () => {
    expect(await getInputSignUpArtist()).toEqual(signUp)
    expect(await getCredential()).toEqual(credential)
    expect(await getStoredJson('rootAuthInfo')).toMatchObject({ preSaleId: 'sale', token: 'access-1' })
    expect(JSON.stringify(localStorage)).toContain('aoi@example.com')
    expect(JSON.stringify(localStorage)).not.toMatch(/hunter22|token-1|secret-1|access-1/)
  })

  test('go with their key, and with the store', async () => {
    await removeCredential()
    await removeStoredItem('rootAuthInfo')
    expect(JSON.stringify(sessionStorage)).not.toMatch(/token-1|secret-1|access-1/)
    await clearDeviceStorage()
    expect(JSON.stringify(sessionStorage)).not.toContain('hunter22')
  })

  test('end with the tab, and the form then asks for the password again', async () => {
    sessionStorage.clear()
    expect(await getInputSignUpArtist()).toEqual({ ...signUp, password: '' })
  })
})

test('on a full device a choice lasts for the visit, and an older one does not come back', async () => {
  await setStoredItem('choice', { plan: 'old' })
  const storage = window.localStorage
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => storage.getItem(key),
    removeItem: (key: string) => storage.removeItem(key),
    setItem() {
      throw new DOMException('Full', 'QuotaExceededError')
    },
  })
  onTestFinished(() => void vi.unstubAllGlobals())
  await setStoredItem('choice', { plan: 'new' })
  expect(await getStoredJson('choice')).toEqual({ plan: 'new' })
  expect((await Preferences.get({ key: 'choice' })).value).toBeNull()
  await clearDeviceStorage()
  expect(await getStoredJson('choice')).toEqual({})
})

test('clearing takes the language and everything else', async () => {
  await setStoredLanguage('en-US')
  await setChunkFileErrors(['page.js'])
  await clearDeviceStorage()
  expect(await getStoredLanguage()).toBeNull()
  expect(await getChunkFileErrors()).toEqual([])
})
