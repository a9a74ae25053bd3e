import {
  type AuthError,
  browserPopupRedirectResolver,
  confirmPasswordReset,
  EmailAuthProvider,
  getRedirectResult,
  linkWithCredential,
  linkWithRedirect,
  reauthenticateWithCredential,
  reload,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithEmailAndPassword,
  TwitterAuthProvider,
  type User,
  unlink,
  updateEmail,
  updatePassword,
  verifyPasswordResetCode,
} from '@firebase/auth'
import { flushSync } from 'react-dom'
import { clearSession, handOverDevice } from '#/shell/data/client'
import { tellOfSilence } from '#/shell/data/patience'
import { endSignIn, getBackendAuth } from '#/shell/services/backend'
import { reportError } from '#/shell/services/crashReporting'
import { readUserClaims, waitForIdentityUser } from './identity'
import { noteAsker } from './noteAsker'
import { type SignInResult, toSignInResult } from './redirectResult'
import type { ChangeSession } from './session'
import { shownSession } from './shownSession'
import { reauthenticateWithSocialProvider, signInWithSocialProvider, twitterProviderId } from './socialSignIn'
import { type AuthUser, toAuthUser } from './user'

// Runs between the sign-in and its publication. A path that it returns is where the user goes on.
export type BeforePublish = () => Promise<string | null | undefined> | Promise<void>

/** The library waits for 30 seconds, and can't be called back. */
const heard = <Answer>(request: Promise<Answer>) => request.finally(tellOfSilence(async () => true))

const nobody = { user: null, userClaims: null, targetPath: null }

async function requireUser() {
  const user = await waitForIdentityUser()
  if (!user) throw new Error('user not found')
  return user
}

async function reauthenticateWithPassword(user: User, password: string, email = user.email ?? '') {
  try {
    await reauthenticateWithCredential(user, EmailAuthProvider.credential(email, password))
  } catch (error) {
    // The address is the account's own, so only the password can be wrong.
    if ((error as AuthError).code !== 'auth/invalid-credential') throw error
    throw Object.assign(new Error('wrong password', { cause: error }), { code: 'auth/wrong-password' })
  }
}

// The first says that the answer was lost, the second may come of an earlier try whose answer was.
const doubts = ['auth/network-request-failed', 'auth/wrong-password']

/** Changes how the user signs in. What `isChanged` can sign in with has arrived, whatever became of its answer. */
async function changeCredentials(change: () => Promise<void>, isChanged: () => Promise<void>) {
  try {
    await heard(change())
  } catch (error) {
    if (!doubts.includes((error as AuthError).code)) throw error
    await heard(isChanged()).catch(() => {
      throw error
    })
  }
}

