import Box from '@mui/material/Box'
import Modal from '@mui/material/Modal'
import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { restingStop } from './sheetStops'

export type BottomSheetHandle = { dismiss: () => void }

export type BottomSheetModalProps = {
  open: boolean
  /** Called when the sheet has gone, whoever closed it. */
  onClose: () => void
  animated?: boolean
  /** Where the sheet can rest, as fractions of the screen height; 0 is closed. */
  breakpoints?: readonly number[]
  initialBreakpoint?: number
  handle?: boolean
  backdropDismiss?: boolean
  swipeToClose?: boolean
  /** False holds the sheet open, while a payment runs for instance. May change at any time. */
  canDismiss?: boolean
  ref?: Ref<BottomSheetHandle>
  children: ReactNode
}

const glide = 'transform 320ms cubic-bezier(0.32, 0.72, 0, 1)'

export function BottomSheetModal({ open, ...props }: BottomSheetModalProps) {
  const [present, setPresent] = useState(open)
  if (open && !present) setPresent(true)
  return present ? (
    <Sheet
      {...props}
      open={open}
      onClose={() => {
        setPresent(false)
        props.onClose()
      }}
    />
  ) : null
}

function Sheet({
  open,
  onClose,
  animated = true,
  breakpoints = [0, 1],
  initialBreakpoint = Math.max(...breakpoints),
  handle,
  backdropDismiss = true,
  swipeToClose = true,
  canDismiss = true,
  ref,
  children,
}: BottomSheetModalProps) {
  const sheet = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const backdrop = useRef<HTMLDivElement>(null)
  const top = Math.max(...breakpoints)
  const stop = useRef(0)
  const drag = useRef<{ from: number; last: number; at: number; speed: number; stop: number }>(undefined)

  // The finger moves the sheet itself; nothing is drawn anew meanwhile.
  function place(position: number, gliding: boolean) {
    const { current: element } = sheet
    if (!element || !backdrop.current) return
    stop.current = position
    element.style.transition = gliding && animated ? glide : 'none'
    element.style.transform = `translateY(${(top - position) * window.innerHeight}px)`
    backdrop.current.style.opacity = String(Math.min(1, position / initialBreakpoint))
    if (content.current) content.current.style.overflowY = position >= top ? 'auto' : 'hidden'
  }

  function leave() {
    place(0, true)
    if (animated) setTimeout(onClose, 320)
    else onClose()
  }
  const dismiss = () => canDismiss && leave()
  useImperativeHandle(ref, () => ({ dismiss }))

  const steps = useRef({ place, leave, dismiss })
  steps.current = { place, leave, dismiss }

  useLayoutEffect(() => {
    steps.current.place(0, false)
    sheet.current?.getBoundingClientRect()
    steps.current.place(initialBreakpoint, true)
  }, [initialBreakpoint])

  useEffect(() => {
    if (!open) steps.current.leave()
  }, [open])

  const dragging = {
    start(y: number) {
      drag.current = { from: y, last: y, at: performance.now(), speed: 0, stop: stop.current }
    },
    /** Tells whether the sheet took the movement; else the content scrolls. */
    move(y: number) {
      const { current: way } = drag
      if (!way) return false
      const scrolls = way.stop >= top && (y < way.from || (content.current?.scrollTop ?? 0) > 0)
      if (scrolls && stop.current >= top) {
        way.from = y
        return false
      }
      const now = performance.now()
      way.speed = (y - way.last) / Math.max(1, now - way.at)
      way.last = y
      way.at = now
      place(Math.min(top, way.stop - (y - way.from) / window.innerHeight), false)
      return true
    },
    end() {
      const { current: way } = drag
      drag.current = undefined
      if (!way || stop.current === way.stop) return
      const rest = restingStop(breakpoints, stop.current, way.speed)
      if (rest > 0) place(rest, true)
      else if (swipeToClose && canDismiss) leave()
      else place(way.stop, true)
    },
  }
  const drags = useRef(dragging)
  drags.current = dragging

  // React listens passively to touches; only our own listener may keep the page from scrolling.
  useEffect(() => {
    const { current: element } = sheet
    const y = (event: TouchEvent) => event.touches[0]!.clientY
    const start = (event: TouchEvent) => drags.current.start(y(event))
    const move = (event: TouchEvent) => {
      if (drags.current.move(y(event)) && event.cancelable) event.preventDefault()
    }
    const end = () => drags.current.end()
    element?.addEventListener('touchstart', start, { passive: true })
    element?.addEventListener('touchmove', move, { passive: false })
    element?.addEventListener('touchend', end)
    element?.addEventListener('touchcancel', end)
    return () => {
      element?.removeEventListener('touchstart', start)
      element?.removeEventListener('touchmove', move)
      element?.removeEventListener('touchend', end)
      element?.removeEventListener('touchcancel', end)
    }
  }, [])

  return (
    <Modal
      open
      onClose={() => backdropDismiss && dismiss()}
      slots={{ backdrop: Backdrop }}
      slotProps={{ backdrop: { ref: backdrop } as object }}
    >
      <Box
        ref={sheet}
        sx={{
          position: 'fixed',
          left: 0,
          right: 0,
          bottom: 0,
          mx: 'auto',
          width: 1,
          maxWidth: 600,
          height: `${top * 100}dvh`,
          borderRadius: top < 1 || handle ? '12px 12px 0 0' : 0,
          overflow: 'hidden',
          bgcolor: 'background.default',
          outline: 'none',
          willChange: 'transform',
          transform: 'translateY(100%)',
        }}
      >
        {handle && (
          <Box
            aria-hidden
            onPointerDown={(event) => {
              if (event.pointerType !== 'mouse') return
              event.currentTarget.setPointerCapture(event.pointerId)
              dragging.start(event.clientY)
            }}
            onPointerMove={(event) => event.pointerType === 'mouse' && drags.current.move(event.clientY)}
            onPointerUp={(event) => event.pointerType === 'mouse' && drags.current.end()}
            sx={{
              position: 'absolute',
              top: 0,
              left: 46,
              right: 46,
              height: 30,
              zIndex: 11,
              cursor: 'grab',
              '&::after': {
                content: '""',
                position: 'absolute',
                top: 8,
                left: 'calc(50% - 18px)',
                width: 36,
                height: 5,
                borderRadius: 3,
                bgcolor: '#d0d0ce',
              },
            }}
          />
        )}
        <Box
          ref={content}
          sx={{
            height: 1,
            overscrollBehavior: 'contain',
            '& .BaseLayout': { minHeight: 1, pt: 0 },
            // Below the top edge of the screen there is no notch to stay clear of.
            '& .MuiAppBar-root': top < 1 ? { pt: 0 } : {},
          }}
        >
          {children}
        </Box>
      </Box>
    </Modal>
  )
}

function Backdrop({ ref, onClick }: { ref?: Ref<HTMLDivElement>; onClick?: () => void }) {
  return (
    <Box
      ref={ref}
      aria-hidden
      onClick={onClick}
      sx={{
        position: 'fixed',
        inset: 0,
        bgcolor: 'rgba(0, 0, 0, 0.5)',
        opacity: 0,
        transition: 'opacity 320ms',
        touchAction: 'none',
        zIndex: -1,
      }}
    />
  )
}
