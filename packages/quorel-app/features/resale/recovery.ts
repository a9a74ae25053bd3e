type Maybe<Value> = Value | null | undefined

interface Made {
  id: string
  itemId?: Maybe<string>
  skuId?: Maybe<string>
  itemCount?: Maybe<number>
}

/** The listing or entry that a request without an answer has made: like the request, and not there before it. */
export const findMade = <Found extends Made>(
  sent: Omit<Made, 'id'>,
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
