import type { CommentBoxFragment } from '#/api/fragments/community.generated'

export type LiveComment = Pick<CommentBoxFragment, 'id' | 'createdAt' | 'content' | 'commenter' | 'tip'>

export const commentsPerPage = 30

export const isTip = ({ tip }: LiveComment) => !!tip?.points

/** Each comment once, the oldest first. Of two copies, and of two comments of one moment, the earlier list's leads. */
export function mergeComments(...lists: (readonly LiveComment[])[]) {
  const byId = new Map<string, LiveComment>()
  for (const comment of lists.flat()) if (!byId.has(comment.id)) byId.set(comment.id, comment)
  return [...byId.values()].sort((one, other) => (one.createdAt ?? 0) - (other.createdAt ?? 0))
}
