import { learnServiceTime } from '#/shell/data/clock'
import { type IdentityTokens, readToken } from './user'

const longestWay = 10_000
let lastToken: string | undefined

/**
 * A token bears the service's time, and beside it stands its end by the device's clock: so they tell how far that
 * clock is off. Each is heard once, since any later answer knows better.
 */
export function learnFromTokens({ accessToken, expirationTime }: IdentityTokens) {
  if (!accessToken || !expirationTime || accessToken === lastToken) return
  lastToken = accessToken
  const { iat, exp } = readToken(accessToken) ?? {}
  const receivedAt = expirationTime - 1000 * (Number(exp) - Number(iat))
  learnServiceTime(1000 * Number(iat), receivedAt - longestWay, receivedAt)
}
