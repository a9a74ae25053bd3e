import type { Awaited } from './place'

/** What leads elsewhere, and does nothing else: links, and buttons that say so. */
const links = 'a[href]'
const ways = `${links}, [data-leads-back]`

let keyboardStop: HTMLElement | null = null

function close(isClosed: boolean) {
  if (document.body.inert === isClosed) return
  if (isClosed) keyboardStop = document.querySelector(':focus-visible:not(input, textarea)')
  document.body.inert = isClosed
  if (isClosed) return
  // Where no input is taken, the keyboard has lost its place.
  keyboardStop?.focus({ preventScroll: true })
  keyboardStop = null
}

let pane: HTMLElement | undefined
let offered: string | undefined

function findWay({ clientX, clientY }: MouseEvent, wanted: string) {
  pane!.hidden = true
  document.body.inert = false
  const way = document.elementFromPoint(clientX, clientY)?.closest(wanted)
  document.body.inert = true
  pane!.hidden = false
  // The page on its way is the one.
  return way instanceof HTMLAnchorElement && way.href === location.href ? undefined : way
}

/** A press is passed on as `press`, which tells whether the page has answered it by itself. */
type Choose = (press: () => boolean) => void

function offerWays(wanted: string | undefined, choose: Choose) {
  // A tap that has begun on a pane ends there.
  if (wanted === offered) return
  offered = wanted
  pane?.remove()
  pane = undefined
  if (!wanted) return
  pane = document.createElement('div')
  pane.style.cssText = 'position:fixed;inset:0;z-index:9999'
  // An iPhone sends clicks only to what listens by itself, and isn't the document.
  pane.addEventListener('click', (event) => {
    const way = findWay(event, wanted)
    if (way) choose(() => !way.dispatchEvent(new MouseEvent('click', event)))
  })
  document.documentElement.append(pane)
}

/**
 * A page that is being left takes no input, nor do its dialogs, so that nothing is sent twice. For whoever waits for
 * the next one and wants another by now, a pane above it takes the taps, and passes on those that only lead elsewhere.
 */
export function guardOldPage(awaited: Awaited | undefined, choose: Choose) {
  const isClosed = !!awaited && /closed|late/.test(awaited.oldPage)
  close(isClosed)
  // After a step of the browser a press on Back is an impatient one, and no wish for a second step.
  offerWays(isClosed && 'by' in awaited ? (awaited.by === 'step' ? links : ways) : undefined, choose)
}

const controls =
  'button, input, textarea, select, label, summary, [tabindex="0"], [role^=menuitem], [role=option]'

/** Calls back when somebody types or presses anything but a message, or a link that leads on by itself. */
export function watchUse(onUse: () => void) {
  const listen = (type: string, hear: (event: Event) => void) =>
    window.addEventListener(type, hear, { capture: true, passive: true })
  listen('input', onUse)
  listen('click', (event) => {
    const { target } = event
    if (!(target instanceof Element) || target.closest('[role=alert]')) return
    // A link may open a question instead.
    if (target.closest(links)) setTimeout(() => event.defaultPrevented && onUse())
    else if (target.closest(controls)) onUse()
  })
}
