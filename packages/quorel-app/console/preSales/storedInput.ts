import type { ApolloClient } from '@apollo/client'
import type { ConsolePreSaleEditFragment } from '#/api/fragments/pre-sales.generated'
import { toInstant } from '#/console/shared/moments'
import { askerOf } from '#/shell/data/sendCharge'
import { ConsolePreSaleEditDocument } from './ConsolePreSaleEdit/ConsolePreSaleEdit.generated'

/** As it is now, since an update sends what it doesn't change too: that must not undo another window's work. */
export async function askPreSale(client: ApolloClient, id: string) {
  const { artistPreSale } = await askerOf(client, true)(ConsolePreSaleEditDocument, { id })
  if (!artistPreSale) throw new Error('The pre-sale is gone')
  return artistPreSale
}

/** Every update sends these again, beside what it changes. */
export const toStoredInput = (preSale: ConsolePreSaleEditFragment) => ({
  title: preSale.title,
  description: preSale.description,
  note: preSale.note,
  isPublished: preSale.isPublished,
  startedAt: toInstant(preSale.startedAt),
  endedAt: toInstant(preSale.endedAt),
  paymentMethods: preSale.paymentMethods,
  itemIds: preSale.itemIds,
})
