import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { secureStore } from '#/shell/device/secureStore'
import { reloadWithLine } from '#/shell/navigation/chunkRecovery'
import type { ChangeSession, Session } from './session'

/**
 * All tabs share one sign-in. A tab that still shows somebody else, or nobody, starts anew, or its requests
 * would go out in the name of a user whom it doesn't show.
 */
export function useOtherTabs({ user, loading }: Session, changeSession: ChangeSession) {
  const uid = user?.uid ?? null
  const [channel] = useState(() => new BroadcastChannel('session'))
  const known = useRef<string | null>(undefined)

  const follow = useEffectEvent(async (signedIn: string | null) => {
    if (uid === signedIn) return
    // A browser keeps secrets by the tab, where the other one can't clear them.
    if (user?.isSigned) await secureStore.clear()
    // Until it can be loaded anew it shows nobody, which is no news to the others.
    await reloadWithLine(() => {
      known.current = null
      changeSession(() => ({ user: null, userClaims: null, targetPath: null }))
    })
  })
  useEffect(() => {
    channel.onmessage = ({ data }) => follow(data)
    return () => {
      channel.onmessage = null
    }
  }, [channel])

  useEffect(() => {
    if (loading) return
    // The start finds what the other tabs know already.
    if (known.current !== undefined && known.current !== uid) channel.postMessage(uid)
    known.current = uid
  }, [uid, loading, channel])
}
