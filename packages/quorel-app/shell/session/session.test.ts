// @vitest-environment node
import { deleteApp, getApps } from '@firebase/app'
import { getAuth, signInWithCredential, TwitterAuthProvider } from '@firebase/auth'
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { endSignIn, getBackendAuth } from '#/shell/services/backend'
import { startTestServer } from '../../../local-services/testServer.ts'
import { getAccessToken } from './accessToken'
import { createAuthOperations } from './authOperations'
import { endsSession, readRenewedUser } from './identity'
import type { Session } from './session'
import { readSession } from './startSession'
import { isBoundWithSocialAccount, type StoredUser, toAuthUser } from './user'

// The services run in this process, so this is all that there is of a browser.
vi.hoisted(() => {
  vi.stubGlobal('window', globalThis)
  vi.stubGlobal('history', {})
  vi.stubGlobal('location', new URL('http://localhost'))
  vi.stubGlobal('addEventListener', () => {})
  vi.stubGlobal('removeEventListener', () => {})
})

// Messages and the first frame stand on the page.
vi.mock('#/i18n/messages', () => ({ messageRef: {} }))
vi.mock('#/shell/navigation/firstFrame', () => ({ isFirstFrame: () => false }))

let server: Awaited<ReturnType<typeof startTestServer>>
let changes: Partial<Session>[] = []
let session: Session

const device = { clearSession: vi.fn(async () => {}), handOverDevice: vi.fn(async () => {}) }
const auth = createAuthOperations((change) => {
  const changed = change(session)
  changes.push(changed)
  session = { ...session, ...changed }
}, device)

beforeAll(async () => {
  server = await startTestServer()
  vi.stubGlobal('location', new URL(server.address))
  vi.stubGlobal('document', new EventTarget())
  getBackendAuth()
})

afterAll(async () => {
  server.close()
  vi.unstubAllGlobals()
  await Promise.all(getApps().map(deleteApp))
})

beforeEach(async () => {
  await endSignIn()
  session = { loading: false, user: null, userClaims: null, error: null, targetPath: null }
  changes = []
  vi.clearAllMocks()
})

const signIn = (name: string, password = 'password1') => auth.loginWithEmail(`${name}@example.com`, password)

describe('signing in', () => {
  test('publishes the user, the claims and the target path in one change', async () => {
    await auth.loginWithEmail('artist@example.com', 'password1', async () => {
      expect(session.user).toBeNull()
      expect(device.handOverDevice).toHaveBeenCalledOnce()
      expect(await getAccessToken()).toBeTruthy()
      return '/console/items'
    })
    expect(changes).toHaveLength(1)
    expect(session).toMatchObject({
      user: { email: 'artist@example.com', isSigned: true, isAnonymous: false },
      userClaims: { orgs: { demoOrganization0001: { artist: true } } },
      targetPath: '/console/items',
    })
  })

  test('signs out again when the step before publication fails', async () => {
    const failing = auth.loginWithEmail('fan@example.com', 'password1', async () => {
      throw new Error('no network')
    })
    await expect(failing).rejects.toThrow('no network')
    expect(session).toMatchObject({ user: null, userClaims: null })
    expect(getAuth().currentUser).toBeNull()
    expect(device.handOverDevice).toHaveBeenLastCalledWith(null, { keepRecords: true })
  })

  test.each([
    ['a wrong password', 'fan@example.com', 'wrong-password'],
    ['an unknown address', 'nobody@example.com', 'password1'],
  ])('refuses %s the same way', async (_case, email, password) => {
    await expect(auth.loginWithEmail(email, password)).rejects.toMatchObject({
      code: 'auth/invalid-credential',
    })
    expect(changes).toEqual([])
  })

  test('a guest is a user who is not signed', async () => {
    expect(await auth.signInAnonymously()).toMatchObject({
      isAnonymous: true,
      isSigned: false,
      displayName: '',
    })
  })

  test('logging out clears the user, the claims and the device', async () => {
    await signIn('artist')
    await auth.logout()
    expect(session).toMatchObject({ user: null, userClaims: null })
    expect(await getAccessToken()).toBeNull()
    expect(device.clearSession).toHaveBeenCalledOnce()
  })

  test('an account that is gone leaves for its farewell also when the device fails', async () => {
    await signIn('fan')
    device.clearSession.mockRejectedValueOnce(new Error('The store is locked'))
    await expect(auth.signOut({ farewellPath: '/goodbye' })).rejects.toThrow('locked')
    expect(session).toMatchObject({ user: null, targetPath: '/goodbye' })
  })
})

