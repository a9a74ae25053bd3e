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
  /** The address of the entry before it, if a step within the application has led here. */
  before?: string
  /** The tab began with it. */
  isFirst?: true
  /**
   * It belongs to so many whole pages that lie over its own: a step back closes the uppermost alone. The entry of one
   * that was closed otherwise is left over, for taking it away could cut off a way to another site: the next page or
   * cover takes it, and a step back passes it.
   */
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

interface AwaitedPage {
  page: AppLocation
  /** Its entry is a new one: nobody goes back to a page that they never saw. */
  isNew: boolean
  /** A step of the browser leads there. */
  isStep?: boolean
  /** A swipe within the page leads there: it is drawn between frames. */
  isFollowing?: boolean
  /** What its entry becomes when the old page stays after all. */
  home: Entry
}

/** The browser takes a step a moment later, on a busy phone much later, and rarely not at all. */
interface AwaitedStep {
  step: 'away' | 'within'
  /** Opened when it never does. */
  otherwise?: AppLocation
  /** As of a page: of the one that was awaited before. */
  home?: Entry
  /** What has to wait for it. */
  waiting: Event[]
}

export type Awaited = { turn: number; oldPage: OldPage } & (AwaitedPage | AwaitedStep)

export interface Place {
  shown: AppLocation
  /** Of its entry. */
  shownIndex: number
  /** Another number with every page that is opened, also when it is opened again; a new tab or query keeps it. */
  visit: number
  /** Where the browser's history stands. The address changes at once, the screen when the next page can be drawn. */
  entry: Entry
  /** The topmost last. */
  covers: readonly Cover[]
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
  | { do: 'go'; by: number }
  /** Remembers for a page how far the shown one is scrolled, and where the keyboard is. */
  | { do: 'leave'; page: AppLocation }
  | { do: 'fetch'; page: AppLocation; turn: number }
  /** The page that was on its way isn't wanted any more. */
  | { do: 'give up' }
  | { do: 'draw'; isFollowing?: boolean }
  | { do: 'close'; cover: Cover }

type Change = [next: Place, ...deeds: Deed[]]

export const addressOf = ({ pathname, search }: AppLocation) => pathname + search

const isSamePage = (one: AppLocation, other: AppLocation) =>
  one.key === other.key && addressOf(one) === addressOf(other)

const awaitedPage = ({ awaited }: Place) => (awaited && 'page' in awaited ? awaited : undefined)
const awaitedStep = ({ awaited }: Place) => (awaited && 'step' in awaited ? awaited : undefined)

/** The next page can't be had for now, and the old one can be used on: whoever does so stays there. */
export const isFree = ({ awaited }: Place) => awaited?.oldPage === 'free'

/** The address has changed, or is about to, and the old page is still on the screen. */
export function isLeft(place: Place) {
  const { oldPage = 'free' } = place.awaited ?? {}
  return oldPage !== 'free' && (oldPage !== 'open' || !!awaitedPage(place))
}

/** Once, as its link is followed; a free one is moved and used until it goes. */
const leaveShown = (place: Place): Deed[] =>
  place.awaited && !isFree(place) ? [] : [{ do: 'leave', page: place.shown }]

function awaitPage(place: Place, awaited: AwaitedPage, entry: Entry, ...deeds: Deed[]): Change {
  const turn = place.turn + 1
  // What is written over an entry takes its place and that of all above it.
  const isStanding = awaited.isStep || place.shownIndex < entry.index
  const shownIndex = isStanding ? place.shownIndex : Number.NaN
  const next: Place = { ...place, shownIndex, entry, turn, awaited: { oldPage: 'open', ...awaited, turn } }
  return [next, ...leaveShown(place), ...deeds, { do: 'fetch', page: awaited.page, turn }]
}

function awaitStep(place: Place, by: number, awaited: AwaitedStep & { oldPage: OldPage }): Change {
  const turn = place.turn + 1
  return [
    { ...place, turn, awaited: { ...awaited, turn } },
    { do: 'leave', page: place.shown },
    { do: 'go', by },
  ]
}

/** The old page stays after all, with an entry of its own. */
function stay(place: Place, { home, isStep }: Partial<AwaitedPage>): Change {
  const by = isStep && place.shownIndex - place.entry.index
  if (by) return awaitStep(place, by, { step: 'within', oldPage: 'open', waiting: [] })
  if (!home) return [{ ...place, awaited: undefined }]
  const next: Place = { ...place, entry: home, shownIndex: home.index - home.covers, awaited: undefined }
  return [next, { do: 'replaceState', entry: home }]
}

/** What an entry becomes when the shown page stays there. With its own right below, it is the one of a closed cover. */
const homeAt = ({ shown, shownIndex }: Place, entry: Entry): Entry => ({
  ...entry,
  page: shown,
  covers: shownIndex === entry.index - 1 ? 1 : 0,
})

/** One event after the other. */
const proceedWith = (start: Change, events: Event[]) =>
  events.reduce<Change>(([place, ...deeds], event) => {
    const [next, ...more] = proceed(place, event)
    return [next, ...deeds, ...more]
  }, start)

/** Opens a page in a new entry. */
function addEntry(place: Place, page: AppLocation): Change {
  const { entry, awaited } = place
  const takesCover = !awaited && entry.covers > 0
  const index = takesCover ? entry.index : entry.index + 1
  const next: Entry = { page, before: addressOf(entry.page), covers: 0, index }
  const home = awaited ? homeAt(place, next) : { ...entry, covers: entry.covers || 1, index }
  const write = takesCover ? 'replaceState' : 'pushState'
  return awaitPage(place, { page, isNew: true, home }, next, { do: write, entry: next })
}

/** Opens a page in the present entry. */
function changeEntry(place: Place, event: Link, page: AppLocation): Change {
  const { shown, entry } = place
  const { how } = event
  // The page's own stands below those of its covers.
  if (entry.covers) {
    const oldPage = page.pathname === shown.pathname ? 'open' : 'closed'
    return awaitStep(place, -entry.covers, { step: 'within', oldPage, waiting: [event] })
  }
  const next = { ...entry, page }
  const { isNew = false, home = entry } = awaitedPage(place) ?? {}
  const deeds: Deed[] = [{ do: 'replaceState', entry: next }]
  // It opens as far down as the present one is.
  if (how !== 'push' && page.pathname === entry.page.pathname) deeds.push({ do: 'leave', page })
  return awaitPage(place, { page, isNew, home, isFollowing: how === 'follow' }, next, ...deeds)
}

type Rules = { [Type in Event['type']]: (place: Place, event: Event & { type: Type }) => Change }

const rules: Rules = {
  link(place, event) {
    const { shown, entry, ahead } = place
    const isPush = event.how === 'push'
    const isPlain = event.to.state === undefined
    const leadsTo = (page?: AppLocation) => !!page && isPlain && addressOf(event.to) === addressOf(page)
    const to = isPush && leadsTo(ahead) ? ahead! : event.to
    const isUnseen = !!awaitedPage(place)?.isNew
    // As with any link: a second tap on a tab leaves no second entry of its page.
    if (!isPush || leadsTo(entry.page)) return changeEntry(place, event, to)
    if (!isUnseen) return addEntry(place, to)
    return leadsTo(shown) ? rules.used(place, { type: 'used' }) : changeEntry(place, event, to)
  },

  back(place, { otherwise }) {
    const { home } = awaitedPage(place) ?? {}
    const by = -1 - place.entry.covers
    return awaitStep(place, by, { step: 'away', oldPage: 'closed', otherwise, home, waiting: [] })
  },

  stepped(place, { to }) {
    const { shown, entry, awaited, covers } = place
    const { step, waiting = [] } = awaitedStep(place) ?? {}
    const moved: Place = { ...place, entry: to, awaited: undefined }
    if (step === 'within') return proceedWith([moved], waiting)
    if (!isSamePage(to.page, shown)) {
      const home = homeAt(place, to)
      // What the page that is left wanted to replace is no longer there.
      return proceedWith(
        awaitPage(place, { page: to.page, isNew: false, isStep: true, home }, to),
        waiting.filter((event) => event.type === 'link' && event.how === 'push'),
      )
    }
    // Back before the next page came: the old one goes on as it is.
    if (awaited) return proceedWith([moved, { do: 'give up' }], waiting)
    // Forward there is only what was closed.
    if (to.covers >= entry.covers) return [moved]
    // The uppermost closes in any case: the step may have left the entry of one that was closed before.
    const closing = covers.slice(Math.min(to.covers, covers.length - 1)).toReversed()
    if (closing.length) return [moved, ...closing.map((cover): Deed => ({ do: 'close', cover }))]
    return entry.isFirst ? [moved] : rules.back(moved, { type: 'back' })
  },

  waits(place, { oldPage }) {
    const awaited = place.awaited!
    const isDue = oldPage === 'late' ? awaited.oldPage === 'closed' : 'page' in awaited
    return [isDue ? { ...place, awaited: { ...awaited, oldPage } } : place]
  },

  ready(place) {
    const { shown, visit } = place
    const awaited = awaitedPage(place)
    if (!awaited) return [place]
    const { page, isFollowing } = awaited
    const next = {
      ...place,
      shown: page,
      shownIndex: place.entry.index - place.entry.covers,
      visit: page.pathname === shown.pathname ? visit : visit + 1,
      awaited: undefined,
      touched: undefined,
      ahead: undefined,
    }
    return [next, ...leaveShown(place), { do: 'draw', isFollowing }]
  },

  overdue(place) {
    const awaited = awaitedStep(place)
    if (!awaited) return [place]
    const { step, otherwise, waiting } = awaited
    const rest = stay(place, awaited)
    if (step === 'within') rest[0].entry = { ...place.entry, covers: 0 }
    return proceedWith(
      rest,
      otherwise ? [{ type: 'link', to: otherwise, how: 'replace' }, ...waiting] : waiting,
    )
  },

  used(place) {
    const awaited = awaitedPage(place)
    return awaited && (awaited.isNew || isFree(place))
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
    return [
      { ...place, covers, entry: entries.at(-1)! },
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
    if (event.type === 'back' && awaited.step === 'away') return [place]
    return [{ ...place, awaited: { ...awaited, waiting: [...awaited.waiting, event] } }]
  }
  return (rules[event.type] as (place: Place, event: Event) => Change)(place, event)
}
