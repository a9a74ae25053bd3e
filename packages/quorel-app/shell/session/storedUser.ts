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

export const endedKey = 'endedSignIn'

/** Why nobody is signed in any more; null after a sign-out by the user. */
export function readEnd() {
  try {
    return readStoredUser() ? null : read<EndedSignIn>(endedKey)
  } catch {
    return null
  }
}
