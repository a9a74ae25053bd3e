import { restingStop } from './sheetStops'

type Elements = {
  sheet: HTMLElement
  content: HTMLElement
  backdrop: HTMLElement
  handle: HTMLElement | null
}

export type SheetSettings = {
  /** Where the sheet can rest, as fractions of the screen height; 0 is closed. */
  stops: readonly number[]
  initialStop: number
  animated: boolean
  swipeToClose: boolean
  canDismiss: boolean
  onGone: () => void
}

type Drag = {
  x: number
  y: number
  /** Where the sheet stood. */
  from: number
  speed: number
  lastY: number
  at: number
  /** Whether the finger moves the sheet; undefined until its direction is known. */
  holds?: boolean
}

/** Spread on an element within a sheet whose touches must never move the sheet. */
export const ownGestures = { 'data-own-gestures': '' }

const duration = 320
const glide = `${duration}ms cubic-bezier(0.32, 0.72, 0, 1)`

/** Moves a sheet with the finger and from stop to stop, without drawing anything anew. */
export function createSheetMotion(
  { sheet, content, backdrop, handle }: Elements,
  settings: () => SheetSettings,
) {
  let stop = 0
  let position = 0
  let drag: Drag | undefined
  let leaving: ReturnType<typeof setTimeout> | undefined

  const top = () => Math.max(...settings().stops)

  function place(next: number, transition: string) {
    position = next
    sheet.style.transition = `transform ${transition}`
    sheet.style.transform = `translateY(${(1 - next / top()) * 100}%)`
    backdrop.style.transition = `opacity ${transition}`
    backdrop.style.opacity = String(Math.min(1, next / settings().initialStop))
  }

  function restAt(next: number) {
    stop = next
    place(next, settings().animated ? glide : '0s')
    // Below its highest stop a swipe moves the sheet, not its content.
    content.style.overflowY = next >= top() ? 'auto' : 'hidden'
  }

  function leave() {
    const { animated, onGone } = settings()
    restAt(0)
    clearTimeout(leaving)
    leaving = setTimeout(onGone, animated ? duration : 0)
  }

  function start(x: number, y: number, target: EventTarget | null) {
    if (target instanceof Element && target.closest('[data-own-gestures]')) return
    const holds = target === handle || undefined
    drag = { x, y, from: position, speed: 0, lastY: y, at: performance.now(), holds }
  }

  /** Tells whether the sheet took the movement. */
  function move(x: number, y: number) {
    if (!drag) return false
    if (drag.holds === undefined) {
      if (Math.hypot(x - drag.x, y - drag.y) < 4) return false
      const isSideways = Math.abs(x - drag.x) > Math.abs(y - drag.y)
      if (isSideways) {
        drag = undefined
        return false
      }
    }
    const scrolls = stop >= top() && (y < drag.lastY || content.scrollTop > 0)
    if (!drag.holds && scrolls) {
      // The content may reach its start under the same finger; from there on the sheet follows.
      drag.y = y
      drag.lastY = y
      return false
    }
    const now = performance.now()
    drag.holds = true
    drag.speed = (y - drag.lastY) / Math.max(1, now - drag.at)
    drag.lastY = y
    drag.at = now
    place(Math.min(top(), drag.from - ((y - drag.y) / sheet.offsetHeight) * top()), '0s')
    return true
  }

  function end() {
    const { stops, swipeToClose, canDismiss } = settings()
    const speed = drag && performance.now() - drag.at < 100 ? drag.speed : 0
    const hasMoved = drag?.holds && drag.lastY !== drag.y
    drag = undefined
    if (!hasMoved) return
    const next = restingStop(stops, position, speed)
    if (next > 0) restAt(next)
    else if (swipeToClose && canDismiss) leave()
    else restAt(stop)
  }

  function listen() {
    const listeners = new AbortController()
    const { signal } = listeners
    const finger = ({ touches: [touch] }: TouchEvent) => [touch!.clientX, touch!.clientY] as const
    sheet.addEventListener('touchstart', (event) => start(...finger(event), event.target), {
      signal,
      passive: true,
    })
    sheet.addEventListener(
      'touchmove',
      (event) => {
        if (move(...finger(event)) && event.cancelable) event.preventDefault()
      },
      { signal, passive: false },
    )
    sheet.addEventListener('touchend', end, { signal })
    sheet.addEventListener('touchcancel', end, { signal })

    const mouse = (run: (event: PointerEvent) => void) => (event: PointerEvent) =>
      event.pointerType === 'mouse' && run(event)
    handle?.addEventListener(
      'pointerdown',
      mouse((event) => {
        handle.setPointerCapture(event.pointerId)
        start(event.clientX, event.clientY, handle)
      }),
      { signal },
    )
    handle?.addEventListener(
      'pointermove',
      mouse((event) => move(event.clientX, event.clientY)),
      { signal },
    )
    handle?.addEventListener('pointerup', mouse(end), { signal })

    // A wheel or the keyboard reach what lies below the screen only when the sheet is open whole.
    const openWhole = (wanted: boolean) => wanted && stop > 0 && stop < top() && restAt(top())
    sheet.addEventListener('wheel', ({ deltaY }) => openWhole(deltaY > 0), { signal, passive: true })
    sheet.addEventListener(
      'focusin',
      ({ target }) => openWhole((target as Element).getBoundingClientRect().top > window.innerHeight),
      { signal },
    )
    return () => {
      clearTimeout(leaving)
      listeners.abort()
    }
  }

  return {
    listen,
    rise() {
      clearTimeout(leaving)
      // The browser glides only from a place that it has seen.
      sheet.getBoundingClientRect()
      restAt(settings().initialStop)
    },
    leave,
    dismiss: () => settings().canDismiss && leave(),
  }
}
