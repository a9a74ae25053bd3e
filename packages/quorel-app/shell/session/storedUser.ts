import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type StoredUser, toStoredUserKey } from './user'

export const storedUserKey = toStoredUserKey(runtimeConfig.firebase.apiKey)

const read = <Stored>(key: string): Partial<Stored> | null => JSON.parse(localStorage.getItem(key) ?? 'null')

/** Who is signed in, told without the identity library and without a line; null also where that can't be told. */
export function readStoredUser(): StoredUser | null {
  try {
    const user = read<StoredUser>(storedUserKey)
    return user?.uid && user.stsTokenManager ? (user as StoredUser) : null
  } catch {
    return null
  }
}

/** Whose sign-in the service has ended, and why. */
export type EndedSignIn = { uid: string; code: string | number }

const endedKey = 'endedSignIn'

/** Other windows may see that the user has gone before any message reaches them: the reason is there first. */
export function noteEnd(ended: EndedSignIn | null) {
  try {
    if (ended) localStorage.setItem(endedKey, JSON.stringify(ended))
    else localStorage.removeItem(endedKey)
  } catch {
    // They start anew, as after a sign-out.
  }
}

/** Why nobody is signed in any more; null after a sign-out by the user. */
export function readEnd() {
  try {
    return readStoredUser() ? null : read<EndedSignIn>(endedKey)
  } catch {
    return null
  }
}
