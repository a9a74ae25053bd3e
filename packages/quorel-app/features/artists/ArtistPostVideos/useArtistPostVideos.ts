import { PostType } from '#/api/enumerations/posts'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { postsOf } from '#/components/posts/postsField'
import { usePagedList } from '#/shell/data/usePagedList'
import { ArtistPostVideosDocument, FetchNewArtistPostVideosDocument } from './ArtistPostVideos.generated'

const videos = { resourceType: PostType.Video, categoryId: null }
const limit = 12

export const useArtistPostVideos = createPageHook(() => {
  const artistId = useArtistId()
  const variables = { artistId, pageInput: { limit }, ...videos }
  const { data, items, paging } = usePagedList({
    query: ArtistPostVideosDocument,
    variables,
    list: (data) => data.artist?.posts,
    nextPage: (cursor) => ({ pageInput: { cursor, limit } }),
    keep: (post) => !!post.resource?.uri,
    refresh: {
      query: FetchNewArtistPostVideosDocument,
      variables,
      ...postsOf(artistId, videos),
      onCompleted: setCurrentArtist,
    },
  })
  return { state: { tab: useArtistTab(data), posts: items, paging }, actions: {} }
})
