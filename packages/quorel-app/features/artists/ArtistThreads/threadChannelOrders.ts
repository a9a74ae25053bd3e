import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'

/** In the order of the sort menu. */
export const threadChannelOrders: readonly ArtistThreadChannelOrderBy[] = [
  ArtistThreadChannelOrderBy.CreatedAt,
  ArtistThreadChannelOrderBy.Recommend,
  ArtistThreadChannelOrderBy.LikeCount,
  ArtistThreadChannelOrderBy.CommentCount,
]
