import { useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '#/shell/services/analytics'

/** Tells analytics who the user is, anew only when the user or a trait changes. */
export function useIdentifiedUser(user: { uid: string } | null, traits: Record<string, string>) {
  const { analytics } = useAnalytics()
  const identify = useEffectEvent(() => void analytics?.identify(user, traits))
  // biome-ignore lint/correctness/useExhaustiveDependencies: by value, as both are new objects at every drawing
  useEffect(() => identify(), [analytics, user?.uid, JSON.stringify(traits)])
}
