import { useLayoutEffect } from 'react'

/** Beside the first page: takes the background and the spinner of `index.html` away as that is drawn. */
export function FirstFrameEnd() {
  useLayoutEffect(() => document.getElementById('first-frame')?.remove(), [])
  return null
}
