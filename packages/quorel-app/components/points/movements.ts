import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { PointMovementsDocument } from './movements.generated'

const pageInput = { limit: 30 }

const askNewest = async (ask: Ask) =>
  itemsOf((await ask(PointMovementsDocument, { pageInput })).prepaidPointTransactions)

/** For `prepare`: the movements of points that `findMovements` passes over. */
export const knownMovements = async (ask: Ask) => (await askNewest(ask)).map(({ id }) => id)

/** The movements since then by which the balance has changed just so. */
export const findMovements = async (ask: Ask, known: readonly string[], points: number) =>
  (await askNewest(ask)).filter(
    ({ id, transactionPrepaidPoint }) => !known.includes(id) && transactionPrepaidPoint === points,
  )
