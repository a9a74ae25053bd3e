import { ResaleRaffleUserStatus as Entry, ResaleItemStatus as Listing } from '#/api/enumerations/resale'
import type { PillTone } from '#/components/chips/StatusPill'

type Status = string | null | undefined

interface ListingState {
  chip: PillTone
  /** `locked`: a draw is under way, so the cancellation is shown but not offered. */
  action: 'cancel' | 'locked' | 'viewTicket'
  hasProceeds?: true
  hasGuide?: true
  isPaidOut?: true
}

const listingStates: Record<Listing, ListingState> = {
  [Listing.Open]: { chip: 'primary', action: 'cancel', hasProceeds: true },
  [Listing.Matched]: { chip: 'dark', action: 'locked', hasProceeds: true },
  [Listing.NoMatched]: { chip: 'light', action: 'viewTicket' },
  [Listing.Sold]: { chip: 'secondary', action: 'viewTicket', hasProceeds: true, hasGuide: true },
  [Listing.Paid]: { chip: 'secondary', action: 'viewTicket', hasProceeds: true, isPaidOut: true },
  [Listing.Canceled]: { chip: 'light', action: 'viewTicket' },
}

export interface EntryState {
  chip?: PillTone
  /** `pay` also brings the warning and the deadline. */
  action?: 'cancel' | 'pay'
  hasPayment?: true
  /** The tickets are the buyer's: the entry is called a purchase, and leads to them. */
  isPurchase?: true
}

const entryStates: Record<Entry, EntryState> = {
  [Entry.Win]: { chip: 'error', action: 'pay', hasPayment: true },
  [Entry.Applied]: { chip: 'primary', action: 'cancel', hasPayment: true },
  [Entry.Invalid]: { chip: 'light' },
  [Entry.Canceled]: { chip: 'primary' },
  [Entry.Lost]: { chip: 'light' },
  [Entry.Purchased]: { hasPayment: true, isPurchase: true },
}

export const listingStateOf = (status: Status): ListingState =>
  listingStates[status as Listing] ?? { chip: 'primary', action: 'viewTicket' }

export const entryStateOf = (status: Status): EntryState =>
  entryStates[status as Entry] ?? { chip: 'primary' }

/** For a status of either kind. */
export const chipOf = (status: Status) => (listingStates[status as Listing] ?? entryStateOf(status)).chip

/** A listing has `listedAt` in its place. */
export const isResaleRaffleEntry = <Node extends object>(
  node: Node,
): node is Extract<Node, { createdAt: unknown }> => 'createdAt' in node
