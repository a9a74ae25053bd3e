import { useEffect, useRef, useState } from 'react'
import { loadIdentity } from './loadIdentity'
import { isVisitorsGuest, losePage } from './pageUser'
import type { ChangeSession, Session } from './session'

/** All tabs share one sign-in. One that still shows somebody else, or nobody, hears here that it has to start anew. */
export function useOtherTabs({ user, loading }: Session, changeSession: ChangeSession) {
  const uid = user?.uid ?? null
  const [channel] = useState(() => new BroadcastChannel('session'))
  const known = useRef<string | null>(undefined)

  useEffect(() => {
    channel.onmessage = ({ data }) => {
      if (data === uid) return
      if (isVisitorsGuest({ uid: data }))
        void loadIdentity().then((library) => library.followGuest(changeSession))
      else losePage()
    }
    return () => {
      channel.onmessage = null
    }
  }, [channel, uid, changeSession])

  useEffect(() => {
    if (loading) return
    // The start finds what the other tabs know already.
    if (known.current !== undefined && known.current !== uid) channel.postMessage(uid)
    known.current = uid
  }, [uid, loading, channel])
}
