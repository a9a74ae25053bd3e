import { UserCollectionBoxFragmentDoc } from '#/api/fragments/collections.generated'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { usePagedList } from '#/shell/data/usePagedList'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { FetchNewGlobalCollectionsDocument, GlobalCollectionsDocument } from './GlobalCollections.generated'

export const useGlobalCollections = createPageHook(() => {
  const { userClaims } = useCurrentUser()
  const track = useTrackWithKey()

  const collections = usePagedList({
    query: GlobalCollectionsDocument,
    variables: {},
    list: (data) => data.ownedUserCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: ({ itemOwnedCount }) => !!itemOwnedCount,
    refresh: {
      query: FetchNewGlobalCollectionsDocument,
      variables: { pageInput: { limit: 20 } },
      fields: [
        {
          fieldName: 'ownedUserCollections',
          fragment: UserCollectionBoxFragmentDoc,
          fragmentName: 'UserCollectionBox',
        },
      ],
    },
    onCompleted: ({ ownedUserCollections }) => {
      if (!ownedUserCollections?.edges?.length) track('impression_noData', { name: 'globalCollections' })
    },
  })
  const user = collections.data?.user

  return {
    state: {
      userCollections: collections.items,
      paging: collections.paging,
      user,
      isArtist: isArtistOf(runtimeConfig.organizationId, userClaims),
      followArtists: user?.organizationFollowees,
      memberArtists: user?.organizationPatrons,
    },
    actions: {
      onSelect: ({ id, collection }: (typeof collections.items)[number]) =>
        track('click_select', {
          artistId: collection?.artistId,
          collectionId: id,
          name: 'globalCollections',
        }),
    },
  }
})
