import { useApolloClient } from '@apollo/client/react'
import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { ArtistThreadsDocument } from '#/api/operations/threads.generated'
import { useModeration } from '#/components/comments/useModeration'
import { deleteOrFindGone } from '#/components/comments/useSending'
import { useLike } from '#/components/posts/useLike'
import { useMessage } from '#/i18n/messages'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  ArchiveArtistThreadChannelDocument,
  LikeArtistThreadChannelDocument,
  UnlikeArtistThreadChannelDocument,
  UpdateArtistThreadMuteStatusDocument,
} from './ThreadDetail.generated'

/** What can be done with the thread itself. */
export function useThreadActions(id: string, thread: ThreadBoxFragment | undefined) {
  const client = useApolloClient()
  const track = useTrackWithKey()
  const { showError } = useMessage()
  const { router } = useRouteNavigation()
  const artistId = thread?.artistId ?? ''
  const author = thread?.createdByUser

  function leave() {
    if (router.isHere()) router.goBack(generatePath(routes.ArtistThreads, { artistId }))
  }

  const { onReportUser, onBlockUser } = useModeration('thread', () =>
    client.query({
      query: ArtistThreadsDocument,
      variables: {
        artistId,
        inputs: { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } },
      },
      fetchPolicy: 'network-only',
    }),
  )

  const like = useLike('ArtistThreadChannel', {
    async like(_, likeArtistThreadChannel) {
      await client.mutate({
        mutation: LikeArtistThreadChannelDocument,
        variables: { likeArtistThreadChannelId: id },
        optimisticResponse: { likeArtistThreadChannel },
      })
      track('click_likeThread', { artistId, threadId: id })
    },
    async unlike(_, unlikeArtistThreadChannel) {
      await client.mutate({
        mutation: UnlikeArtistThreadChannelDocument,
        variables: { unlikeArtistThreadChannelId: id },
        optimisticResponse: { unlikeArtistThreadChannel },
      })
      track('click_unlikeThread', { artistId, threadId: id })
    },
  })

  const switched = {
    __typename: 'ArtistThreadChannel',
    id,
    isAllowNotification: !thread?.isAllowNotification,
  }

  return {
    onLikeOrUnlike: () => like(id, thread?.isLike, thread?.likeCount),
    onReportUser: () => onReportUser(id, author?.id ?? '', author?.formattedAccountId ?? ''),
    onBlockUser: () => onBlockUser(author?.id ?? '').then(leave),
    onDeleteThread: () =>
      deleteOrFindGone(
        client,
        { __typename: 'ArtistThreadChannel', id },
        client.mutate({
          mutation: ArchiveArtistThreadChannelDocument,
          variables: { archiveArtistThreadChannelId: id },
        }),
      ).then(leave),
    onUpdateArtistThreadMuteStatus: () =>
      client
        .mutate({
          mutation: UpdateArtistThreadMuteStatusDocument,
          variables: { id },
          optimisticResponse: { updateArtistThreadMuteStatus: switched },
        })
        .catch(showError),
  }
}
