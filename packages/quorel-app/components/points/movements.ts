import { PrepaidPointTransactionType } from '#/api/enumerations/store'
import type { Sent } from '#/shell/data/claims'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { PointMovementsDocument } from './movements.generated'

/** The movements by which the balance has changed just so, the newest first. */
export async function askMovements(ask: Ask, points: number) {
  const { prepaidPointTransactions } = await ask(PointMovementsDocument, { pageInput: { limit: 30 } })
  return itemsOf(prepaidPointTransactions).filter((entry) => entry.transactionPrepaidPoint === points)
}

/** For `recover`: the points that have gone with a draw. The history doesn't say of which gacha. */
export async function findDraw(ask: Ask, { ownOf, cost }: Pick<Sent, 'ownOf' | 'cost'>) {
  const spent = await askMovements(ask, -(cost?.amount ?? 0))
  return ownOf(
    spent.filter(({ type }) => type === PrepaidPointTransactionType.ConsumeGacha),
    'cost',
  )
}
