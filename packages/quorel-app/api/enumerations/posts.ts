import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type PostType = Schema.PostType
export const PostType = {
  Image: 'image',
  Video: 'video',
  Sound: 'sound',
  Text: 'text',
} as const satisfies Members<PostType>

export type PostStatus = Schema.PostStatus
export const PostStatus = {
  Published: 'published',
  Scheduled: 'scheduled',
} as const satisfies Members<PostStatus>

export type FeedType = Schema.FeedType
export const FeedType = {
  Comment: 'comment',
  Post: 'post',
} as const satisfies Members<FeedType>
