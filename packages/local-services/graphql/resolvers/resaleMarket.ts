import { endOfDay } from '../calendar.ts'
import type { Store } from '../store.ts'
import type { Context, Row } from '../types.ts'
import { chargeCard } from './cards.ts'
import { missing } from './shared.ts'

export type Listing = Row<'ResaleItem'>
export type Entry = Row<'ItemResaleRaffleUser'>

export const isOnOffer = ({ status }: Listing) => status === '10_open' || status === '20_matched'
export const isActive = ({ status }: Entry) => status === '20_applied' || status === '10_win'

const periodOf = (item?: Row<'Item'>) => item?.metadata?.ticket?.resalePeriod
const hasEnded = (item?: Row<'Item'>) => (periodOf(item)?.endedAt ?? Infinity) < Date.now()

export const isInResalePeriod = (item: Row<'Item'>) =>
  !!item.resaleEnabled && (periodOf(item)?.startedAt ?? 0) <= Date.now() && !hasEnded(item)

export const moveEntry = (entry: Entry, status: string) =>
  Object.assign(entry, { status, updatedAt: Date.now() })

const wonBy = (entry: Entry, store: Store) =>
  (entry.resaleItemIds ?? []).flatMap((id) => store.get('ResaleItem', id) ?? [])

/** All listings and entries as they stand by now: unpaid wins lapse with their day, the rest with the period. */
export function market(store: Store) {
  const [listings, entries] = [store.all('ResaleItem'), store.all('ItemResaleRaffleUser')]
  const isOver = ({ itemId }: Listing | Entry) => hasEnded(store.get('Item', itemId))
  for (const entry of entries) {
    const unpaid = entry.status === '10_win' ? wonBy(entry, store) : []
    if (unpaid.some(({ paymentExpiredAt }) => (paymentExpiredAt ?? Infinity) < Date.now())) {
      moveEntry(entry, '30_invalid')
      for (const listing of unpaid) Object.assign(listing, { status: '10_open', paymentExpiredAt: null })
    }
    if (entry.status === '20_applied' && isOver(entry)) moveEntry(entry, '50_lost')
  }
  for (const listing of listings)
    if (listing.status === '10_open' && isOver(listing)) listing.status = '30_no_match'
  return { listings, entries }
}

export const isOnResale = (serialId: string, store: Store) =>
  market(store).listings.some((listing) => isOnOffer(listing) && listing.serialIds?.includes(serialId))

/** Charges the winner, who is the context's viewer, and hands the tickets over. */
export function sellToWinner(entry: Entry, context: Context) {
  const { store } = context
  const purchaseFee = store.get('Item', entry.itemId)?.metadata?.ticket?.resaleFee?.purchaseFee
  chargeCard(context, (entry.totalItemPrice ?? 0) + (purchaseFee ?? 0))
  const { userId } = entry
  const ticket = { fullName: store.get('User', userId)?.fullName ?? null }
  for (const listing of wonBy(entry, store)) {
    listing.status = '40_sold'
    for (const id of listing.serialIds ?? []) {
      const serial = store.get('ItemSerial', id)!
      const metadata = { ...serial.metadata, ticket }
      Object.assign(serial, { userId, ownerId: userId, obtainedDate: Date.now(), metadata })
    }
  }
  return moveEntry(entry, '60_purchased')
}

/** Whole listings that make up exactly so many tickets, the earlier ones first. */
function fill(count: number, listings: Listing[]): Listing[] | undefined {
  if (count === 0) return []
  for (const [index, listing] of listings.entries()) {
    const lacking = count - (listing.itemCount ?? 0)
    const others = lacking >= 0 && fill(lacking, listings.slice(index + 1))
    if (others) return [listing, ...others]
  }
  return undefined
}

/** The day's draw of an item. Luck is the order of application; an entry that can't be filled waits on. */
export function drawRaffle(itemId: string, context: Context) {
  if (!context.store.get('Item', itemId)) throw missing('Item')
  const { listings, entries } = market(context.store)
  const paymentExpiredAt = endOfDay(Date.now())
  for (const entry of entries.filter((one) => one.itemId === itemId && one.status === '20_applied')) {
    const open = listings.filter(
      (one) =>
        one.status === '10_open' &&
        one.itemId === itemId &&
        one.skuId === entry.skuId &&
        one.userId !== entry.userId,
    )
    const won = fill(entry.itemCount ?? 0, open)
    if (!won) continue
    for (const listing of won) Object.assign(listing, { status: '20_matched', paymentExpiredAt })
    moveEntry(entry, '10_win').resaleItemIds = won.map(({ id }) => id)
    try {
      sellToWinner(entry, { ...context, viewer: { id: entry.userId ?? null, role: 'fan' } })
    } catch {
      // The card didn't pay: the win waits for a payment by hand.
    }
  }
}
