import { itemsOf } from '#/shell/data/connection'
import { idsOf, ifAnswered, newSince } from '#/shell/data/known'
import type { Ask } from '#/shell/data/sendCharge'
import { NewestOrdersDocument } from './newestOrders.generated'

const pageInput = { limit: 20 }

const askNewest = async (ask: Ask) =>
  itemsOf((await ask(NewestOrdersDocument, { pageInput })).userCartTransactionOrders)

/** For `prepare` of a purchase: the orders that `findNewOrder` passes over. */
export const knownOrders = (ask: Ask) => ifAnswered(askNewest(ask).then(idsOf))

/** For `findOrder`: the order of this total that has been made since. */
export async function findNewOrder(
  ask: Ask,
  known: readonly string[] | null,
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
  const equal = (await askNewest(ask)).filter(
    ({ totalAmount, items }) => totalAmount === total && (!bought || items?.some(isOf)),
  )
  return newSince(known, equal)[0]
}
