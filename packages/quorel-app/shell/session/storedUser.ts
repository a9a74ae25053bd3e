import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type StoredUser, toStoredUserKey } from './user'

export const storedUserKey = toStoredUserKey(runtimeConfig.firebase.apiKey)
const pendingRedirectKey = storedUserKey.replace('authUser', 'pendingRedirect')

/** Who is signed in, told without the identity library and without a line; null also where that can't be told. */
export function readStoredUser(): StoredUser | null {
  try {
    const user: Partial<StoredUser> | null = JSON.parse(localStorage.getItem(storedUserKey) ?? 'null')
    return user?.uid && user.stsTokenManager ? (user as StoredUser) : null
  } catch {
    return null
  }
}

function findPendingRedirect() {
  try {
    return sessionStorage.getItem(pendingRedirectKey) !== null
  } catch {
    return false
  }
}

/** The page of an identity provider has led back here. The library forgets it as it starts. */
export const isBackFromProvider = findPendingRedirect()
