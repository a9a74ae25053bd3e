/** By which link the keyboard has left a page, by the key of its entry in the history. */
const followed = new Map<string, { href: string | null; index: number }>()

const linksTo = (href: string | null) =>
  [...document.links].filter((link) => link.getAttribute('href') === href)

/** To be called as a page is left. A finger or a mouse has no place to come back to. */
export function noteFollowedLink(key = '') {
  const link = document.activeElement
  followed.delete(key)
  if (!(link instanceof HTMLAnchorElement) || !link.matches(':focus-visible')) return
  const href = link.getAttribute('href')
  followed.set(key, { href, index: linksTo(href).indexOf(link) })
}

/** After a step back the keyboard goes on from there, once the link is drawn and unless the user has begun elsewhere. */
export function focusFollowedLink(key = '') {
  const link = followed.get(key)
  if (!link) return
  const stop = new AbortController()
  const { signal } = stop
  const find = () => {
    if (document.activeElement !== document.body) return stop.abort()
    linksTo(link.href)[link.index]?.focus({ preventScroll: true })
  }
  const observer = new MutationObserver(find)
  signal.addEventListener('abort', () => observer.disconnect())
  for (const begin of ['keydown', 'pointerdown', 'focusin'])
    window.addEventListener(begin, () => stop.abort(), { signal, capture: true })
  observer.observe(document.body, { childList: true, subtree: true })
  find()
  return () => stop.abort()
}
