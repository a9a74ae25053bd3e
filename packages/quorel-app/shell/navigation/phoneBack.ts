import { App } from '@capacitor/app'
import { hasCover, isFirstOfTab } from './covers'

/** A menu, a sheet or a question, unless a whole page lies above it: that has its entry in the history. */
function findTopLayer() {
  const layers = document.querySelectorAll('.MuiModal-root:not([aria-hidden="true"], [hidden])')
  const top = [...layers].at(-1)
  return top?.matches('[data-page-layer]') ? undefined : top
}

/** Closes what lies on top, as a press outside of it does, or else goes back. On the first page it leaves the application. */
export function stepBack(canGoBack: boolean, goBack: () => void) {
  const layer = findTopLayer()
  // One that must stay, as during a payment, takes the press and does nothing.
  if (layer) layer.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
  else if (hasCover()) window.history.back()
  // What was closed over the first page has left its entry.
  else if (canGoBack && !isFirstOfTab()) goBack()
  else void App.exitApp()
}
