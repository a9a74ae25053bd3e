import type { ConsolePreSaleEditFragment } from '#/api/fragments/pre-sales.generated'
import { toInstant } from '#/console/shared/moments'

type Stored = Pick<
  ConsolePreSaleEditFragment,
  'title' | 'description' | 'note' | 'isPublished' | 'startedAt' | 'endedAt' | 'paymentMethods' | 'itemIds'
>

/** Every update sends these again, beside what it changes. */
export const toStoredInput = (preSale: Stored) => ({
  title: preSale.title,
  description: preSale.description,
  note: preSale.note,
  isPublished: preSale.isPublished,
  startedAt: toInstant(preSale.startedAt),
  endedAt: toInstant(preSale.endedAt),
  paymentMethods: preSale.paymentMethods,
  itemIds: preSale.itemIds,
})
