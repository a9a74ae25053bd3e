import type { ArtistThreadChannelOrderBy } from '#/schema/types.generated.ts'

/** In the order of the sort menu. */
export const threadChannelOrders: readonly ArtistThreadChannelOrderBy[] = [
  'created_at',
  'recommend',
  'like_count',
  'comment_count',
]

/** The one tab of a collection without labels. */
export const unlabelledCollectionLabels = [null]

export const eventCardClassName = 'eventCard'
