import { useEffect, useState } from 'react'
import { messageRef } from '#/i18n/messages'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import { identityAtHand, loadIdentityIfNeeded } from './loadIdentity'
import { requirePageOf } from './pageUser'
import { shownSession } from './shownSession'
import { readStoredUser } from './storedUser'
import { tokenAtHand } from './tokenTime'

/** The user's token without a wait: null for a visitor, undefined when it has to be asked for. */
export function accessTokenAtHand() {
  const identity = identityAtHand()
  if (identity === null) return null
  const stored = readStoredUser()
  return identity?.currentToken() ?? (stored ? tokenAtHand(stored) : undefined)
}

/** Null for a visitor alone. It rejects when a user's token can't be had: nothing is asked in nobody's name for them. */
export async function requireToken(forceUpdateToken = false) {
  requirePageOf()
  const atHand = forceUpdateToken ? undefined : accessTokenAtHand()
  if (atHand) return atHand
  const identity = await loadIdentityIfNeeded()
  // Without a token, another operation has heard of the end.
  let refusal: unknown
  try {
    const token = await identity?.renewToken(forceUpdateToken)
    if (token) return token
  } catch (error) {
    if (!(await identity?.endsSession(error))) throw error
    refusal = error
  }
  const { user } = shownSession
  if (!user) return null
  const ending = shownSession.end?.(refusal ?? { code: 'auth/user-token-expired' })
  if (user.isSigned) throw refusal ?? new NoAnswerError()
  // A guest has no login to go back to, and goes on as a visitor.
  await ending
  return null
}

// Never rejects: a failure is shown to the user and gives no token.
export async function getAccessToken({ forceUpdateToken = false } = {}): Promise<string | null> {
  try {
    return await requireToken(forceUpdateToken)
  } catch (error) {
    messageRef.current?.showError(error)
    return null
  }
}

/** A token that can't be had for want of a line is asked for again. */
export function useAccessToken() {
  const [accessToken, setAccessToken] = useState<string | null>()
  useEffect(() => {
    const nextPause = growingPause()
    let callOff = () => {}
    let isLeft = false
    const ask = (tell?: (error: unknown) => void) =>
      requireToken().then(setAccessToken, (error) => {
        if (isLeft) return
        tell?.(error)
        setAccessToken(null)
        callOff = atNextChance(nextPause(), () => void ask())
      })
    void ask((error) => messageRef.current?.showError(error))
    return () => {
      isLeft = true
      callOff()
    }
  }, [])
  return { accessToken: accessToken ?? null, isPending: accessToken === undefined }
}
