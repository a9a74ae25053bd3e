import { Activity, type ComponentType, Suspense, useEffect, useInsertionEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { whenStill } from '#/shell/device/stillness'

type RehearsalProps<Props> = { of: () => Promise<{ default: ComponentType<Props> }>; props: Props }

// The list's own pictures go first.
const delay = 500
const rehearsed = new WeakSet<object>()

/**
 * The first drawing of a page takes twice as long as later ones: its styles are written, its documents prepared.
 * This draws a stand-in of the next page once a run, in idle slices, outside the document and without effects.
 */
export function Rehearsal<Props extends object>({ of: load, props }: RehearsalProps<Props>) {
  const [play, setPlay] = useState<{ StandIn: ComponentType<Props>; stage: HTMLElement }>()
  useEffect(() => {
    if (rehearsed.has(load)) return
    const timer = setTimeout(async () => {
      await whenStill()
      const module = await load().catch(() => undefined)
      if (module) setPlay({ StandIn: module.default, stage: document.createElement('div') })
    }, delay)
    return () => clearTimeout(timer)
  }, [load])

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
