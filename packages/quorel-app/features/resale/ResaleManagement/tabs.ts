import { ResaleRaffleUserStatus as Entry, ResaleItemStatus as Listing } from '#/api/enumerations/resale'

type Filter = { label: string; status?: string[] }

/** A tab opens with its first filter. Its `type` is its label and, but for the first, its place in the address. */
export const tabs = [
  {
    type: 'listed',
    filters: [
      { label: 'all', status: undefined },
      { label: 'exhibiting', status: [Listing.Open, Listing.Matched] },
      { label: 'failedToSell', status: [Listing.NoMatched] },
      { label: 'sold', status: [Listing.Sold, Listing.Paid] },
      { label: 'cancel', status: [Listing.Canceled] },
    ],
  },
  {
    type: 'raffle',
    filters: [
      { label: 'all', status: [Entry.Win, Entry.Applied, Entry.Lost, Entry.Invalid, Entry.Canceled] },
      { label: 'waitingPayment', status: [Entry.Win] },
      { label: 'waitingLottery', status: [Entry.Applied] },
      { label: 'lost', status: [Entry.Lost] },
      { label: 'invalid', status: [Entry.Invalid] },
      { label: 'cancel', status: [Entry.Canceled] },
    ],
  },
  { type: 'purchased', filters: [{ label: 'all', status: [Entry.Purchased] }] },
] as const satisfies readonly { type: string; filters: Filter[] }[]
