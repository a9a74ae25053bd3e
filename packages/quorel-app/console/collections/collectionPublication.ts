import { CollectionStatus } from '#/api/enumerations/collections'

export interface CollectionPeriod {
  status?: CollectionStatus | null
  formattedStartedAt?: string | null
  formattedEndedAt?: string | null
}

/** Times are compared as their texts, so to the minute. */
export function collectionPublication(
  { status, formattedStartedAt, formattedEndedAt }: CollectionPeriod,
  now: string,
) {
  const hasPassed = (time?: string | null) => !!time && time < now
  if (status !== CollectionStatus.Published || hasPassed(formattedEndedAt)) return 'closed'
  return hasPassed(formattedStartedAt) ? 'publishing' : 'planned'
}
