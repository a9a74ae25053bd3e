/**
 * Where we are, as one value, and the one function that changes it. It touches nothing: beside the next value it gives
 * what is to be done in the browser, which `history.ts` does.
 */

export interface AppLocation {
  pathname: string
  search: string
  hash?: string
  state: unknown
  /** Absent on the entry with which the run began. */
  key?: string
  /** Its page was drawn for a tap that might follow, before that came. */
  isDrawnAhead?: true
}

/** An entry of the browser's history. */
export interface Entry {
  page: AppLocation
  /**
   * Shared by all entries of one page: its own, those of the whole pages that lay over it, and of what has replaced it.
   * Between them a step back closes the uppermost of those pages, or is passed, and leads on.
   */
  id?: string
  /** The address of the entry before it, if a step within the application has led here. */
  before?: string
  /** The tab began with it. */
  isFirst?: true
  /** So many entries below it are there for whole pages over its own. */
  covers: number
  /** Counted from where the document was opened. */
  index: number
}

/** A whole page over the shown one. */
export interface Cover {
  close: () => void
}

/**
 * It takes input for a moment more, then none, and then shows that the next one is late. It is free where that can't be
 * had for now: whoever does anything there stays.
 */
type OldPage = 'open' | 'closed' | 'late' | 'free'

/** The page of the present entry, and what leads there: a step of the browser, or a link. */
interface AwaitedPage {
  by: 'step' | Link['how']
}

/** The browser takes a step a moment later, on a busy phone much later, and rarely not at all. */
interface AwaitedStep {
  /** Opened when it never does. */
  otherwise?: AppLocation
  /** What has to wait for it. */
  waiting: Event[]
}

export type Awaited = {
  turn: number
  oldPage: OldPage
  /** The entry of the old page. */
  left: Entry
} & (AwaitedPage | AwaitedStep)

export interface Place {
  shown: AppLocation
  /** Another number with every page that is opened, also when it is opened again; a new tab or query keeps it. */
  visit: number
  /** Where the browser's history stands. The address changes at once, the screen when the next page can be drawn. */
  entry: Entry
  /** The topmost last. */
  covers: readonly Cover[]
  /** The index of an entry that was added from the shown page, whose own is below: the next page may take it. */
  added?: number
  /** Without it, all is at rest, and the shown page can be used. */
  awaited?: Awaited
  /** Counts what was awaited. */
  turn: number
  /** A finger is on the tab that leads there. */
  touched?: string
  /** That tab's page, drawn out of sight. */
  ahead?: AppLocation
}

type Link = { type: 'link'; to: AppLocation; how: 'push' | 'replace' | 'follow' }

export type Event =
  | Link
  | { type: 'back'; otherwise?: AppLocation }
  /** The browser has taken a step. */
  | { type: 'stepped'; to: Entry }
  /** The awaited page can be drawn. */
  | { type: 'ready'; turn: number }
  /** It can't yet: what becomes of the old one meanwhile. */
  | { type: 'waits'; oldPage: OldPage; turn: number }
  /** The browser doesn't seem to take its step. */
  | { type: 'overdue'; turn: number }
  /** The shown page was used, though another one is awaited. */
  | { type: 'used' }
  /** The browser shows this document again as it was left. */
  | { type: 'returned' }
  | { type: 'covered'; covers: readonly Cover[] }
  | { type: 'touched'; path?: string }
  /** That tab's page can be drawn ahead of the tap. */
  | { type: 'drawn'; page: AppLocation }

export type Deed =
  | { do: 'pushState' | 'replaceState'; entry: Entry }
  | { do: 'go back' | 'go forward' }
  /** Remembers for a page how far the shown one is scrolled, and where the keyboard is. */
  | { do: 'leave'; page: AppLocation }
  | { do: 'fetch'; page: AppLocation; turn: number }
  /** The page that was on its way isn't wanted any more. */
  | { do: 'give up' }
  | { do: 'draw'; isFollowing?: boolean }
  | { do: 'close'; cover: Cover }

type Change = [next: Place, ...deeds: Deed[]]

export const addressOf = ({ pathname, search }: AppLocation) => pathname + search

const awaitedPage = ({ awaited }: Place) => (awaited && 'by' in awaited ? awaited : undefined)
const awaitedStep = ({ awaited }: Place) => (awaited && 'waiting' in awaited ? awaited : undefined)

