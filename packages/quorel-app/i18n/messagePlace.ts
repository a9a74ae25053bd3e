interface Span {
  top: number
  bottom: number
}

const gap = 8

/** The lowest place within `screen` for something so high that covers none of `others`: where its lower edge stands. */
export function lowestRoom(height: number, screen: Span, others: Span[]) {
  let bottom = screen.bottom - gap
  for (const other of [...others].sort((one, next) => next.bottom - one.bottom))
    if (other.top < bottom && other.bottom > bottom - height) bottom = other.top - gap
  return bottom - height < screen.top ? undefined : bottom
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
 * that is turned towards somebody else it is turned too, and low is where they see it.
 */
export function placeMessage(frame: Element, bar: HTMLElement) {
  const isTurned = !!document.querySelector('[data-turned=true]')
  const turn = ({ top, bottom }: Span) => (isTurned ? { top: -bottom, bottom: -top } : { top, bottom })

  const box = frame.getBoundingClientRect()
  // An open keyboard leaves less of it.
  const keyboard = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)
  const screen = turn({ top: box.top, bottom: box.bottom - keyboard })
  const { left, right } = bar.getBoundingClientRect()
  const others = [...document.querySelectorAll(wanted)]
    .filter((element) => !frame.contains(element) && !element.closest(outOfReach))
    .map((element) => element.getBoundingClientRect())
    .filter((other) => other.height > 0 && other.left < right && other.right > left)
    .map(turn)
  const height = bar.offsetHeight
  const bottom = lowestRoom(height, screen, others) ?? screen.top + gap + height
  bar.style.top = `${(isTurned ? -bottom : bottom - height) - box.top}px`
  ;(bar.firstElementChild as HTMLElement).style.rotate = isTurned ? '180deg' : ''
}
