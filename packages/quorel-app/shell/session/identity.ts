import { onAuthStateChanged, reload, type User } from '@firebase/auth'
import { getBackendAuth } from '#/shell/services/backend'
import { toUserClaims } from './user'

// Takes only the first report: it comes once the stored sign-in has been read.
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
  if (user && withReload) await reload(user)
  return user
}

/** As the run begins, the library itself has just asked the service, unless that failed. */
export async function waitForReloadedUser() {
  const user: (User & { reloadUserInfo?: object | null }) | null = await waitForIdentityUser(false)
  if (user && !user.reloadUserInfo) await reload(user)
  return user
}

type Tokens = { accessToken?: string; isExpired?: boolean }

/** The user's token without a wait; undefined when it has to be asked for. */
export function currentToken() {
  const user: (User & { stsTokenManager?: Tokens }) | null = getBackendAuth().currentUser
  const tokens = user?.stsTokenManager
  return tokens?.isExpired === false ? tokens.accessToken : undefined
}

export async function readUserClaims() {
  const user = getBackendAuth().currentUser
  return user ? toUserClaims((await user.getIdTokenResult()).claims) : null
}
