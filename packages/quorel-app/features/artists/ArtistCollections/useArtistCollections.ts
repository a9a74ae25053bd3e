import { CollectionBoxFragmentDoc } from '#/api/fragments/collections.generated'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentArtistVar } from '#/shell/data/sharedValues'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { isArtistOf } from '#/shell/session/user'
import { ArtistCollectionsDocument, FetchNewArtistCollectionsDocument } from './ArtistCollections.generated'

const { organizationId } = runtimeConfig

export const useArtistCollections = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { userClaims } = useCurrentUser()
  const track = useTrackWithKey()
  const artistId = router.query.artistId ?? runtimeConfig.artistId

  const collections = usePagedList({
    query: ArtistCollectionsDocument,
    variables: { userCollectionsArtistId: artistId },
    list: (data) => data.userCollections,
    nextPage: (cursor) => ({ userCollectionsPageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistCollectionsDocument,
      variables: { artistId, pageInput: { limit: 20 } },
      fields: [
        {
          fieldName: 'userCollections',
          fragment: CollectionBoxFragmentDoc,
          fragmentName: 'CollectionBox',
        },
      ],
      onCompleted: ({ artist }) => artist && currentArtistVar(artist),
    },
    onCompleted: ({ artist, userCollections }) => {
      if (!userCollections?.edges?.length) track('impression_noData', { artistId, name: 'artistCollections' })
      if (artist) currentArtistVar(artist)
    },
  })
  const { artist, user } = collections.data ?? {}

  return {
    state: {
      artistId,
      artistName: artist?.displayName,
      liveStreamId: artist?.currentLive?.id,
      user,
      userCollections: collections.items,
      paging: collections.paging,
      isArtist: isArtistOf(organizationId, userClaims),
      followArtists: user?.organizationFollowees,
      memberArtists: user?.organizationPatrons,
    },
    actions: {
      onSelect: ({ id }: { id: string }) =>
        track('click_select', { artistId, collectionId: id, name: 'artistCollections' }),
    },
  }
})
