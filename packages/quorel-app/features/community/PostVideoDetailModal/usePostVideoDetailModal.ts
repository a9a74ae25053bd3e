import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { PostType } from '#/api/enumerations/posts'
import { useNextPage } from '#/components/lists/useNextPage'
import { createPageHook } from '#/components/page'
import { postsOf } from '#/components/posts/postsField'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLeaveWhen } from '#/shell/navigation/useLeaveWhen'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  ArtistPostVideosToCurrentVideoDocument,
  FetchNewArtistPostVideosToCurrentVideoDocument,
  VideoDetailDocument,
} from './PostVideoDetailModal.generated'

export const usePostVideoDetailModal = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { postId = '' } = router.query
  const postPage = generatePath(routes.PostDetail, { postId })
  const opened = useLoaded(useQuery(VideoDetailDocument, { variables: { postId } }), (data) => data.post)
  const post = opened.data
  const isPlayable = post?.resourceType === PostType.Video && !!post.resource?.uri
  useLeaveWhen(!!post && !isPlayable, () => router.replace(postPage))

  const artistId = post?.artistId ?? runtimeConfig.artistId ?? ''
  const videos = { resourceType: PostType.Video, categoryId: post?.categoryId ?? null }
  const variables = { artistId, pageInput: { limit: 12 }, ...videos }
  const list = usePagedList({
    query: ArtistPostVideosToCurrentVideoDocument,
    variables,
    list: (data) => data.artist?.posts,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 10 } }),
    keep: ({ resource }) => !resource || !!resource.uri,
    enoughRows: 1,
    inBox: true,
    refresh: {
      query: FetchNewArtistPostVideosToCurrentVideoDocument,
      variables,
      ...postsOf(artistId, videos),
    },
    skip: !isPlayable,
  })

  const isListed = list.items.some(({ id }) => id === postId)
  // What the stored list lacks plays at once; its own place comes with the list's news.
  const posts = isListed || !post ? list.items : [post, ...list.items]
  // A list that has been shortened meanwhile takes no video off the screen.
  const [shownId, setShownId] = useState<string>()
  // Only an older one than the last row lies further down. A newer one comes with the list's news.
  const last = list.items.at(-1)
  const isFurtherDown = !last || (post?.publishedAt ?? 0) <= (last.publishedAt ?? 0)
  const isMissing = !isListed && list.hasNextPage && isFurtherDown
  const isSearching = isMissing && shownId !== postId
  const isReady = !!list.data && !isSearching
  if (isReady && shownId !== postId) setShownId(postId)
  // As for a list without rows, page follows page until the opened post is there.
  const { pageError } = useNextPage({
    hasNextPage: isMissing,
    onFetchMore: list.fetchMore,
    searched: list.items.length,
  })

  return {
    state: {
      isInvalidPost: opened.status === 'missing',
      isReady,
      error: opened.error ?? list.paging.error ?? pageError,
      artistId: post?.artistId ?? undefined,
      posts,
      postIndex: posts.findIndex(({ id }) => id === postId),
      user: list.data?.user,
    },
    actions: {
      // After a failure, the next swipe asks again.
      onFetchMore: () => void list.fetchMore().catch(() => {}),
      onReload: list.retry,
      onClose: () => router.goBack(postPage),
    },
  }
})