/** The next page can't be had for now, and the old one can be used on: whoever does so stays there. */
export const isFree = ({ awaited }: Place) => awaited?.oldPage === 'free'

/** The address has changed, or is about to, and the old page is still on the screen. */
export const isLeft = (place: Place) => !!place.awaited && !isFree(place)

/** Once, as its link is followed; a free one is moved and used until it goes. */
const leaveShown = (place: Place): Deed[] => (isLeft(place) ? [] : [{ do: 'leave', page: place.shown }])

function awaitPage(place: Place, by: AwaitedPage['by'], entry: Entry, ...deeds: Deed[]): Change {
  const turn = place.turn + 1
  const { left } = place.awaited ?? { left: place.entry }
  const next: Place = { ...place, entry, turn, awaited: { by, left, oldPage: 'open', turn } }
  return [next, ...leaveShown(place), ...deeds, { do: 'fetch', page: entry.page, turn }]
}

function awaitStep(place: Place, awaited: AwaitedStep, ...deeds: Deed[]): Change {
  const turn = place.turn + 1
  const { left } = place.awaited ?? { left: place.entry }
  const next: Place = { ...place, turn, awaited: { ...awaited, left, oldPage: 'closed', turn } }
  return [next, ...leaveShown(place), ...deeds, { do: 'go back' }]
}

/** The old page stays after all: in the present entry, or above it where a step back has led there. */
function stay(place: Place, { left }: Awaited): Change {
  const { entry } = place
  const rest: Place = { ...place, awaited: undefined }
  if (entry === left) return [rest]
  const isAbove = entry.index < left.index
  const home: Entry = isAbove
    ? { ...left, before: addressOf(entry.page), covers: 0, index: entry.index + 1 }
    : { ...left, covers: 0, index: entry.index }
  return [
    { ...rest, entry: home },
    { do: isAbove ? 'pushState' : 'replaceState', entry: home },
  ]
}

/** One event after the other. */
const proceedWith = (start: Change, events: Event[]) =>
  events.reduce<Change>(([place, ...deeds], event) => {
    const [next, ...more] = proceed(place, event)
    return [next, ...deeds, ...more]
  }, start)

type Rules = { [Type in Event['type']]: (place: Place, event: Event & { type: Type }) => Change }

