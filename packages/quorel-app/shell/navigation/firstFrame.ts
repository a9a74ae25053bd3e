let onEnd = () => {}
let frame: HTMLElement | null = null

export const isFirstFrame = () => !!document.getElementById('first-frame')

/** What isn't the first page waits for this before it fetches its code. A host's own pages have no such frame. */
export const firstFrameEnded = new Promise<void>((resolve) => {
  if (isFirstFrame()) onEnd = resolve
  else resolve()
})

/** Takes the background and the spinner of `index.html` away, as soon as the application has something to show. */
export function endFirstFrameWith(root: HTMLElement) {
  const observer = new MutationObserver(() => {
    // The bands behind a phone's notch are there before any page.
    if (!root.querySelector(':scope > :not([aria-hidden])')) return
    observer.disconnect()
    frame = document.getElementById('first-frame')
    frame?.remove()
    // Behind the frame that paints the page; a hidden window has none.
    if (document.hidden) onEnd()
    else requestAnimationFrame(() => setTimeout(onEnd))
  })
  observer.observe(root, { childList: true })
}

/** Empties the window until it is loaded anew. The function that it gives shows why that takes long. */
export function showFirstFrame() {
  frame ??= document.getElementById('first-frame')
  document.body.replaceChildren(...(frame ? [frame] : []))
  const line = document.createElement('p')
  return (reason: string) => {
    line.textContent = reason
    ;(frame ?? document.body).append(line)
  }
}
