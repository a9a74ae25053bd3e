import { handOverDevice } from '#/shell/data/client'
import { inTime } from '#/shell/device/inTime'
import { loadIdentityIfNeeded } from './loadIdentity'
import { givePageTo } from './pageUser'
import type { Session } from './session'
import { readStoredUser } from './storedUser'
import { learnFromTokens } from './tokenTime'
import { readToken, type StoredUser, toAuthUser, toUserClaims } from './user'

// A database or a script that never answers must not hold up the start.
const patience = 5000

const toSession = (user: StoredUser | null) => ({
  user: toAuthUser(user),
  userClaims: toUserClaims(readToken(user?.stsTokenManager.accessToken)),
})

/** Whoever is stored on the device is signed in, whether or not anybody can be asked about them. */
export async function readSession(): Promise<Partial<Session>> {
  const stored = readStoredUser()
  if (stored) {
    learnFromTokens(stored.stsTokenManager)
    return toSession(stored)
  }
  try {
    const identity = await inTime(patience, loadIdentityIfNeeded())
    return toSession(identity && (await inTime(patience, identity.waitForStoredUser())))
  } catch (error) {
    return { user: null, error }
  }
}

export async function beginSession() {
  const session = await readSession()
  // While nobody knows whether there is a user, the page is nobody's yet, and the device keeps what is theirs.
  if (session.error) return session
  givePageTo(session.user ?? null)
  await handOverDevice(session.user ?? null)
  return session
}

let starting: Promise<Partial<Session>> | undefined
let begun: Partial<Session> | undefined

/** Who is signed in as the run begins. The start asks early, while other things are on their way too. */
export const startSession = () =>
  (starting ??= beginSession().then((session) => {
    begun = session
    return session
  }))

/** The same, once it is known: mostly before the first drawing, which then isn't an empty one. */
export const begunSession = () => begun
