import { onAuthStateChanged, reload, type User } from '@firebase/auth'
import { answered } from '#/shell/data/patience'
import { getBackendAuth } from '#/shell/services/backend'
import { isClockPutBack, learnFromTokens, tokenAtHand } from './tokenTime'
import { type IdentityTokens, readToken, type StoredUser, toAuthUser, toUserClaims } from './user'

// Takes only the first report: it comes once the stored sign-in has been read. Until then `currentUser` is null, also
// for somebody who is signed in.
export async function waitForIdentityUser(withReload = true): Promise<User | null> {
  const user = await new Promise<User | null>((resolve, reject) => {
    const unsubscribe = onAuthStateChanged(
      getBackendAuth(),
      (current) => {
        unsubscribe()
        resolve(current)
      },
      reject,
    )
  })
  if (user && withReload) {
    // Asked with a token that has ended, the service would sign the user out.
    await renewToken()
    await answered(reload(user))
  }
  return user
}

export const waitForStoredUser = async () =>
  ((await waitForIdentityUser(false))?.toJSON() ?? null) as StoredUser | null

const tokensOf = (user: User & { stsTokenManager?: IdentityTokens }) => user.stsTokenManager ?? {}

/** The user's token without a wait; undefined when it has to be asked for. */
export function currentToken() {
  const { currentUser } = getBackendAuth()
  return currentUser
    ? tokenAtHand({ uid: currentUser.uid, stsTokenManager: tokensOf(currentUser) })
    : undefined
}

const renewals = new WeakMap<User, Promise<string>>()

/** All requests of a page find its token expired at once, and renew it once. Undefined for a visitor. */
export async function renewToken(isForced = false) {
  const user = await waitForIdentityUser(false)
  if (!user) return undefined
  const renewal =
    (isForced ? undefined : renewals.get(user)) ??
    answered(user.getIdToken(isForced || isClockPutBack(tokensOf(user)))).finally(() => {
      renewals.delete(user)
      learnFromTokens(tokensOf(user))
    })
  if (!isForced) renewals.set(user, renewal)
  return renewal
}

const userIsGone = ['user-disabled', 'user-not-found']
const tokenIsRefused = ['user-token-expired', 'invalid-user-token', 'invalid-refresh-token']

const says = (error: unknown, codes: string[]) =>
  codes.some((code) => (error as { code?: unknown } | null)?.code === `auth/${code}`)

/** The service's own word that a user is gone, disabled, or has to prove themselves anew. Nothing else signs out. */
export async function endsSession(error: unknown) {
  if (!says(error, tokenIsRefused)) return says(error, userIsGone)
  // A page that was frozen may have asked with a token that another has replaced since: the newest decides.
  return renewToken(true).then(
    () => false,
    (refusal) => says(refusal, [...userIsGone, ...tokenIsRefused]),
  )
}

export const readUserClaims = async () => toUserClaims(readToken(await renewToken()))

/** The stored user as the service knows them now; null where they have signed out meanwhile. */
export async function readRenewedUser() {
  const user = await waitForIdentityUser()
  const userClaims = await readUserClaims()
  return user && getBackendAuth().currentUser === user ? { user: toAuthUser(user), userClaims } : null
}
