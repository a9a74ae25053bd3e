import type { ResaleItemBoxFragment } from '#/api/fragments/resale.generated'
import type { ApplyResaleItemRaffleInput } from '#/schema/types.generated'

type Maybe<Value> = Value | null | undefined

type Made = Pick<ResaleItemBoxFragment, 'id' | 'itemId' | 'skuId' | 'itemCount'>

/** The listing or entry that a request without an answer has made: like the request, and not there before it. */
export const findMade = <Found extends Made>(
  sent: Pick<ApplyResaleItemRaffleInput, 'itemId' | 'skuId' | 'itemCount'>,
  before: readonly Maybe<Made>[],
  now: readonly Maybe<Found>[],
) =>
  now.find(
    (made) =>
      made &&
      made.itemId === sent.itemId &&
      made.itemCount === sent.itemCount &&
      (!sent.skuId || made.skuId === sent.skuId) &&
      !before.some((old) => old?.id === made.id),
  )
