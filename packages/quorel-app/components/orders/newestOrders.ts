import type { Sent } from '#/shell/data/claims'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { NewestOrdersDocument } from './newestOrders.generated'

/** For `recover` of a purchase: its order of this total. */
export async function findOrder(
  ask: Ask,
  { ownOf }: Sent,
  total: number | null | undefined,
  bought?: { itemId: string; skuId?: string | null; count: number },
) {
  const isOf = (line: {
    itemId: string | null
    count: number | null
    skus: { skuId: string | null }[] | null
  }) =>
    line.itemId === bought?.itemId &&
    line.count === bought.count &&
    (!bought.skuId || line.skus?.some(({ skuId }) => skuId === bought.skuId))
  const { userCartTransactionOrders } = await ask(NewestOrdersDocument, { pageInput: { limit: 20 } })
  return ownOf(
    itemsOf(userCartTransactionOrders).filter(
      ({ totalAmount, items }) => totalAmount === total && (!bought || items?.some(isOf)),
    ),
  )
}
