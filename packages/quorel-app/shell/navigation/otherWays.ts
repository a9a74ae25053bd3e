/** What leads elsewhere, and does nothing else: links, and buttons that say so. */
const links = 'a[href]'
const ways = `${links}, [data-leads-back]`

let pane: HTMLElement | undefined

/** A press is passed on as `press`, which tells whether the page has answered it by itself. */
type Choose = (press: () => boolean) => void

function findWay({ clientX, clientY }: MouseEvent, isStep: boolean) {
  pane!.hidden = true
  document.body.inert = false
  const way = document.elementFromPoint(clientX, clientY)?.closest(isStep ? links : ways)
  document.body.inert = true
  pane!.hidden = false
  // The page on its way is the one.
  return way instanceof HTMLAnchorElement && way.href === location.href ? undefined : way
}

/**
 * For whoever waits for a page and wants another one by now. The old page is inert, so that nothing is sent twice: a
 * pane above it takes the taps, and passes on those that only lead elsewhere. After a step of the browser (`isStep`) a
 * press on Back is an impatient one, and no wish for a second step.
 */
export function offerOtherWays(choose: Choose, isStep: boolean) {
  pane?.remove()
  pane = document.createElement('div')
  pane.style.cssText = 'position:fixed;inset:0;z-index:9999'
  // An iPhone sends clicks only to what listens by itself, and isn't the document.
  pane.addEventListener('click', (event) => {
    const way = findWay(event, isStep)
    if (way) choose(() => !way.dispatchEvent(new MouseEvent('click', event)))
  })
  document.documentElement.append(pane)
}

export function withdrawOtherWays() {
  pane?.remove()
  pane = undefined
}
