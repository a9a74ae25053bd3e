import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type ArtistThreadCategory = Schema.ArtistThreadCategory
export const ArtistThreadCategory = {
  TradeCall: 'trade_call',
  Event: 'event',
  Request: 'request',
  Faq: 'faq',
} as const satisfies Members<ArtistThreadCategory>

export type ArtistThreadChannelFilter = Schema.ArtistThreadChannelFilter
export const ArtistThreadChannelFilter = {
  MyThread: 'my_thread',
  MyComment: 'my_comment',
  TradeCall: 'trade_call',
  Event: 'event',
  Request: 'request',
  Faq: 'faq',
  Official: 'official',
} as const satisfies Members<ArtistThreadChannelFilter>

export type ArtistThreadChannelOrderBy = Schema.ArtistThreadChannelOrderBy
export const ArtistThreadChannelOrderBy = {
  CreatedAt: 'created_at',
  LikeCount: 'like_count',
  CommentCount: 'comment_count',
  Recommend: 'recommend',
} as const satisfies Members<ArtistThreadChannelOrderBy>

export type ThreadStatus = Schema.ThreadStatus
export const ThreadStatus = {
  Draft: 'draft',
  Published: 'published',
  Unpublished: 'unpublished',
  Archived: 'archived',
} as const satisfies Members<ThreadStatus>

export type UserUnreadType = Schema.UserUnreadType
export const UserUnreadType = {
  ArtistThread: 'artist_thread',
} as const satisfies Members<UserUnreadType>
