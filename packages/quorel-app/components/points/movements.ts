import type { Sent } from '#/shell/data/claims'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { PointMovementsDocument } from './movements.generated'

/** The movements by which the balance has changed just so, the newest first. */
export async function askMovements(ask: Ask, points: number) {
  const { prepaidPointTransactions } = await ask(PointMovementsDocument, { pageInput: { limit: 30 } })
  return itemsOf(prepaidPointTransactions).filter((entry) => entry.transactionPrepaidPoint === points)
}

/** For `recover`: the points that have gone with a charge. The history doesn't say for what. */
export const findSpent = async (ask: Ask, { ownOf, cost }: Sent) =>
  ownOf(await askMovements(ask, -(cost?.amount ?? 0)), 'cost')
