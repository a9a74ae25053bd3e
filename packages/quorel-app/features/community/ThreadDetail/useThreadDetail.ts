import { useFragment } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import {
  CommentBoxFragmentDoc,
  type ThreadBoxFragment,
  ThreadBoxFragmentDoc,
} from '#/api/fragments/community.generated'
import { useComments } from '#/components/comments/useComments'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentArtistVar } from '#/shell/data/sharedValues'
import { type Loaded, useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import { useCurrentUser } from '#/shell/session/session'
import { firstUnread } from './firstUnread'
import { ThreadDetailDocument } from './ThreadDetail.generated'
import { useReadMark } from './useReadMark'
import { useThreadActions } from './useThreadActions'

const listPage = runtimeConfig.applicationType === 'standalone' ? routes.ArtistTop : routes.ArtistThreads

const newCommentsOf = (id: string) => ({
  identify: { __typename: 'ArtistThreadChannel', id },
  fields: [
    {
      fieldName: 'comments',
      responsePath: 'artistThreadChannel.comments',
      fragment: CommentBoxFragmentDoc,
      fragmentName: 'CommentBox',
    },
  ],
})

export const useThreadDetail = createPageHook(() => {
  const { threadId = '' } = useRouteNavigation().router.query
  const userId = useCurrentUser().user?.uid
  const isReturn = useIsReturn()
  const asked = { query: ThreadDetailDocument, variables: { artistThreadChannelId: threadId } }
  const list = usePagedList({
    ...asked,
    list: (data) => data.artistThreadChannel?.comments,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 10 } }),
    // A step back leads to the same comment, however far up it was.
    refresh: isReturn ? { ...asked, ...newCommentsOf(threadId) } : undefined,
  })
  const answered = useLoaded(list, (data) => data.artistThreadChannel)
  // A thread from a list is there before the answer with its comments.
  const stored = useFragment({
    fragment: ThreadBoxFragmentDoc,
    fragmentName: 'ThreadBox',
    from: { __typename: 'ArtistThreadChannel', id: threadId },
  })
  const isKnown = stored.complete && !answered.data && answered.status !== 'missing'
  const page: Loaded<ThreadBoxFragment> = isKnown ? { status: 'ready', data: stored.data } : answered
  const thread = page.data
  const artistId = thread?.artistId ?? ''
  const artist = answered.data?.artist

  const { lastReadAt, markAllRead } = useReadMark(list.loading || list.error ? undefined : answered.data)
  const { onDeleteThread, ...threadActions } = useThreadActions(threadId, thread)
  const { listProps, formProps } = useComments({
    type: 'threads',
    id: threadId,
    artistId,
    refetch: list.retry,
    onSent: () => thread && markAllRead(thread),
  })

  useEffect(() => {
    if (!artist) return
    const current = currentArtistVar()
    currentArtistVar({ appLinks: null, ...(current?.id === artist.id && current), ...artist })
  }, [artist])

  const state = {
    page,
    thread,
    backPage: artistId ? generatePath(listPage, { artistId }) : undefined,
    comments: list.items,
    paging: list.paging,
    unreadIndex: firstUnread(list.items, lastReadAt),
    userId,
  }
  // A deleted thread leaves the cache at once, but stays on screen until the way back is made.
  const [leaving, setLeaving] = useState<typeof state>()

  return {
    state: leaving ?? state,
    actions: {
      ...threadActions,
      listProps,
      formProps,
      onDeleteThread() {
        setLeaving(state)
        return onDeleteThread().catch((error) => {
          setLeaving(undefined)
          throw error
        })
      },
    },
  }
})
