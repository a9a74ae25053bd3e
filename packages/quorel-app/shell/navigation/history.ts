import { startTransition } from 'react'
import { inTime } from '#/shell/device/inTime'
import { setArriving } from './arriving'
import { isBeingLeft } from './chunkRecovery'
import { isFirstFrame } from './firstFrame'
import { noteFollowedLink } from './followedLinks'
import { guardOldPage, watchUse } from './oldPage'
import {
  type AppLocation,
  addressOf,
  type Deed,
  type Entry,
  type Event,
  isFree,
  isLeft,
  type Place,
  proceed,
} from './place'
import { keepScrollPositions, noteScroll, scrollOf } from './scrollPositions'
import { toAppPath } from './toAppPath'

export type { AppLocation } from './place'

export type Destination = string | { pathname: string; search?: string }

/** Where an address leads that isn't a path of the application. Every tenant has this page. */
const homePath = '/home'

/** After this the old page shows that the next one is still on its way. */
const patience = 500

/** So long a tap waits for an answer that is on its way: its page would else be drawn twice, once empty. */
const shortWait = 100

/** A browser that hasn't taken a step by then never will. */
const stepLimit = 3000

/** Without a tap by then, what was made ready for it goes. */
export const longestTouch = 3000

/** Nobody waits longer for code before a step that can go without it. */
const longestWait = 8000

function readEntry(): Entry {
  const { pathname, search } = window.location
  const { key, state, id = key ?? '', before, covers = 0, index = 0, isFirst } = window.history.state ?? {}
  return { page: { pathname, search, state, key }, id, before, covers, index, isFirst }
}

function writeEntry(method: 'pushState' | 'replaceState', { page, covers, ...entry }: Entry) {
  const { key, state, hash = '' } = page
  window.history[method]({ ...entry, key, state, covers: covers || undefined }, '', addressOf(page) + hash)
}

function readFirstEntry(): Entry {
  const entry = readEntry()
  if (window.history.length > 1 || entry.isFirst) return entry
  // Once there are more entries, nothing else tells.
  const first: Entry = { ...entry, isFirst: true }
  writeEntry('replaceState', first)
  return first
}

const newKey = () => Math.random().toString(36).slice(2, 10)

function toLocation(path: string, state?: unknown): AppLocation {
  const [, pathname = path, search = '', hash = ''] = /^([^?#]*)(\?[^#]*)?(#.*)?$/.exec(path) ?? []
  return { pathname, search, hash, state, key: newKey() }
}

function toPage(to: Destination, state?: unknown) {
  const text = typeof to === 'string' ? to : to.pathname + (to.search ?? '').replace(/^\??(?=.)/, '?')
  return toLocation(toAppPath(text) ?? homePath, state)
}

const first = readFirstEntry()
let place: Place = { shown: first.page, entry: first, visit: 0, covers: [], turn: 0 }
export const getPlace = () => place

const listeners = new Set<() => void>()
const pageListeners = new Set<(isFollowing: boolean) => void>()

function subscribeTo<Listener>(all: Set<Listener>, listener: Listener) {
  all.add(listener)
  return () => void all.delete(listener)
}

/** Calls back whenever anything about the place changes. */
export const subscribeToPlace = (listener: () => void) => subscribeTo(listeners, listener)

let prepare: (location: AppLocation, isOpening: boolean) => Promise<unknown> | undefined = () => undefined
let makeReady: ((path: string) => void) | undefined

function fetchPage(page: AppLocation, turn: number) {
  const isThere = () => tell({ type: 'ready', turn })
  const code = prepare(page, true)
  if (code) {
    tell({ type: 'waits', oldPage: 'closed', turn })
    return void code.then(isThere)
  }
  const early = window.earlyQuery
  if (early?.path !== page.pathname || early.isStored) return isThere()
  inTime(shortWait, early.answer).then(isThere, isThere)
}

function draw(isFollowing = false) {
  // They are drawn together all the same; React warns of a single transition that reaches so many.
  if (isFollowing) {
    for (const listener of pageListeners) startTransition(() => listener(true))
    return
  }
  setArriving(true)
  for (const listener of pageListeners) listener(false)
  // Behind React's own microtask, which draws the page.
  queueMicrotask(() => {
    setArriving(false)
    // The page has asked by now.
    if (window.earlyQuery?.path) window.earlyQuery = undefined
  })
}

function carryOut(deed: Deed) {
  switch (deed.do) {
    case 'pushState':
    case 'replaceState':
      return writeEntry(deed.do, deed.entry)
    case 'go back':
      return window.history.go(-1)
    case 'go forward':
      return window.history.go(1)
    case 'leave':
      noteScroll(deed.page)
      return noteFollowedLink(deed.page.key)
    case 'fetch':
      return fetchPage(deed.page, deed.turn)
    case 'give up':
      return void prepare(place.shown, true)
    case 'draw':
      return draw(deed.isFollowing)
    case 'close':
      return deed.cover.close()
  }
}

const events: Event[] = []

/** Tells what has happened. Everything that follows from it is done when this returns. */
export function tell(event: Event) {
  events.push(event)
  if (events.length > 1) return
  const former = place
  try {
    for (const event of events) {
      const [next, ...deeds] = proceed(place, event)
      place = next
      deeds.forEach(carryOut)
    }
  } finally {
    events.length = 0
  }
  if (place !== former) follow(former)
}

function endStep(turn: number) {
  // A document that the step leads to may take any time on a slow line.
  if (isBeingLeft()) setTimeout(endStep, stepLimit, turn)
  else tell({ type: 'overdue', turn })
}

function follow(former: Place) {
  const { awaited, ahead, covers, entry, visit, shown } = place
  if (awaited && awaited.turn !== former.awaited?.turn) {
    const { turn } = awaited
    setTimeout(() => tell({ type: 'waits', oldPage: 'late', turn }), patience)
    if ('waiting' in awaited) setTimeout(endStep, stepLimit, turn)
  }
  if (ahead && ahead !== former.ahead)
    setTimeout(() => ahead === place.ahead && tell({ type: 'touched' }), longestTouch)
  // One that stays open has no entry on the next page. Those of the old one go with what React draws now.
  if (!awaited && covers.length > entry.covers)
    setTimeout(() => tell({ type: 'covered', covers: place.covers }))
  // A start may lead on to another page, whose query it is.
  if (visit !== former.visit && !isFirstFrame() && window.earlyQuery?.path !== shown.pathname)
    window.earlyQuery = undefined
  guardOldPage(awaited, choose)
  for (const listener of listeners) listener()
}

/** `press` may lead elsewhere, or open something on the old page, which then stays. */
function choose(press: () => boolean) {
  const { turn } = place
  const isAnswered = press()
  if (isAnswered && place.turn === turn) tell({ type: 'used' })
}

window.history.scrollRestoration = 'manual'
window.addEventListener('popstate', () => tell({ type: 'stepped', to: readEntry() }))
window.addEventListener('pagehide', () => keepScrollPositions(place.shown))
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted) return
  tell({ type: 'returned' })
  // Safari shows it from its top.
  window.scrollTo(0, scrollOf(place.shown))
})
window.addEventListener('pointercancel', () => tell({ type: 'touched' }))
watchUse(() => isFree(place) && tell({ type: 'used' }))

