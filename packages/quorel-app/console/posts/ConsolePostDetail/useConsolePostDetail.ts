import { usePostReplies } from '#/components/comments/usePostReplies'
import { createPageHook } from '#/components/page'
import { useLikePost } from '#/components/posts/useLikePost'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useDeletePost } from '../useDeletePost'
import { usePublication } from '../usePublication'
import { ConsolePostDetailDocument } from './ConsolePostDetail.generated'

export const useConsolePostDetail = createPageHook(() => {
  const { postId = '' } = useRouteNavigation().router.query
  const replies = usePagedList({
    query: ConsolePostDetailDocument,
    variables: { postId },
    list: ({ post }) => post?.replies,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  const post = useLoaded(replies, (data) => data.post)
  usePublication(post.data ? [post.data] : [])
  const { listProps, formProps } = usePostReplies(postId, replies.retry)
  const { onDeletePost, loadingDeletePost } = useDeletePost(routes.ConsolePost)
  const likePost = useLikePost()
  return {
    state: { post, replies, user: replies.data?.user, loadingDeletePost },
    actions: {
      // Replies are not liked in the console.
      listProps: { ...listProps, onLikeOrUnlikeComment: undefined },
      formProps,
      onLike: () => likePost(postId, post.data?.isLike, post.data?.likeCount),
      onDeletePost,
    },
  }
})
