import { useState } from 'react'
import { type ArtistThreadChannelFilter, ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { type ThreadBoxFragment, ThreadBoxFragmentDoc } from '#/api/fragments/community.generated'
import { ArtistThreadsDocument } from '#/api/operations/threads.generated'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { owesInformation } from '#/components/memberships/premiumAccess'
import { createPageHook } from '#/components/page'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { usePagedList } from '#/shell/data/usePagedList'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { ArtistThreadsForGuestDocument, FetchNewArtistThreadsDocument } from './ArtistThreads.generated'

interface ListOptions {
  filter?: ArtistThreadChannelFilter
  orderBy: ArtistThreadChannelOrderBy
}

const newestFirst: ListOptions = { orderBy: ArtistThreadChannelOrderBy.CreatedAt }

const variablesOf = (artistId: string, options: ListOptions) => ({ artistId, inputs: { artistId, options } })

export const artistThreadsQuery = {
  signed: ArtistThreadsDocument,
  guest: ArtistThreadsForGuestDocument,
  variables: (artistId: string) => variablesOf(artistId, newestFirst),
}

export const useArtistThreads = createPageHook(() => {
  const artistId = useArtistId()
  const track = useTrackWithKey()
  const { user } = useCurrentUser()
  const [options, setOptions] = useState(newestFirst)

  const threads = usePagedList({
    query: useAudienceDocument(artistThreadsQuery.signed, artistThreadsQuery.guest),
    variables: variablesOf(artistId, options),
    list: (data) => data.artistThreadChannels,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistThreadsDocument,
      variables: { ...variablesOf(artistId, newestFirst), pageInput: { limit: 30 } },
      fields: [
        {
          fieldName: 'artistThreadChannels',
          fragment: ThreadBoxFragmentDoc,
          fragmentName: 'ThreadBox',
          listArguments: { inputs: variablesOf(artistId, newestFirst).inputs },
        },
      ],
      onCompleted: setCurrentArtist,
    },
  })
  const patron = user?.isSigned ? threads.data?.artist?.patron : undefined

  return {
    state: {
      tab: useArtistTab(threads.data),
      threads: threads.items,
      paging: threads.paging,
      options,
      isLogin: !!user,
      hasPatron: !!patron,
      isShowModalPersonalInfoRequire: owesInformation(patron, threads.data?.user),
    },
    actions: {
      onRefetch(choice: Partial<ListOptions>) {
        const next = { ...options, ...choice }
        setOptions(next)
        threads.reload(variablesOf(artistId, next))
      },
      onSelect: (thread: ThreadBoxFragment) =>
        track('click_select', { artistId: thread.artistId, threadId: thread.id, name: 'thread' }),
      onOpenGuide: () => track('click_help', { artistId }),
    },
  }
})