export function createAuthOperations(
  changeSession: ChangeSession,
  device = { clearSession, handOverDevice },
) {
  const setUser = (user: AuthUser | null) => changeSession(() => ({ user }))

  // The application learns of the user, the claims and the target path in one change, or of none of them.
  async function publish(user: AuthUser, before?: BeforePublish) {
    try {
      await device.handOverDevice(user)
      const targetPath = (await before?.()) || null
      const userClaims = await readUserClaims()
      changeSession(() => ({ user, userClaims, targetPath }))
      return user
    } catch (error) {
      shownSession.user = null
      await endSignIn().catch(() => undefined)
      // The next try needs what a sign-up or a purchase has put aside.
      await device.handOverDevice(null, { keepRecords: true })
      changeSession(() => nobody)
      throw error
    }
  }

  // Nothing of the user stays in memory or on the device. `farewellPath` is for an account that is gone:
  // nothing stops its sign-out, and the guards lead there in place of the login.
  async function endSession({ farewellPath }: { farewellPath?: string } = {}) {
    shownSession.user = null
    await endSignIn().catch((error) => {
      if (!farewellPath) throw error
      reportError(error, 'endSession')
    })
    try {
      await device.clearSession()
    } finally {
      // The guards know of it before anybody moves on to a page for visitors.
      flushSync(() => changeSession(() => ({ ...nobody, targetPath: farewellPath ?? null })))
    }
  }

  function showEmail(email: string) {
    changeSession((session) => (session.user ? { user: { ...session.user, email } } : {}))
  }

  return {
    async loginWithEmail(email: string, password: string, before?: BeforePublish) {
      const { user } = await heard(signInWithEmailAndPassword(getBackendAuth(), email, password))
      return publish(toAuthUser(user), before)
    },
    async signInAnonymously() {
      // Whoever is stored stays: a guest's account would take their place.
      const stored = await waitForIdentityUser(false)
      const user = stored ?? (await heard(signInAnonymously(getBackendAuth()))).user
      return publish(toAuthUser(user))
    },
    async signInWithApple(before?: BeforePublish) {
      const { user } = await signInWithSocialProvider('apple')
      await publish(toAuthUser(user), before)
    },
    async signInWithTwitter(before?: BeforePublish): Promise<SignInResult> {
      const { user, profile, tokens } = await signInWithSocialProvider('twitter')
      const published = await publish(
        {
          ...toAuthUser(user),
          displayName: user.displayName || String(profile.name ?? ''),
          // X knows nothing of an address that was set here.
          email: user.email || (profile.email ? String(profile.email) : undefined),
          // Without this part the address is that of the full-size picture.
          avatarUrl: (user.photoURL ?? '').replace('_normal', ''),
        },
        before,
      )
      return { providerId: 'twitter', user: published, credential: tokens }
    },
    async getRedirectResult() {
      return toSignInResult(await getRedirectResult(getBackendAuth(), browserPopupRedirectResolver))
    },
    signOut: endSession,
    logout: endSession,
    async getUserClaims() {
      const userClaims = await readUserClaims()
      changeSession(() => ({ userClaims }))
      return userClaims
    },
    async reloadUser() {
      const user = await waitForIdentityUser(false)
      await (user ? reload(user) : device.handOverDevice(null))
      if (getBackendAuth().currentUser === user) setUser(toAuthUser(user))
    },
    async linkEmail(email: string, password: string) {
      const user = await requireUser()
      await reauthenticateWithSocialProvider(user)
      // X's profile may still have the address from before a change.
      const credential = EmailAuthProvider.credential(user.email || email, password)
      const linked = await heard(linkWithCredential(user, credential))
      setUser(toAuthUser(linked.user))
    },
    async unlinkEmail() {
      setUser(toAuthUser(await heard(unlink(await requireUser(), EmailAuthProvider.PROVIDER_ID))))
    },
    async linkTwitter() {
      const user = await requireUser()
      noteAsker(user.uid)
      await linkWithRedirect(user, new TwitterAuthProvider(), browserPopupRedirectResolver)
    },
    async unLinkTwitter() {
      return toAuthUser(await heard(unlink(await requireUser(), twitterProviderId)))
    },
    async updateEmail(email: string, password: string) {
      const user = await waitForIdentityUser(false)
      if (!user) return
      await changeCredentials(
        async () => {
          await reauthenticateWithPassword(user, password)
          await updateEmail(user, email)
        },
        () => reauthenticateWithPassword(user, password, email),
      )
      showEmail(email)
    },
    async updateEmailSocial(email: string) {
      const user = await waitForIdentityUser(false)
      if (!user) return
      const update = () => heard(updateEmail(user, email))
      await update().catch(async (error: AuthError) => {
        if (error.code !== 'auth/requires-recent-login') throw error
        // Minutes after the sign-in its provider has to confirm it anew.
        await reauthenticateWithSocialProvider(user).catch(() => {
          throw error
        })
        await update()
      })
      showEmail(email)
    },
    async updatePassword(currentPassword: string, newPassword: string) {
      const user = await waitForIdentityUser(false)
      if (!user) return
      await changeCredentials(
        async () => {
          await reauthenticateWithPassword(user, currentPassword)
          await updatePassword(user, newPassword)
        },
        () => reauthenticateWithPassword(user, newPassword),
      )
    },
    sendPasswordResetEmail: async (email: string) => heard(sendPasswordResetEmail(getBackendAuth(), email)),
    verifyPasswordResetCode: async (code: string) => heard(verifyPasswordResetCode(getBackendAuth(), code)),
    async confirmPasswordReset(code: string, password: string) {
      const auth = getBackendAuth()
      await heard(confirmPasswordReset(auth, code, password)).catch(async (error: AuthError) => {
        // The code serves once: when it is spent, only the answer was lost.
        const later = error.code === 'auth/network-request-failed' && verifyPasswordResetCode(auth, code)
        const isSpent = await Promise.resolve(later).then(
          () => false,
          ({ code }: AuthError) => code === 'auth/invalid-action-code',
        )
        if (!isSpent) throw error
      })
    },
  }
}
