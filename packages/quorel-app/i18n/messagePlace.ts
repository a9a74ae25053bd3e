interface Span {
  top: number
  bottom: number
}

const gap = 8

/**
 * The lowest place within `screen` for something so high that covers none of `others`: where its lower edge stands.
 * It stays at `present` as long as that is free.
 */
export function lowestRoom(height: number, screen: Span, others: Span[], present = Number.POSITIVE_INFINITY) {
  const isCovered = (bottom: number) => (other: Span) => other.top < bottom && other.bottom > bottom - height
  const fits = (bottom: number) => bottom - height >= screen.top
  if (present <= screen.bottom && fits(present) && !others.some(isCovered(present))) return present
  let bottom = screen.bottom - gap
  for (const other of [...others].sort((one, next) => next.bottom - one.bottom))
    if (isCovered(bottom)(other)) bottom = other.top - gap
  return fits(bottom) ? bottom : undefined
}

// What the user may want next: main buttons, the entries of a menu, all buttons of a dialog, bars at the foot.
const wanted = [
  '.MuiButton-root:not(.MuiButton-text)',
  '.MuiModal-root .MuiButton-root',
  '.MuiModal-root .MuiListItemButton-root',
  '[type=submit]',
  '.MuiFab-root',
  '[role^=menuitem]',
  '[role=option]',
  '.bottomNavigation',
  '.customBottomNavigation',
  '.consoleFooter',
  '[data-uncovered]',
].join()

const outOfReach = '[aria-hidden=true], [inert]'

/**
 * Puts a message as low within `frame` as it can stand without covering what the user may want next. On a view
 * that is turned towards somebody else it is turned too, and low is where they see it. With `stays` it moves only
 * when it must.
 */
function placeMessage(frame: Element, bar: HTMLElement, stays = false) {
  const isTurned = !!document.querySelector('[data-turned=true]')
  const turn = ({ top, bottom }: Span) => (isTurned ? { top: -bottom, bottom: -top } : { top, bottom })

  const box = frame.getBoundingClientRect()
  // An open keyboard leaves less of it, and may push what is left down the page.
  const { offsetTop = 0, height: visible = window.innerHeight } = window.visualViewport ?? {}
  const screen = turn({
    top: Math.max(box.top, offsetTop),
    bottom: Math.min(box.bottom, offsetTop + visible),
  })
  const present = bar.getBoundingClientRect()
  const { left, right } = present
  const others = [...document.querySelectorAll(wanted)]
    .filter((element) => !frame.contains(element) && !element.closest(outOfReach))
    .map((element) => element.getBoundingClientRect())
    .filter((other) => other.height > 0 && other.left < right && other.right > left)
    .map(turn)
  const height = bar.offsetHeight
  const bottom =
    lowestRoom(height, screen, others, stays ? turn(present).bottom : undefined) ?? screen.top + gap + height
  bar.style.top = `${(isTurned ? -bottom : bottom - height) - box.top}px`
  ;(bar.firstElementChild as HTMLElement).style.rotate = isTurned ? '180deg' : ''
}

/** The part of the screen that is clear of a phone's notch and home indicator. */
export const messageFrame = {
  position: 'fixed',
  inset: 'env(safe-area-inset-top, 0px) 0 env(safe-area-inset-bottom, 0px)',
  zIndex: 'snackbar',
  pointerEvents: 'none',
  '& > .MuiSnackbar-root': { position: 'absolute', bottom: 'auto', pointerEvents: 'auto' },
} as const

/** Places a message anew whenever something may have moved: a page scrolls, a dialog opens, a keyboard, a button. */
export function keepPlaced(frame: Element, bar: HTMLElement) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasScrolled = false
  const place = () => {
    timer = undefined
    placeMessage(frame, bar, hasScrolled)
  }
  const noticeMove = () => {
    timer ??= setTimeout(place, 100)
  }
  // It must not hop from gap to gap between the buttons that pass below it.
  const noticeScroll = () => {
    hasScrolled = true
    clearTimeout(timer)
    timer = setTimeout(place, 150)
  }
  const changes = new MutationObserver((records) => {
    if (records.some(({ target }) => !frame.contains(target))) noticeMove()
  })
  changes.observe(document.body, { subtree: true, childList: true, attributes: true })
  const sizes = new ResizeObserver(noticeMove)
  for (const element of [frame, bar, document.body]) sizes.observe(element)
  const listener = new AbortController()
  const passively = { capture: true, passive: true, signal: listener.signal }
  document.addEventListener('scroll', noticeScroll, passively)
  for (const type of ['transitionend', 'load']) document.addEventListener(type, noticeMove, passively)
  for (const type of ['resize', 'scroll'])
    window.visualViewport?.addEventListener(type, noticeMove, passively)
  place()
  return () => {
    clearTimeout(timer)
    changes.disconnect()
    sizes.disconnect()
    listener.abort()
  }
}
