import { CollectionStatus } from '#/api/enumerations/collections'
import type { CollectionsSelectBoxFragment } from '#/api/fragments/collections.generated'

export type CollectionPeriod = Pick<
  CollectionsSelectBoxFragment,
  'status' | 'formattedStartedAt' | 'formattedEndedAt'
>

/** Times are compared as their texts, so to the minute. */
export function collectionPublication(
  { status, formattedStartedAt, formattedEndedAt }: CollectionPeriod,
  now: string,
) {
  const hasPassed = (time?: string | null) => !!time && time < now
  if (status !== CollectionStatus.Published || hasPassed(formattedEndedAt)) return 'closed'
  return hasPassed(formattedStartedAt) ? 'publishing' : 'planned'
}
