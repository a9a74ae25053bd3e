import { learnServiceTime } from '#/shell/data/clock'
import { isPageOf } from './pageUser'
import { readStoredUser } from './storedUser'
import { type IdentityTokens, readToken, type StoredUser, usableToken } from './user'

const longestWay = 10_000
let lastToken: string | undefined

function timesOf({ accessToken, expirationTime }: IdentityTokens) {
  const { iat, exp } = readToken(accessToken) ?? {}
  const issuedAt = 1000 * Number(iat)
  return { issuedAt, receivedAt: (expirationTime ?? 0) - (1000 * Number(exp) - issuedAt) }
}

/**
 * A page that was frozen has missed the tokens that another has had since, as for a new password. With its old ones the
 * library would end the sign-in of all.
 */
export function takeNewerTokens(user: { uid: string; stsTokenManager?: IdentityTokens }) {
  const { uid, stsTokenManager: held = {} } = user
  const stored = readStoredUser()
  if (stored?.uid === uid && timesOf(stored.stsTokenManager).issuedAt > timesOf(held).issuedAt)
    Object.assign(held, stored.stsTokenManager)
}

/** The device's clock was put back since the token came: it may have ended, however long it still seems good. */
export const isClockPutBack = (tokens: IdentityTokens) => timesOf(tokens).receivedAt > Date.now() + 1000

export const tokenAtHand = (user: Pick<StoredUser, 'uid' | 'stsTokenManager'>) =>
  isPageOf(user) && !isClockPutBack(user.stsTokenManager) ? usableToken(user.stsTokenManager) : undefined

/**
 * A token bears the service's time, and beside it stands its end by the device's clock: so they tell how far that
 * clock is off. Each is heard once, since any later answer knows better.
 */
export function learnFromTokens(tokens: IdentityTokens) {
  const { accessToken, expirationTime } = tokens
  if (!accessToken || !expirationTime || accessToken === lastToken || isClockPutBack(tokens)) return
  lastToken = accessToken
  const { issuedAt, receivedAt } = timesOf(tokens)
  learnServiceTime(issuedAt, receivedAt - longestWay, receivedAt)
}
