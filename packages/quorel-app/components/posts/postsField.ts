import { PostBoxFragmentDoc } from '#/api/fragments/posts.generated'
import type { RefreshedField } from '#/shell/data/refreshOnReturn'

/** For a twin: the one list of an artist's posts that has these arguments. Timeline, videos and gallery share the field. */
export const postsOf = (
  artistId: string,
  listArguments: RefreshedField['listArguments'],
  node = { fragment: PostBoxFragmentDoc as RefreshedField['fragment'], fragmentName: 'PostBox' },
) => ({
  identify: { __typename: 'Artist', id: artistId },
  fields: [{ fieldName: 'posts', responsePath: 'artist.posts', listArguments, ...node }],
})
