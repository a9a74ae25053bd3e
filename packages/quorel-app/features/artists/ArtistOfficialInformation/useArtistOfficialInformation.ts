import { OrganizationNotificationBoxFragmentDoc } from '#/api/fragments/organization.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { useIsReturn } from '#/shell/navigation/useVisitState'
import {
  ArtistOfficialInformationDocument,
  FetchNewArtistOfficialInformationDocument,
} from './ArtistOfficialInformation.generated'

export const useArtistOfficialInformation = createPageHook(() => {
  const artistId = useArtistId()
  const isReturn = useIsReturn()
  const variables = { id: artistId, artistId }
  const { data, items, paging } = usePagedList({
    query: ArtistOfficialInformationDocument,
    variables,
    list: (data) => data.organizationOfficialArtistNotifications,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    // The twin only adds: a new visit asks for the list itself, or a deleted notice would stay for good.
    refresh: !isReturn
      ? undefined
      : {
          query: FetchNewArtistOfficialInformationDocument,
          variables,
          fields: [
            {
              fieldName: 'organizationOfficialArtistNotifications',
              fragment: OrganizationNotificationBoxFragmentDoc,
              fragmentName: 'OrganizationNotificationBox',
              listArguments: { artistId },
            },
          ],
        },
  })
  return { state: { artistId, artist: data?.artist, notifications: items, paging }, actions: {} }
})
