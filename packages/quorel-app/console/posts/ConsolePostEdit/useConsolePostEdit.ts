import { useApolloClient, useFragment, useQuery } from '@apollo/client/react'
import { type PostBoxFragment, PostBoxFragmentDoc } from '#/api/fragments/posts.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { reportError } from '#/shell/services/crashReporting'
import { planChoices } from '../postForm/postAccess'
import { isScheduled, type PostEditValues, toUpdatePostInput } from '../postForm/postValues'
import { usePostCategories } from '../postForm/usePostCategories'
import { usePublication } from '../usePublication'
import { ConsolePostEditDocument, UpdatePostDocument } from './ConsolePostEdit.generated'

export const useConsolePostEdit = createPageHook(() => {
  const client = useApolloClient()
  const { router } = useRouteNavigation()
  const { postId = '' } = router.query
  const artistId = useConsoleArtistId()
  const query = useQuery(ConsolePostEditDocument, { variables: { postId } })
  // The page before had it, and the form reads it again before it is sent.
  const stored = useFragment({
    fragment: PostBoxFragmentDoc,
    fragmentName: 'PostBox',
    from: { __typename: 'Post', id: postId },
  })
  const data = query.data ?? (stored.complete ? { post: stored.data as PostBoxFragment } : undefined)
  const post = useLoaded({ ...query, data }, ({ post }) => (post?.artist?.id === artistId ? post : null))
  usePublication(post.data ? [post.data] : [])

  async function onPostEdit(values: PostEditValues, stored: PostBoxFragment) {
    const variables = { postId, inputs: toUpdatePostInput(values, stored) }
    try {
      const { data } = await client.mutate({ mutation: UpdatePostDocument, variables })
      return data?.updatePost
    } catch (error) {
      reportError(error, 'ConsolePostEdit')
      throw error
    }
  }

  return {
    state: {
      post,
      detailPath: generatePath(routes.ConsolePostDetail, { postId }),
      categories: usePostCategories(post.data?.category),
      plans: planChoices(query.data?.artist?.subscription, post.data),
      artistId,
    },
    actions: {
      onPostEdit,
      onLeave: (saved: Awaited<ReturnType<typeof onPostEdit>>) =>
        isScheduled(saved) ? router.replace(routes.ConsoleUnpublishedPosts) : router.push(routes.ConsolePost),
    },
  }
})
