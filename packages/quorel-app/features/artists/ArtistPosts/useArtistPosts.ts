import { useState } from 'react'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { postsOf } from '#/components/posts/postsField'
import { useLikePost } from '#/components/posts/useLikePost'
import { usePagedList } from '#/shell/data/usePagedList'
import { ArtistPostsDocument, FetchNewArtistPostsDocument } from './ArtistPosts.generated'

export const postFilters = ['general', 'video', 'sound', 'image', 'text'] as const
type PostFilter = (typeof postFilters)[number]

export const useArtistPosts = createPageHook(() => {
  const artistId = useArtistId()
  const [filter, setFilter] = useState<PostFilter>('general')
  const variablesOf = (kind: PostFilter) => ({
    artistId,
    pageInput: { limit: 10 },
    ...(kind !== 'general' && { resourceType: kind }),
  })

  const posts = usePagedList({
    query: ArtistPostsDocument,
    variables: variablesOf(filter),
    list: (data) => data.artist?.posts,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 3 } }),
    refresh: {
      query: FetchNewArtistPostsDocument,
      variables: variablesOf('general'),
      ...postsOf(artistId, { resourceType: null }),
      onCompleted: setCurrentArtist,
    },
  })

  return {
    state: { tab: useArtistTab(posts.data), posts: posts.items, paging: posts.paging, filter },
    actions: {
      onFilter(next: PostFilter) {
        if (next === filter) return
        setFilter(next)
        posts.reload(variablesOf(next))
      },
      onLikePost: useLikePost(),
    },
  }
})
