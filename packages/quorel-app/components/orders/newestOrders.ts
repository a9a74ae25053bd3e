import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { NewestOrdersDocument } from './newestOrders.generated'

const pageInput = { limit: 20 }

const askNewest = async (ask: Ask) =>
  itemsOf((await ask(NewestOrdersDocument, { pageInput })).userCartTransactionOrders)

/** For `prepare` of a purchase: the orders that `findNewOrder` passes over. */
export const knownOrders = async (ask: Ask) => (await askNewest(ask)).map(({ id }) => id)

/** For `findOrder`: the order of this total that has been made since. */
export async function findNewOrder(
  ask: Ask,
  known: readonly string[],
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
  return (await askNewest(ask)).find(
    ({ id, totalAmount, items }) =>
      !known.includes(id) && totalAmount === total && (!bought || items?.some(isOf)),
  )
}
