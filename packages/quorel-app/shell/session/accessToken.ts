import { useEffect, useState } from 'react'
import { messageRef } from '#/i18n/messages'
import { identityAtHand, loadIdentityIfNeeded } from './loadIdentity'

// Never rejects: a failure is shown to the user and gives no token.
export async function getAccessToken({ forceUpdateToken = false } = {}): Promise<string | null> {
  try {
    const identity = await loadIdentityIfNeeded()
    const user = await identity?.waitForIdentityUser(false)
    return user ? await user.getIdToken(forceUpdateToken) : null
  } catch (error) {
    messageRef.current?.showError(error)
    return null
  }
}

/** The same without a wait; undefined when that can't be done. */
export function accessTokenAtHand() {
  const identity = identityAtHand()
  return identity === null ? null : identity?.currentToken()
}

export function useAccessToken() {
  const [accessToken, setAccessToken] = useState<string | null>()
  useEffect(() => {
    getAccessToken().then(setAccessToken)
  }, [])
  return { accessToken: accessToken ?? null, isPending: accessToken === undefined }
}
