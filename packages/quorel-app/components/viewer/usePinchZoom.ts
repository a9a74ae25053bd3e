import { useEffect } from 'react'
import { countHolders } from './holders'

const zoomable =
  'width=device-width, initial-scale=1.0, viewport-fit=cover, minimum-scale=1.0, maximum-scale=2.0'

let usual = ''

const { hold, release } = countHolders((on) => {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]')
  if (!viewport) return
  if (on) usual = viewport.content
  viewport.content = on ? zoomable : usual
})

/** Two fingers enlarge the page up to twice while any caller allows it. */
export function usePinchZoom(isAllowed: boolean) {
  useEffect(() => {
    if (!isAllowed) return
    hold()
    return release
  }, [isAllowed])
}
