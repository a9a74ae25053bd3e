import { useFragment } from '@apollo/client/react'
import { PostBoxFragmentDoc } from '#/api/fragments/posts.generated'
import { useModeration } from '#/components/comments/useModeration'
import { usePostReplies } from '#/components/comments/usePostReplies'
import { createPageHook } from '#/components/page'
import { useLikePost } from '#/components/posts/useLikePost'
import { useShareLink } from '#/components/sharing/appAddresses'
import { shareContent } from '#/components/sharing/shareContent'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { filterExcludedAccountReplies } from '#/shell/config/tenantTraits'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { PostDetailDocument } from './PostDetail.generated'

export const usePostDetail = createPageHook(() => {
  const { t } = useTranslator('postDetail')
  const { showMessage, showError } = useMessage()
  const { router } = useRouteNavigation()
  const { postId = '' } = router.query
  const list = usePagedList({
    query: PostDetailDocument,
    variables: { postId },
    list: ({ post }) => post && filterExcludedAccountReplies(post).replies,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 30 } }),
  })
  const post = useLoaded(list, (data) => data.post)
  // A post from a list tells its artist before the answer does.
  const { artistId, artist, content, isLike, likeCount } = useFragment({
    fragment: PostBoxFragmentDoc,
    fragmentName: 'PostBox',
    from: { __typename: 'Post', id: postId },
  }).data
  const artistPage = artistId ? generatePath(routes.ArtistTop, { artistId }) : undefined
  const { listProps, formProps } = usePostReplies(postId, list.retry)
  const { onReportUser, onBlockUser } = useModeration('post', list.retry)
  const likePost = useLikePost()
  const getShareLink = useShareLink({ path: generatePath(routes.PostDetail, { postId }) })

  async function onBlockArtist() {
    await onBlockUser(artistId ?? '')
    showMessage(t('blockArtistSuccess'))
    if (artistPage) router.push(artistPage)
  }

  async function onClickShare() {
    const title = artist?.displayName || t('metaTitle', runtimeConfig.appName)
    const text = content || t('metaDescription', '')
    await shareContent({ title, dialogTitle: title, text, url: await getShareLink() }).catch(showError)
  }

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
      onLike: () => likePost(postId, isLike, likeCount),
      onReportArtist: () => onReportUser(postId, artist?.id ?? '', artist?.formattedAccountId ?? ''),
      onBlockArtist,
      onClickShare,
      onLeave: () => router.goBack(artistPage),
    },
  }
})
