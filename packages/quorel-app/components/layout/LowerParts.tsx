import { Children, type ReactNode, Suspense, useMemo } from 'react'
import { usePieces } from './pieces'

/**
 * Parts out of sight, such as those below the edge of the screen: they are drawn after the rest, one a frame, so
 * that they hold up neither it, nor a tap, nor a finger that moves the page. Their code may come with them, by
 * `onDemand`. Those that draw next to nothing themselves, but ask or report something, wait for no finger: `unseen`.
 */
export function LowerParts({ children, unseen }: { children: ReactNode; unseen?: boolean }) {
  // The same ones at each step: what is drawn already isn't drawn again.
  const parts = useMemo(() => Children.toArray(children), [children])
  const { count } = usePieces(unseen ? 'unseen' : 'below', parts.length)
  return <Suspense>{parts.slice(0, count)}</Suspense>
}
