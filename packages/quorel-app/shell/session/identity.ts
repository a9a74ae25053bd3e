import { getAuth, onAuthStateChanged, reload, type User } from '@firebase/auth'
import { toUserClaims } from './user'

export const identity = () => getAuth()

// Takes only the first report: it comes once the stored sign-in has been read.
export async function waitForIdentityUser(withReload = true): Promise<User | null> {
  const user = await new Promise<User | null>((resolve, reject) => {
    const unsubscribe = onAuthStateChanged(
      identity(),
      (current) => {
        queueMicrotask(() => unsubscribe())
        resolve(current)
      },
      reject,
    )
  })
  if (user && withReload) await reload(user)
  return user
}

export async function readUserClaims() {
  const user = identity().currentUser
  return user ? toUserClaims((await user.getIdTokenResult()).claims) : null
}