const isBefore = (to: Destination) => to === place.entry.before && to !== addressOf(place.entry.page)

/** The one history of the run. Screens use it through `useRouteNavigation`. */
export const appHistory = {
  push: (to: Destination, state?: unknown) => tell({ type: 'link', to: toPage(to, state), how: 'push' }),
  replace: (to: Destination, state?: unknown) =>
    tell({ type: 'link', to: toPage(to, state), how: 'replace' }),
  /** As `replace`, for an address that follows a swipe within a page: the page is drawn anew between frames. */
  follow: (to: Destination) => tell({ type: 'link', to: toPage(to), how: 'follow' }),
  /** Where the browser never goes back, `otherwise` is opened. */
  back: (otherwise?: Destination) =>
    tell({ type: 'back', otherwise: otherwise ? toPage(otherwise) : undefined }),
  /** Ends a step: where it began on that very page, the step's own entry goes, or a step back would show it twice. */
  end(to: Destination, state?: unknown) {
    if (state === undefined && isBefore(to)) appHistory.back()
    else appHistory.replace(to, state)
  },
  /** Whether a step back leads to this very page. */
  isBefore,
  /** For what isn't begun by a press: the shown page is used. False on one that is being left and takes no input. */
  takeInput() {
    if (isFree(place)) tell({ type: 'used' })
    return !isLeft(place)
  },
  /** The location whose page is on the screen. */
  getLocation: () => place.shown,
  getVisit: () => place.visit,
  getScrollPosition: () => scrollOf(place.shown),
  /** Calls back when another location is shown, before its page is drawn. */
  subscribe: (listener: (isFollowing: boolean) => void) => subscribeTo(pageListeners, listener),
  /** Fetches the code of a page that is about to be opened. */
  expect: (path: string) => void prepare(toLocation(path), false),
  /**
   * The same, before a step that can't be undone: whether the code is there. It never rejects, and false says that it
   * was asked for in vain, or takes too long.
   */
  fetchAhead: (path: string) =>
    inTime(longestWait, Promise.resolve(prepare(toLocation(path), false))).then(
      (answer) => answer !== false,
      () => false,
    ),
  /** A finger is on a tab. */
  touch(path: string) {
    tell({ type: 'touched', path })
    makeReady?.(path)
  },
  /** Lets the router draw a page out of sight, which a tap then only shows. */
  drawAhead: (path: string) => tell({ type: 'drawn', page: { ...toLocation(path), isDrawnAhead: true } }),
  /** Lets the router fetch a page's code before the screen changes to it. Until then each page is shown at once. */
  prepareWith: (next: typeof prepare) => {
    prepare = next
  },
  /** Lets the router make a page ready while its tab is touched. */
  makeReadyWith: (next: typeof makeReady) => {
    makeReady = next
  },
}
