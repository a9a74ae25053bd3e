import type { CommentBoxFragment } from '#/api/fragments/community.generated'

/** Where NEW stands among comments that come newest first: at the oldest one that is unread. Never read is null. */
export function firstUnread(
  comments: readonly Pick<CommentBoxFragment, 'createdAt'>[],
  lastReadAt?: number | null,
) {
  if (lastReadAt === undefined) return undefined
  const index = comments.findLastIndex(({ createdAt }) => (createdAt ?? 0) >= (lastReadAt ?? 0))
  return index < 0 ? undefined : index
}
