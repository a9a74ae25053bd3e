import { useState } from 'react'
import { setCurrentArtist } from '#/components/layout/useArtistTab'
import { useNextPage } from '#/components/lists/useNextPage'
import { createPageHook } from '#/components/page'
import { activeRankings } from '#/components/profile/activeRankings'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemsOf } from '#/shell/data/connection'
import { usePagedList } from '#/shell/data/usePagedList'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { hasTickets, heldTickets } from '../heldTickets'
import { MyProfileDocument } from './MyProfile.generated'

const { artistId, applicationType, organizationId, modules } = runtimeConfig
const showsTickets = modules.event && modules.item

export const useMyProfile = createPageHook(() => {
  const { user: currentUser, userClaims } = useCurrentUser()
  const { data, items, hasNextPage, fetchMore, paging } = usePagedList({
    query: MyProfileDocument,
    variables: { artistId, fetchMyPreSaleEvents: false, isStandalone: applicationType === 'standalone' },
    list: (answer) => answer.myPreSaleEvents,
    nextPage: (cursor) => ({ fetchMyPreSaleEvents: true, pageInput: { cursor } }),
    keep: hasTickets,
    enoughRows: 1,
    onCompleted: ({ artist }) => setCurrentArtist({ artist }),
  })

  const isSearching = showsTickets && !!data && !items.length && hasNextPage
  const { pageError } = useNextPage({ hasNextPage: isSearching, onFetchMore: fetchMore })
  // On a return the empty first page takes the stored ones' place: their tickets stay until it is looked past.
  const [found, setFound] = useState({ data, items })
  if (!isSearching && found.data !== data) setFound({ data, items })

  const user = data?.user
  const { avatarItem, wallpaperItem } = user?.customProfile ?? {}
  return {
    state: {
      loading: !data,
      /** What stands below the tickets keeps its placeholder until it is known whether there are any. */
      isSettled: !!found.data || !!pageError,
      error: paging.error,
      currentUser,
      user,
      isCustom: !!(avatarItem || wallpaperItem),
      balance: modules.prepaidPoint ? data?.prepaidPointBalance?.balance : undefined,
      isArtist: isArtistOf(organizationId, userClaims),
      artistRankings: activeRankings(data?.organizationArtistRankings),
      followees: itemsOf(user?.organizationFollowees),
      tickets: showsTickets ? heldTickets(found.items) : [],
      ticketsError: pageError,
    },
    actions: {},
  }
})
