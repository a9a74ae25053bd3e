import type { AppLocation } from './place'

const name = 'scrollPositions'
const keptAtMost = 50

/** They outlive a reload and a visit to another site, but the first page of a new visit opens at its top. */
function readPositions(): Map<string, number> {
  try {
    const positions = new Map<string, number>(JSON.parse(sessionStorage.getItem(name) ?? '[]'))
    const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
    if (start?.type === 'navigate') positions.delete(location.pathname)
    return positions
  } catch {
    return new Map()
  }
}

/** How far each page was scrolled when it was left, the last one at the end. */
const positions = readPositions()

/** Several runs of a tab may each have begun on a page without a key. */
const nameOf = ({ key, pathname }: AppLocation) => key ?? pathname

function note(page: AppLocation, top: number) {
  positions.delete(nameOf(page))
  positions.set(nameOf(page), top)
}

// Asked as the document goes, the window would lay it out once more, and the next one waits for that.
let present = 0
const notePresent = () => {
  present = window.scrollY
}
window.addEventListener('scroll', notePresent, { passive: true })

let awaited: number | undefined

/** The page is to be scrolled so far, and is still too short for that. */
export const awaitScroll = (top?: number) => {
  awaited = top
}

export const noteScroll = (page: AppLocation) => note(page, awaited ?? window.scrollY)
export const scrollOf = (page: AppLocation) => positions.get(nameOf(page)) ?? 0

/** To be called as the document goes. */
export function keepScrollPositions(page: AppLocation) {
  note(page, awaited ?? present)
  try {
    sessionStorage.setItem(name, JSON.stringify([...positions].slice(-keptAtMost)))
  } catch {
    // A browser may refuse its storage.
  }
}
