import { startTransition } from 'react'
import { inTime } from '#/shell/device/inTime'
import { getAhead, isTouched, noteTouch, setAhead } from './ahead'
import {
  countCovers,
  inTurn,
  noteEntry,
  passCovers,
  settleCovers,
  stepLimit,
  stepWithin,
  uncovered,
} from './covers'
import { isFirstFrame } from './firstFrame'
import { noteFollowedLink } from './followedLinks'
import { isFree, isLeaving, setArriving, setLate, setLeaving } from './leaving'
import { offerOtherWays, withdrawOtherWays } from './otherWays'
import { keepScrollPositions, readScrollPositions } from './scrollPositions'
import { toAppPath } from './toAppPath'

export type AppLocation = {
  pathname: string
  search: string
  state: unknown
  /** Absent on the entry with which the run began. */
  key?: string
  /** Its page is drawn for a tap that may follow; the screen still shows the one before. */
  isAhead?: boolean
}

export type Destination = string | { pathname: string; search?: string }

/** Where an address leads that isn't a path of the application. Every tenant has this page. */
const homePath = '/home'

/** After this the old page shows that the next one is still on its way. */
const patience = 500

/** So long a tap waits for an answer that is on its way: its page would else be drawn twice, once empty. */
const shortWait = 100

/** Nobody waits longer for code before a step that can go without it. */
const longestWait = 8000

const readLocation = (): AppLocation => {
  const { pathname, search } = window.location
  return { pathname, search, state: window.history.state?.state, key: window.history.state?.key }
}

