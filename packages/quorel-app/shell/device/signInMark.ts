import { inTime } from './inTime'
import { isNativeApp } from './platform'

/** Outside the preferences: `index.html` reads it before any of our code runs, and a sign-out leaves it. */
export const signInMarkKey = 'signedIn'

/** Keeps the identity library's last word, so that a visitor's next start can do without the library. */
export function rememberSignIn(isSomebody: boolean) {
  try {
    localStorage.setItem(signInMarkKey, isSomebody ? 'somebody' : 'nobody')
  } catch {
    // Without the mark the library is asked.
  }
}

/** False only where it is plain without the identity library that nobody is signed in. */
export async function mayHoldUser() {
  if (isNativeApp()) return true
  try {
    // Under such keys the library keeps a user where it has no database, and a sign-in that is under way.
    const keys = [...Object.keys(localStorage), ...Object.keys(sessionStorage)]
    if (keys.some((key) => key.startsWith('firebase:'))) return true
    const mark = localStorage.getItem(signInMarkKey)
    if (mark) return mark !== 'nobody'
    if (window.indexedDB && (await inTime(1000, indexedDB.databases())).length) return true
    // Analytics is about to make a database of its own.
    if (!localStorage.getItem(signInMarkKey)) rememberSignIn(false)
    return false
  } catch {
    return true
  }
}
