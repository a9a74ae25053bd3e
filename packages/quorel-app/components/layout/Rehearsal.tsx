import {
  Activity,
  type ComponentType,
  Suspense,
  useEffect,
  useEffectEvent,
  useInsertionEffect,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { whenAtRest, whenStill } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'

interface RehearsalProps<Props> {
  /** Where the page is. */
  path: string
  /** Its stand-in, which draws it with `props`. */
  of: () => Promise<{ default: ComponentType<Props> }>
  props: Props
}

// The list and its pictures go first, and it reads on for a moment.
const delay = 600
const rehearsed = new WeakSet<object>()

/**
 * For a list from which nearly every visit opens an entry: fetches the code of that page while the user looks. Its
 * first drawing would still take twice as long as later ones, as its styles are written and its documents prepared.
 * So this draws a stand-in once a run, in idle slices, outside the document and without effects.
 */
export function Rehearsal<Props extends object>({ path, of: load, props }: RehearsalProps<Props>) {
  const [play, setPlay] = useState<{ StandIn: ComponentType<Props>; stage: HTMLElement }>()
  const fetchPage = useEffectEvent(() => appHistory.expect(path))
  useEffect(() => {
    if (rehearsed.has(load)) return
    if (play) {
      // Its slices would take frames from whoever scrolls. It begins anew once the page is still.
      const moved = new AbortController()
      for (const move of ['touchstart', 'scroll'])
        addEventListener(move, () => setPlay(undefined), { passive: true, signal: moved.signal })
      return () => moved.abort()
    }
    const timer = setTimeout(async () => {
      await whenAtRest()
      fetchPage()
      await whenStill()
      const module = await load().catch(() => undefined)
      if (module) setPlay({ StandIn: module.default, stage: document.createElement('div') })
    }, delay)
    return () => clearTimeout(timer)
  }, [load, play])

  if (!play) return null
  const end = () => {
    rehearsed.add(load)
    setPlay(undefined)
  }
  return createPortal(
    <Activity mode="hidden">
      <Suspense>
        <play.StandIn {...props} />
      </Suspense>
      <WhenDrawn call={end} />
    </Activity>,
    play.stage,
  )
}

// The only kind of effect that runs in a hidden tree; it may not set state itself.
function WhenDrawn({ call }: { call: () => void }) {
  useInsertionEffect(() => void setTimeout(call), [call])
  return null
}