describe('the account', () => {
  test('a fresh token carries claims that were given since', async () => {
    const { uid } = await signIn('new')
    await server.control('identity/setClaims', { uid, claims: { orgs: { o1: { artist: true } } } })
    expect(await auth.getUserClaims()).toEqual({ orgs: undefined })
    await getAccessToken({ forceUpdateToken: true })
    expect(await auth.getUserClaims()).toEqual({ orgs: { o1: { artist: true } } })
  })

  test('an operation waits for a stored sign-in that is still being read', async () => {
    await signIn('fan')
    const library = getAuth() as unknown as { currentUser: unknown; _isInitialized: boolean }
    const { currentUser } = library
    const reading = new Promise<void>((resolve) => setTimeout(resolve, 20))
    Object.assign(library, {
      currentUser: null,
      _isInitialized: false,
      _initializationPromise: reading.then(() =>
        Object.assign(library, { currentUser, _isInitialized: true }),
      ),
    })
    await auth.reloadUser()
    expect(session.user).toMatchObject({ email: 'fan@example.com' })
    expect(device.handOverDevice).not.toHaveBeenCalledWith(null)
  })

  test('a wrong current password leaves password and address as they are', async () => {
    await signIn('fan')
    const refused = { code: 'auth/wrong-password' }
    await expect(auth.updatePassword('wrong-password', 'password2')).rejects.toMatchObject(refused)
    await expect(auth.updateEmail('other@example.com', 'wrong-password')).rejects.toMatchObject(refused)
    expect((await signIn('fan')).email).toBe('fan@example.com')
  })

  test('a new password and a new address take the place of the old ones', async () => {
    await signIn('fan')
    await auth.updatePassword('password1', 'password2')
    await auth.updateEmail('changed@example.com', 'password2')
    expect(session.user?.email).toBe('changed@example.com')
    await expect(signIn('fan')).rejects.toThrow()
    await signIn('changed', 'password2')
    await auth.updateEmail('fan@example.com', 'password2')
    await auth.updatePassword('password2', 'password1')
    expect((await signIn('fan')).isSigned).toBe(true)
  })

  test('the code of the reset mail sets a new password once', async () => {
    await auth.sendPasswordResetEmail('new@example.com')
    const [mail] = await server.control<{ code: string }[]>('identity/mails')
    expect(await auth.verifyPasswordResetCode(mail!.code)).toBe('new@example.com')
    await server.control('identity/lose', { action: 'resetPassword' })
    await auth.confirmPasswordReset(mail!.code, 'password3')
    expect((await signIn('new', 'password3')).email).toBe('new@example.com')
    await expect(auth.confirmPasswordReset(mail!.code, 'password4')).rejects.toMatchObject({
      code: 'auth/invalid-action-code',
    })
  })

  // The line breaks for the answer alone, or stays away until the next try.
  test.each([1, 2])('a change whose answer was lost stands (%i lost)', async (times) => {
    async function change(run: () => Promise<unknown>, action = 'update') {
      await server.control('identity/lose', { action, times })
      if (times > 1) await expect(run()).rejects.toMatchObject({ code: 'auth/network-request-failed' })
      await run()
    }
    await signIn('fan')
    await change(() => auth.updatePassword('password1', 'password2'))
    await change(() => auth.updateEmail('changed@example.com', 'password2'))
    expect(session.user?.email).toBe('changed@example.com')
    await signIn('changed', 'password2')
    await auth.updateEmail('fan@example.com', 'password2')
    await auth.updatePassword('password2', 'password1')
  })

  test('a new password elsewhere signs nobody out whose page was frozen meanwhile', async () => {
    await signIn('member')
    const user = getAuth().currentUser as unknown as StoredUser & { toJSON: () => StoredUser }
    const former = user.toJSON().stsTokenManager
    vi.useFakeTimers({ now: Date.now() + 5000, toFake: ['Date'] })
    await auth.updatePassword('password1', 'password2')
    const stored = JSON.stringify(user.toJSON())
    vi.stubGlobal('localStorage', { getItem: () => stored })

    Object.assign(user.stsTokenManager, former)
    expect(await readRenewedUser()).toMatchObject({ user: { email: 'member@example.com' } })
    vi.stubGlobal('localStorage', undefined)
    vi.useRealTimers()
  })

  test('operations on an account need one', async () => {
    await expect(auth.unlinkEmail()).rejects.toThrow('user not found')
    expect(await auth.updatePassword('password1', 'password2')).toBeUndefined()
  })

  test('an X account without an e-mail address is known again', async () => {
    const credential = TwitterAuthProvider.credential('x-sora', 'secret')
    const { user } = await signInWithCredential(getAuth(), credential)
    expect(user).toMatchObject({ email: null, displayName: 'Sora', isAnonymous: false })
    expect(isBoundWithSocialAccount(toAuthUser(user))).toBe(true)
    expect((await signInWithCredential(getAuth(), credential)).user.uid).toBe(user.uid)
  })
})

describe('the start', () => {
  test('finds the user with the claims', async () => {
    await signIn('artist')
    expect(await readSession()).toMatchObject({
      user: { email: 'artist@example.com' },
      userClaims: { orgs: { demoOrganization0001: { artist: true } } },
    })
  })

  test('knows a stored user whatever the service says, and without its answer', async () => {
    await signIn('fan')
    await server.control('identity/refuseNext', { message: 'USER_DISABLED' })
    expect(await readSession()).toMatchObject({ user: { email: 'fan@example.com' } })
    // Asked for the renewal, it counts.
    expect(await readRenewedUser().catch(endsSession)).toBe(true)
  })

  test('a refused token ends the sign-in only when no newer one is taken', async () => {
    const { uid } = await signIn('trader')
    const isEnded = async () => {
      await server.control('identity/refuseNext', { message: 'TOKEN_EXPIRED' })
      return [await readRenewedUser().catch(endsSession), getBackendAuth().currentUser?.uid]
    }
    expect(await isEnded()).toEqual([false, uid])
    const idToken = await getAccessToken()
    await fetch(`${server.address}/identitytoolkit.googleapis.com/v1/accounts:update`, {
      method: 'POST',
      body: JSON.stringify({ idToken, password: 'password1' }),
    })
    expect(await isEnded()).toEqual([true, uid])
  })
})
