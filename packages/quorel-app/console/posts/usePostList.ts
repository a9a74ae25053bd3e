import type { PostStatus, PostType } from '#/api/enumerations/posts'
import { ConsolePostDocument } from '#/api/operations/console-profile-and-posts.generated'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useDeletePost } from './useDeletePost'
import { usePublication } from './usePublication'

/** The artist's posts of these statuses. */
export function usePostList(status: PostStatus[]) {
  const [type, setType] = useVisitState<PostType | undefined>('type', undefined)
  const posts = usePagedList({
    query: ConsolePostDocument,
    variables: { artistId: useConsoleArtistId(), status, resourceType: type },
    list: (data) => data.artist?.posts,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
    // A stored list may hold a post that has been published since.
    keep: (post) => !post.status || status.includes(post.status),
    enoughRows: 1,
  })
  usePublication(posts.items)
  const { onDeletePost, loadingDeletePost } = useDeletePost()
  return {
    state: { posts, type, userId: posts.data?.user?.id, loadingDeletePost },
    actions: {
      // The marked tag, tapped again, asks for what is new.
      onFilter: (chosen?: PostType) => (chosen === type ? void posts.retry() : setType(chosen)),
      onDeletePost,
    },
  }
}
