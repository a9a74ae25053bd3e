import { useTheme } from '@mui/material/styles'
import { createContext, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { SteadyTheme } from '#/shell/theme/SteadyTheme'

type Keeper = { element: HTMLElement; show: (bar: ReactNode) => void; focused?: HTMLElement }

const context = createContext<Keeper | null>(null)

/** Around the pages: it holds the tab bar, which so stays mounted while one tab takes the place of another. */
export function BarKeeper({ children }: { children: ReactNode }) {
  const [bar, show] = useState<ReactNode>()
  const [keeper] = useState<Keeper>(() => ({ element: document.createElement('div'), show }))
  return (
    <context.Provider value={keeper}>
      {children}
      {createPortal(bar, keeper.element)}
    </context.Provider>
  )
}

/** The place of the tab bar in a page. The keeper draws `children`, in this page's colours. */
export function KeptBar({ height, children }: { height: number; children: ReactNode }) {
  const keeper = useContext(context)
  const theme = useTheme()
  const place = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    if (!keeper) return
    place.current?.append(keeper.element)
    // With the next frame: at once it would lay the page out an extra time, before its query has left.
    const frame = requestAnimationFrame(() => {
      if (document.activeElement === document.body) keeper.focused?.focus({ preventScroll: true })
    })
    return () => {
      cancelAnimationFrame(frame)
      // An element that is moved loses the focus.
      keeper.focused = keeper.element.querySelector<HTMLElement>(':focus') ?? undefined
    }
  }, [keeper])

  useLayoutEffect(() => {
    keeper?.show(<SteadyTheme theme={theme}>{children}</SteadyTheme>)
    return () => keeper?.show(null)
  }, [keeper, theme, children])

  return (
    <div ref={place} style={{ height }}>
      {!keeper && children}
    </div>
  )
}
