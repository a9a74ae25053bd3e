import Box from '@mui/material/Box'
import {
  Children,
  type PointerEvent,
  type ReactNode,
  startTransition,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { wantsLessMotion } from '#/shell/device/lessMotion'
import { TabPanel } from './TabPanels'

export interface PanelStripProps {
  value: number
  onChange: (index: number) => void
  /** Without labels, the panels neither swipe nor slide. */
  hiddenLabel?: boolean
  disableAnimateTransitions?: boolean
  children?: ReactNode
}

const tabId = (index: number) => `quorel-tab-${index}`
const panelId = (index: number) => `tabpanel-${index}`

/** Ties the button of a bar to its panel. */
export const tabProps = (index: number) => ({ id: tabId(index), 'aria-controls': panelId(index) })

// Pixels that a finger moves before the panel follows, and before it turns to its neighbour.
const followFrom = 10
const turnFrom = 60

const motion = { duration: 250, easing: 'ease-out' }
const atRest = { translate: '', willChange: '' }

/** Shows the panel `value`; a swipe asks for its neighbour. */
export function PanelStrip({
  value,
  onChange,
  hiddenLabel,
  disableAnimateTransitions,
  children,
}: PanelStripProps) {
  const panels = Children.toArray(children)
  const strip = useRef<HTMLDivElement>(null)
  const touch = useRef<{ startX: number; offset: number }>(undefined)
  const slides = !hiddenLabel && !disableAnimateTransitions && !wantsLessMotion()

  const gliding = useRef<Animation>(undefined)
  function glide(from: string, to = '0') {
    // Two at a time would both be run by the main thread.
    gliding.current?.cancel()
    if (slides) gliding.current = strip.current?.animate?.({ translate: [from, to] }, motion)
  }

  // A swiped panel glides on by itself while its neighbour is being drawn.
  const [turns, setTurns] = useState(0)
  function turn(panel: HTMLElement, offset: number) {
    if (slides) panel.style.translate = `${Math.sign(offset) * 100}%`
    glide(`${offset}px`, panel.style.translate)
    startTransition(() => {
      setTurns((count) => count + 1)
      onChange(value - Math.sign(offset))
    })
  }
  useLayoutEffect(() => {
    if (turns) strip.current?.style.removeProperty('translate')
  }, [turns])

  const shown = useRef(value)
  useLayoutEffect(() => {
    if (shown.current !== value) glide(value > shown.current ? '100%' : '-100%')
    shown.current = value
  })

  function start(event: PointerEvent<HTMLElement>) {
    // The events of a panel's dialogs arrive here too.
    const isInside = event.currentTarget.contains(event.target as Node)
    if (!hiddenLabel && isInside && event.pointerType === 'touch' && event.isPrimary)
      touch.current = { startX: event.clientX, offset: 0 }
  }

  function follow(event: PointerEvent) {
    if (!touch.current || !strip.current || !event.isPrimary) return
    const moved = event.clientX - touch.current.startX
    const follows = Math.abs(moved) > followFrom && value - Math.sign(moved) in panels
    // A strip around this one gets only the swipes that lead nowhere here.
    if (follows) event.stopPropagation()
    touch.current.offset = follows ? moved : 0
    Object.assign(
      strip.current.style,
      follows ? { translate: `${moved}px`, willChange: 'translate' } : atRest,
    )
  }

  function end(event: PointerEvent) {
    const offset = touch.current?.offset
    touch.current = undefined
    if (!offset || !strip.current) return
    Object.assign(strip.current.style, atRest)
    if (event.type === 'pointerup' && Math.abs(offset) >= turnFrom) turn(strip.current, offset)
    else glide(`${offset}px`)
  }

  return (
    <Box
      onPointerDown={start}
      onPointerMove={follow}
      onPointerUp={end}
      onPointerCancel={end}
      sx={
        hiddenLabel ? undefined : { overflowX: 'clip', touchAction: 'pan-y pinch-zoom', minHeight: '40dvh' }
      }
    >
      <div ref={strip}>
        {panels.map((panel, index) => (
          <TabPanel
            key={index}
            index={index}
            value={value}
            id={panelId(index)}
            aria-labelledby={tabId(index)}
          >
            {panel}
          </TabPanel>
        ))}
      </div>
    </Box>
  )
}
