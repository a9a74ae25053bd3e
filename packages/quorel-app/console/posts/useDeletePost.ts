import { DeletePostDocument } from '#/api/operations/console-profile-and-posts.generated'
import { useDeletion } from '#/console/shared/useDelete'
import { PostPublicationDocument } from './postPublication.generated'

/** For a `PostCard`, which asks and tells the outcome. On the post's own page, `back` is the way out. */
export function useDeletePost(back?: string) {
  const { send, busy } = useDeletion(DeletePostDocument, {
    record: ({ postId }) => ({ __typename: 'Post', id: postId }),
    exists: async (variables, ask) => (await ask(PostPublicationDocument, variables)).post,
    back,
  })
  return {
    loadingDeletePost: busy,
    async onDeletePost(postId: string) {
      const result = await send({ postId })
      if ('error' in result) throw result.error
    },
  }
}