const toLocation = (path: string): AppLocation => ({
  pathname: path.replace(/[?#].*/, ''),
  search: '',
  state: undefined,
})

const newKey = () => Math.random().toString(36).slice(2, 10)

let shown = readLocation()
/** The key of a new entry whose page isn't on the screen yet. */
let unseen: string | undefined
let visit = 0
let turn = 0
/** A step back that was asked for, and that the browser hasn't taken yet. */
let awaitedStep: object | undefined
let prepare: (location: AppLocation, isOpening: boolean) => Promise<unknown> | undefined = () => undefined
let makeReady: ((path: string) => void) | undefined
const listeners = new Set<(isFollowing: boolean) => void>()
const scrollPositions = readScrollPositions()

const isShown = ({ key, pathname, search }: AppLocation) =>
  key === shown.key && pathname + search === shown.pathname + shown.search

const isUnseen = () => !!unseen && window.history.state?.key === unseen

// The address changes at once, the screen as soon as the next page is ready to be drawn.
function show({ isFollowing = false, isStep = false } = {}) {
  const present = readLocation()
  const ahead = getAhead()
  const location = ahead && ahead.key === present.key ? ahead : present
  const current = ++turn
  awaitedStep = undefined
  const publish = () => {
    if (current !== turn || shown === location) return
    unseen = undefined
    // Back before the next page came: the old one goes on as it is.
    if (isShown(location)) {
      setLeaving(false)
      return settleCovers()
    }
    if (location.pathname !== shown.pathname) {
      visit++
      // A start may lead on to another page, whose query it is.
      if (!isFirstFrame() && window.earlyQuery?.path !== location.pathname) window.earlyQuery = undefined
    }
    shown = location
    setAhead()
    setLeaving(false)
    settleCovers()
    if (isFollowing) {
      // They are drawn together all the same; React warns of a single transition that reaches so many.
      for (const listener of listeners) startTransition(() => listener(true))
      return
    }
    setArriving(true)
    for (const listener of listeners) listener(false)
    // Behind React's own microtask, which draws the page.
    queueMicrotask(() => {
      setArriving(false)
      // The page has asked by now.
      if (window.earlyQuery?.path) window.earlyQuery = undefined
    })
  }
  const ready = prepare(location, true)
  const early = window.earlyQuery
  if (!ready && early?.path === location.pathname && !early.isStored) {
    setLeaving(true, { inert: false })
    return void inTime(shortWait, early.answer).then(publish, publish)
  }
  if (!ready) return publish()
  setLeaving(true)
  offerOtherWays(chooseAnew, isStep)
  setTimeout(() => current === turn && setLate(), patience)
  void ready.then(publish)
}

/** `press` may lead elsewhere, or open something on the old page, which then stays. */
function chooseAnew(press: () => boolean) {
  const current = turn
  const isAnswered = press()
  if (isAnswered && current === turn && isUnseen()) back()
}

/** The awaited page isn't wanted any more: the old one goes on as if nobody had left it. */
function stay() {
  turn++
  const isSecondEntry = isUnseen()
  const { key, state, pathname, search } = shown
  const { before } = window.history.state ?? {}
  window.history.replaceState({ key, state, before }, '', pathname + search)
  noteEntry()
  setLeaving(false)
  prepare(shown, true)
  if (isSecondEntry) inTurn(() => stepWithin(1, settleCovers))
  else settleCovers()
}

// Links lead on by themselves, and messages lie over any page.
const controls =
  'button, input, textarea, select, label, summary, [tabindex="0"], [role^=menuitem], [role=option]'
const others = 'a[href], [role=alert]'

function noteUse({ type, target }: Event) {
  const isPress = target instanceof Element && !target.closest(others) && target.closest(controls)
  if (isFree() && (isPress || type === 'input')) stay()
}
// Before the page itself hears of it.
for (const type of ['input', 'click'])
  window.addEventListener(type, noteUse, { capture: true, passive: true })

function write(method: 'pushState' | 'replaceState', to: Destination, state: unknown, isFollowing?: boolean) {
  const text = typeof to === 'string' ? to : to.pathname + (to.search ?? '').replace(/^\??(?=.)/, '?')
  const path = toAppPath(text) ?? homePath
  const ahead = getAhead()
  const isDrawn = method === 'pushState' && path === ahead?.pathname && state === undefined
  const key = (isDrawn && ahead.key) || newKey()
  const change = () => {
    const { pathname, search } = window.location
    // As with any link: a second tap on a tab leaves no second entry of its page.
    const isThere = state === undefined && path === pathname + search
    const isInPlace = isUnseen()
    if (isInPlace && !isThere && state === undefined && path === shown.pathname + shown.search) return back()
    // Nobody goes back to a page that they never saw.
    const isNewEntry = method === 'pushState' && !isThere && !isInPlace
    const before = isNewEntry ? pathname + search : window.history.state?.before
    noteFollowedLink(shown.key)
    scrollPositions.set(shown.key ?? '', window.scrollY)
    // The entry of a cover goes to the next page.
    window.history[isNewEntry && !countCovers() ? 'pushState' : 'replaceState'](
      { key, state, before },
      '',
      path,
    )
    unseen = isNewEntry || isInPlace ? key : undefined
    noteEntry()
    if (method === 'replaceState' && window.location.pathname === pathname) {
      scrollPositions.set(key, window.scrollY)
    }
    show({ isFollowing })
  }
  if (method === 'pushState') return inTurn(change)
  // Until the browser has stepped below the covers, nothing more is done on the old page.
  if (countCovers() && toLocation(path).pathname !== shown.pathname) setLeaving(true)
  uncovered(change)
}

function endStep() {
  awaitedStep = undefined
  setLeaving(false)
}

/** The old page takes nothing more until the browser has gone back. Where it never does, `otherwise` is opened. */
function back(otherwise?: Destination) {
  const step = {}
  // A page that was on its way isn't wanted any more.
  turn++
  unseen = undefined
  setLeaving(true)
  // A second press would lead further.
  withdrawOtherWays()
  awaitedStep = step
  setTimeout(() => step === awaitedStep && setLate(), patience)
  setTimeout(() => {
    if (step !== awaitedStep) return
    endStep()
    if (otherwise) write('replaceState', otherwise, undefined)
  }, stepLimit)
  inTurn(() => {
    const covers = countCovers()
    if (covers) window.history.go(-1 - covers)
    else window.history.back()
  })
}

/** Whether a step back leads to this very page. */
const isBefore = (to: Destination) =>
  to === window.history.state?.before && to !== window.location.pathname + window.location.search

window.history.scrollRestoration = 'manual'
// Asked as the document goes, the window would lay it out once more, and the next one waits for that.
let lastPlace = 0
const notePlace = () => {
  lastPlace = window.scrollY
}
window.addEventListener('scroll', notePlace, { passive: true })
window.addEventListener('pagehide', () => {
  scrollPositions.set(shown.key ?? '', lastPlace)
  keepScrollPositions(scrollPositions)
})
// The step led to another document, and this one is shown again as it was.
window.addEventListener('pageshow', ({ persisted }) => persisted && awaitedStep && endStep())
window.addEventListener('popstate', () => {
  if (passCovers(isShown(readLocation()) && !isLeaving(), back)) return
  scrollPositions.set(shown.key ?? '', window.scrollY)
  show({ isStep: true })
})

/** The one history of the run. Screens use it through `useRouteNavigation`. */
export const appHistory = {
  push: (to: Destination, state?: unknown) => write('pushState', to, state),
  replace: (to: Destination, state?: unknown) => write('replaceState', to, state),
  /** As `replace`, for an address that follows a swipe within a page: the page is drawn anew between frames. */
  follow: (to: Destination) => write('replaceState', to, undefined, true),
  back,
  /** Ends a step: where it began on that very page, the step's own entry goes, or a step back would show it twice. */
  end: (to: Destination, state?: unknown) =>
    inTurn(() => {
      if (state === undefined && isBefore(to)) back()
      else write('replaceState', to, state)
    }),
  isBefore,
  /** For what isn't begun by a press: false on a page that is being left and takes no input. */
  takeInput() {
    if (isFree()) stay()
    return !isLeaving()
  },
  /** The location whose page is on the screen. */
  getLocation: () => shown,
  /** Another number with every page that is opened, also when it is opened again; a new tab or query keeps it. */
  getVisit: () => visit,
  getScrollPosition: () => scrollPositions.get(shown.key ?? '') ?? 0,
  subscribe: (listener: (isFollowing: boolean) => void) => {
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },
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
    noteTouch(path)
    makeReady?.(path)
  },
  /** Lets the router draw a page out of sight, which a tap then only shows. */
  drawAhead(path: string) {
    if (isTouched(path) && getAhead()?.pathname !== path)
      setAhead({ ...toLocation(path), key: newKey(), isAhead: true })
  },
  /** Lets the router fetch a page's code before the screen changes to it. */
  prepareWith: (next: typeof prepare) => {
    prepare = next
  },
  /** Lets the router make a page ready while its tab is touched. */
  makeReadyWith: (next: typeof makeReady) => {
    makeReady = next
  },
}
