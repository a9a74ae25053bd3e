import { OrganizationNotificationBoxFragmentDoc } from '#/api/fragments/organization.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import {
  ArtistOfficialInformationDocument,
  FetchNewArtistOfficialInformationDocument,
} from './ArtistOfficialInformation.generated'

export const useArtistOfficialInformation = createPageHook(() => {
  const artistId = useArtistId()
  const variables = { id: artistId, artistId }
  const { data, items, paging } = usePagedList({
    query: ArtistOfficialInformationDocument,
    variables,
    list: (data) => data.organizationOfficialArtistNotifications,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: {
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
