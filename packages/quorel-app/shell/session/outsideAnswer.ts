import { readStoredUser, storedUserKey } from './storedUser'

export const askerKey = 'outsideAsker'
const pendingRedirectKey = storedUserKey.replace('authUser', 'pendingRedirect')

function readAnswer() {
  try {
    const isFromProvider = sessionStorage.getItem(pendingRedirectKey) !== null
    const asker = sessionStorage.getItem(askerKey)
    sessionStorage.removeItem(askerKey)
    if (!asker || asker === readStoredUser()?.uid) return { isFromProvider }
    sessionStorage.removeItem(pendingRedirectKey)
    // Behind it the wallet's provider gives its sign-in back.
    const [address, answer] = location.href.split('#')
    history.replaceState(history.state, '', address)
    return { isForAnother: isFromProvider || !!answer }
  } catch {
    return {}
  }
}

/**
 * What another site has sent back with this start. Somebody else may have signed in meanwhile: then it is dropped
 * before any library finds it, for the first one's X or wallet would become theirs.
 */
export const outsideAnswer: { isFromProvider?: boolean; isForAnother?: boolean } = readAnswer()
