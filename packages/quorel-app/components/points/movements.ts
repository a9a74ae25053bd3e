import { itemsOf } from '#/shell/data/connection'
import { idsOf, newSince } from '#/shell/data/known'
import type { Ask } from '#/shell/data/sendCharge'
import { PointMovementsDocument } from './movements.generated'

const pageInput = { limit: 30 }

const askNewest = async (ask: Ask) =>
  itemsOf((await ask(PointMovementsDocument, { pageInput })).prepaidPointTransactions)

/** For `prepare`: the movements of points that `findMovements` passes over. */
export const knownMovements = async (ask: Ask) => idsOf(await askNewest(ask))

/** The movements since then by which the balance has changed just so. */
export const findMovements = async (ask: Ask, known: readonly string[] | null, points: number) =>
  newSince(
    known,
    (await askNewest(ask)).filter((entry) => entry.transactionPrepaidPoint === points),
  )
