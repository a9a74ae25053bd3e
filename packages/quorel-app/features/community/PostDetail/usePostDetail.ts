import { useFragment } from '@apollo/client/react'
import { type PostBoxFragment, PostBoxFragmentDoc } from '#/api/fragments/posts.generated'
import { usePostReplies } from '#/components/comments/usePostReplies'
import { createPageHook } from '#/components/page'
import { usePostActions } from '#/components/posts/usePostActions'
import { filterExcludedAccountReplies } from '#/shell/config/tenantTraits'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { PostDetailDocument } from './PostDetail.generated'

export const usePostDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { postId = '' } = router.query
  // A post from a list tells its artist before the answer does.
  const stored = useFragment({
    fragment: PostBoxFragmentDoc,
    fragmentName: 'PostBox',
    from: { __typename: 'Post', id: postId },
  }).data
  const isReturn = useIsReturn()
  const list = usePagedList({
    query: PostDetailDocument,
    variables: { postId },
    list: ({ post }) => post && filterExcludedAccountReplies(post).replies,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 30 } }),
    // A step back leads to the same reply. Whether a closed post is open by now is asked first.
    refresh: isReturn && stored.isAccessible ? 'inPlace' : undefined,
  })
  const post = useLoaded(list, (data) => data.post)
  const { artistId, artist } = stored
  const artistPage = artistId ? generatePath(routes.ArtistTop, { artistId }) : undefined
  const { listProps, formProps } = usePostReplies(postId, list.retry)
  const postActions = usePostActions(
    { ...stored, id: postId } as PostBoxFragment,
    generatePath(routes.PostDetail, { postId }),
    list.retry,
  )

  return {
    state: {
      post,
      // What is stored may be from before the user joined.
      isClosed: !!post.data && !post.data.isAccessible && !list.loading,
      artistId: artistId ?? undefined,
      artistName: artist?.displayName,
      artistPage,
      replies: list.items,
      paging: list.paging,
      user: list.data?.user,
    },
    actions: {
      listProps,
      formProps,
      ...postActions,
      onLeave: () => router.goBack(artistPage),
    },
  }
})
