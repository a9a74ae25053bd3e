import type { PostBoxFragment } from '#/api/fragments/posts.generated'

type Post = Pick<PostBoxFragment, 'resourceType' | 'status'>

/** Lines of text that a card shows. */
export const postTextLineCount = ({ resourceType, status }: Post) =>
  (resourceType === 'text' ? 8 : 3) - (status === 'scheduled' ? 1 : 0)

/** Room that the other parts leave to the text of a card. */
export const postTextMaxHeight = (height: number, { resourceType, status }: Post) =>
  height - (resourceType === 'text' ? 0 : 160) - (status === 'scheduled' ? 32 : 0) - 60 - 56
