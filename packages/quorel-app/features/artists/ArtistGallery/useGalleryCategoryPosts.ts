import { PostType } from '#/api/enumerations/posts'
import { GalleryPostFragmentDoc } from '#/api/fragments/posts.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { postsOf } from '#/components/posts/postsField'
import { usePagedList } from '#/shell/data/usePagedList'
import { GalleryPostsDocument } from './ArtistGallery.generated'

const limit = 15

export function useGalleryCategoryPosts(categoryId: string) {
  const artistId = useArtistId()
  const category = { resourceTypes: [PostType.Image, PostType.Video], categoryId }
  const firstPage = {
    query: GalleryPostsDocument,
    variables: { artistId, pageInput: { limit }, ...category },
  }
  return usePagedList({
    ...firstPage,
    list: (data) => data.artist?.posts,
    nextPage: (cursor) => ({ pageInput: { cursor, limit } }),
    keep: ({ resource }) => resource?.uri !== null,
    // The query is its own twin.
    refresh: {
      ...firstPage,
      ...postsOf(artistId, category, { fragment: GalleryPostFragmentDoc, fragmentName: 'GalleryPost' }),
    },
  })
}
