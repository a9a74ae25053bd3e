import { type KeyboardEvent, type SyntheticEvent, useEffect, useRef } from 'react'

interface Options {
  shouldPreventDefault?: boolean
  delay?: number
}

/** Keeps the end of a press from acting as a tap as well. */
const preventTap = (event: TouchEvent) => {
  if (event.touches.length < 2) event.preventDefault()
}

const isPressKey = ({ key }: KeyboardEvent) => key === 'Enter' || key === ' '

/** Whatever takes the press away from the element ends it: a release, leaving it, a system gesture. */
export function useLongPress(
  onStart: () => void,
  onEnd: () => void,
  { shouldPreventDefault = true, delay = 300 }: Options = {},
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const target = useRef<HTMLElement>(undefined)

  const release = () => {
    clearTimeout(timer.current)
    target.current?.removeEventListener('touchend', preventTap)
    target.current = undefined
  }
  const start = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
    release()
    // Without the focus, a change of window would leave the press running.
    currentTarget.focus({ preventScroll: true })
    if (shouldPreventDefault) {
      target.current = currentTarget
      currentTarget.addEventListener('touchend', preventTap, { passive: false })
    }
    timer.current = setTimeout(onStart, delay)
  }
  const end = () => {
    release()
    onEnd()
  }

  useEffect(() => () => clearTimeout(timer.current), [])

  return {
    onMouseDown: start,
    onTouchStart: start,
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      if (isPressKey(event) && !event.repeat) start(event)
    },
    onMouseUp: end,
    onMouseLeave: end,
    onTouchEnd: end,
    onTouchCancel: end,
    onKeyUp: end,
    onBlur: end,
  }
}
