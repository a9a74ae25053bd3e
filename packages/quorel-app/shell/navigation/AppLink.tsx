import type { ComponentProps } from 'react'
import { appHistory } from './history'
import { toAppPath } from './toAppPath'

const restsAfter = 80

// Many a swipe begins on a link, and starting a page's code would hold it up.
function unlessSwiped(run: () => void) {
  const timer = setTimeout(run, restsAfter)
  addEventListener('touchmove', () => clearTimeout(timer), { once: true, passive: true })
}

/** What links and buttons with an `href` are drawn as: a path of the application opens without a reload. */
export function AppLink({ onClick, onPointerDown, ...props }: ComponentProps<'a'>) {
  const readPath = () => props.href && !props.target && toAppPath(props.href)
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a link with an address
    <a
      {...props}
      onPointerDown={(event) => {
        onPointerDown?.(event)
        const path = readPath()
        if (!path) return
        if (event.pointerType === 'touch') unlessSwiped(() => appHistory.expect(path))
        else appHistory.expect(path)
      }}
      // biome-ignore lint/a11y/useValidAnchor: the address is among the properties
      onClick={(event) => {
        onClick?.(event)
        const { metaKey, ctrlKey, shiftKey, altKey, defaultPrevented } = event
        const path = readPath()
        if (!path || defaultPrevented || metaKey || ctrlKey || shiftKey || altKey) return
        event.preventDefault()
        appHistory.push(path)
      }}
    />
  )
}
