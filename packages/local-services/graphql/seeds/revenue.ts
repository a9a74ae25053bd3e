import { demoUids, otherArtistUids } from '../../accounts.ts'
import { deposit, ledgerOf, record, type Sale, saleOf } from '../resolvers/ledger.ts'
import type { Store } from '../store.ts'
import { artistSeeds } from './artists.ts'
import { at, inDays, range } from './make.ts'

type Step = { createdAt: number; run: () => unknown }

/** Sales that no seeded order stands for: daily in the last month, and every ten days in the year before. */
function pastSales(artistId: string) {
  const days = [...range(31).map((day) => day + 1), ...range(36).map((step) => 40 + step * 10)]
  return days.flatMap((daysAgo): Sale[] => {
    const sale = { artistId, createdAt: inDays(-daysAgo) }
    const wave = Math.round((Math.sin(daysAgo / 2.3) + 1) * 52) * 100
    return [
      { ...sale, source: 'store', sales: 6000 + wave },
      { ...sale, source: 'subscription', sales: at([2900, 3400, 4100, 2200, 5000], daysAgo) },
      { ...sale, source: 'tip', sales: daysAgo % 7 ? 0 : 3000 },
    ]
  })
}

/** Every month the whole balance is transferred; the last payout is still on its way. */
function transfers(artistId: string, type: string, store: Store): Step[] {
  return range(12).map((month) => {
    const createdAt = inDays(-3.5 - month * 30)
    return {
      createdAt,
      run() {
        const balance = ledgerOf(artistId, store).at(-1)?.balance ?? 0
        const balanceInPayout = month || type === 'bill' ? 0 : balance
        // The demo artist was paid by invoice until a month ago.
        const kind = month && artistId === demoUids.artist ? 'bill' : type
        record({ artistId, type: kind, amount: -balance, balanceInPayout, createdAt }, store)
      },
    }
  })
}

/** Comes last: it books the orders of all other seeds, in the order of their dates. */
export function seedRevenue(store: Store) {
  for (const { id } of store.all('Transaction')) store.remove('Transaction', id)
  const unpaid = store
    .filter('PendingPurchaseItem', ({ status }) => status !== 'completed')
    .map(({ cartTransactionOrderId }) => cartTransactionOrderId)
  const orders = store.filter('UserCartTransactionOrder', ({ id }) => !unpaid.includes(id))
  const sales = [
    ...orders.map((order) => ({ ...saleOf(order), createdAt: order.createdAt! })),
    ...artistSeeds.flatMap(({ id }) => pastSales(id)),
  ]
  const refunds = orders.flatMap(({ artistId, cancels }) =>
    (cancels ?? []).map(({ canceledAt, refundedAmount }) => ({
      artistId,
      type: 'withdraw',
      amount: -Math.round((refundedAmount ?? 0) * 0.9),
      createdAt: canceledAt!,
    })),
  )
  const steps: Step[] = [
    ...sales.map((sale) => ({ createdAt: sale.createdAt!, run: () => deposit(sale, store) })),
    ...refunds.map((refund) => ({ createdAt: refund.createdAt, run: () => record(refund, store) })),
    ...artistSeeds.flatMap(({ id }) =>
      transfers(id, store.get('Artist', id)?.paymentType === 'billing' ? 'bill' : 'payout', store),
    ),
  ]
  for (const { run } of steps.sort((one, other) => one.createdAt - other.createdAt)) run()

  store.get('Artist', demoUids.artist)!.createdAt = inDays(-1200)
  store.get('Artist', otherArtistUids.mizuki)!.bank = null
  store.get('Artist', otherArtistUids.neon_parade)!.business = null
  store.get('Artist', otherArtistUids.kuma_bakery)!.status = 'pending'
}
