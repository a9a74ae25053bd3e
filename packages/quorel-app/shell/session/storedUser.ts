import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type StoredUser, toStoredUserKey } from './user'

export const storedUserKey = toStoredUserKey(runtimeConfig.firebase.apiKey)

/** Who is signed in, told without the identity library and without a line; null also where that can't be told. */
export function readStoredUser(): StoredUser | null {
  try {
    const user: Partial<StoredUser> | null = JSON.parse(localStorage.getItem(storedUserKey) ?? 'null')
    return user?.uid && user.stsTokenManager ? (user as StoredUser) : null
  } catch {
    return null
  }
}
