import { PostStatus, PostType } from '#/api/enumerations/posts'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'

type Post = Pick<PostBoxFragment, 'resourceType' | 'status'>

/** Lines of text that a card shows. */
export const postTextLineCount = ({ resourceType, status }: Post) =>
  (resourceType === PostType.Text ? 8 : 3) - (status === PostStatus.Scheduled ? 1 : 0)

/** Room that the other parts leave to the text of a card. */
export const postTextMaxHeight = (height: number, { resourceType, status }: Post) =>
  height - (resourceType === PostType.Text ? 0 : 160) - (status === PostStatus.Scheduled ? 32 : 0) - 60 - 56
