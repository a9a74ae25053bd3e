import type { Store } from '../store.ts'
import type { Row } from '../types.ts'

export type Entry = Row<'Transaction'>
export type Source = NonNullable<Entry['source']>

/** An artist's movements of money, the oldest first. */
export const ledgerOf = (artistId: string | null | undefined, store: Store) =>
  store.by('Transaction', 'artistId', artistId)

/** Adds a movement with the running balance. What is in payout stays, unless the movement says otherwise. */
export function record(movement: Omit<Entry, 'id' | 'balance'> & { amount: number }, store: Store) {
  const last = ledgerOf(movement.artistId, store).at(-1)
  return store.insert('Transaction', {
    createdAt: Date.now(),
    balanceInPayout: last?.balanceInPayout ?? 0,
    ...movement,
    balance: (last?.balance ?? 0) + movement.amount,
  })
}

export interface Sale {
  artistId?: string | null
  source: Source
  /** What was paid; a point counts as a yen. */
  sales?: number | null
  /** The platform's share: a tenth unless given. */
  fee?: number | null
  createdAt?: number
}

export function deposit({ sales, fee, ...sale }: Sale, store: Store) {
  if (sales)
    record({ ...sale, type: 'deposit', sales, amount: sales - (fee ?? Math.round(sales / 10)) }, store)
}

export const saleOf = (order: Row<'UserCartTransactionOrder'>): Sale => ({
  artistId: order.artistId,
  source: 'store',
  sales: (order.totalAmountWithoutFee ?? 0) + (order.checkoutFees?.shipping?.fee ?? 0),
  fee: order.storeFee,
})