const rules: Rules = {
  link(place, { to, how }) {
    const { shown, entry, awaited, ahead, added } = place
    const by = awaitedPage(place)?.by
    // What the page that is left wants to replace is no longer there.
    if (by === 'step' && how !== 'push') return [place]
    const leadsTo = (page?: AppLocation) =>
      !!page && to.state === undefined && addressOf(to) === addressOf(page)
    const page = how === 'push' && leadsTo(ahead) ? ahead! : to
    const isUnseen = by === 'push'
    // As with any link: a second tap on a tab leaves no second entry of its page.
    const isNew = how === 'push' && !leadsTo(entry.page)
    if (isNew && isUnseen && leadsTo(shown)) return rules.used(place, { type: 'used' })
    if (isNew && !isUnseen) {
      const isTaken = entry.index === added
      const index = isTaken ? added : entry.index + 1
      const next: Entry = { page, id: page.key, before: addressOf(entry.page), covers: 0, index }
      const write = isTaken ? 'replaceState' : 'pushState'
      return awaitPage({ ...place, added: awaited ? added : index }, how, next, { do: write, entry: next })
    }
    const next = { ...entry, page }
    const deeds: Deed[] = [{ do: 'replaceState', entry: next }]
    // It opens as far down as the present one is.
    if (how !== 'push' && page.pathname === entry.page.pathname) deeds.push({ do: 'leave', page })
    return awaitPage(place, isUnseen ? by : how, next, ...deeds)
  },

  back: (place, { otherwise }) => awaitStep(place, { otherwise, waiting: [] }),

  stepped(place, { to }) {
    const { shown, entry, awaited, covers } = place
    const { left } = awaited ?? { left: entry }
    const { waiting, otherwise } = awaitedStep(place) ?? { waiting: [] }
    const isWithin = to.id === entry.id
    const isOther = !isWithin && to.id !== left.id
    // Another page may have come into the entry since, or into the one before it.
    const page = isWithin ? entry.page : isOther ? to.page : shown
    const isNext = to.index === entry.index + 1
    const before = isWithin ? entry.before : isNext ? addressOf(entry.page) : to.before
    const own: Entry = { ...to, page, before }
    const write: Deed = { do: 'replaceState', entry: own }
    if (isOther) return proceedWith(awaitPage({ ...place, added: undefined }, 'step', own, write), waiting)
    const moved: Place = { ...place, entry: own, added: undefined }
    // Back before the next page came: the old one goes on as it is.
    if (!isWithin) return proceedWith([{ ...moved, awaited: undefined }, write, { do: 'give up' }], waiting)
    // Forward there is what was closed, and then perhaps another page.
    if (to.index > entry.index && !awaited) return [moved, write, { do: 'go forward' }]
    if (to.index >= entry.index) return [moved, write]
    // The uppermost closes in any case: the step may have left the entry of one that was closed before.
    const closing = awaited ? [] : covers.slice(Math.min(to.covers, covers.length - 1)).toReversed()
    if (closing.length) return [moved, write, ...closing.map((cover): Deed => ({ do: 'close', cover }))]
    return to.isFirst ? [moved, write] : awaitStep(moved, { otherwise, waiting }, write)
  },

  waits(place, { oldPage }) {
    const awaited = place.awaited!
    const isDue = oldPage === 'late' ? awaited.oldPage === 'closed' : 'by' in awaited
    return [isDue ? { ...place, awaited: { ...awaited, oldPage } } : place]
  },

  ready(place) {
    const { shown, visit, entry } = place
    const awaited = awaitedPage(place)
    if (!awaited) return [place]
    const { page } = entry
    const next: Place = {
      ...place,
      shown: page,
      visit: page.pathname === shown.pathname ? visit : visit + 1,
      awaited: undefined,
      added: undefined,
      touched: undefined,
      ahead: undefined,
    }
    return [next, ...leaveShown(place), { do: 'draw', isFollowing: awaited.by === 'follow' }]
  },

  overdue(place) {
    const awaited = awaitedStep(place)
    if (!awaited) return [place]
    const { otherwise, waiting } = awaited
    return proceedWith(
      stay(place, awaited),
      otherwise ? [{ type: 'link', to: otherwise, how: 'replace' }, ...waiting] : waiting,
    )
  },

  used(place) {
    const awaited = awaitedPage(place)
    return awaited && (awaited.by === 'push' || isFree(place))
      ? [...stay(place, awaited), { do: 'give up' }]
      : [place]
  },

  returned(place) {
    const awaited = awaitedStep(place)
    return awaited ? stay(place, awaited) : [place]
  },

  covered(place, { covers }) {
    const { entry, awaited } = place
    if (awaited || covers.length <= entry.covers) return [{ ...place, covers }]
    const entries = covers.slice(entry.covers).map((_, number) => ({
      ...entry,
      covers: entry.covers + number + 1,
      index: entry.index + number + 1,
    }))
    const last = entries.at(-1)!
    return [
      { ...place, covers, entry: last, added: last.index },
      ...entries.map((entry): Deed => ({ do: 'pushState', entry })),
    ]
  },

  touched(place, { path }) {
    if (!path && !place.touched) return [place]
    // Without a path the finger moves the page instead.
    return [{ ...place, touched: path, ahead: path ? place.ahead : undefined }]
  },

  drawn(place, { page }) {
    // The finger may have gone on to another tab.
    const isWanted = place.touched === page.pathname && place.ahead?.pathname !== page.pathname
    return [isWanted ? { ...place, ahead: page } : place]
  },
}

export function proceed(place: Place, event: Event): Change {
  // It tells of what nobody awaits any more.
  if ('turn' in event && event.turn !== place.awaited?.turn) return [place]
  const isWay = event.type === 'back' || event.type === 'link'
  // What the old page does by itself counts from there.
  if (isFree(place) && isWay && !('how' in event && event.how === 'push'))
    return proceedWith(rules.used(place, { type: 'used' }), [event])
  const awaited = awaitedStep(place)
  if (awaited && isWay) {
    // A second press would lead further.
    if (event.type === 'back') return [place]
    return [{ ...place, awaited: { ...awaited, waiting: [...awaited.waiting, event] } }]
  }
  return (rules[event.type] as (place: Place, event: Event) => Change)(place, event)
}
