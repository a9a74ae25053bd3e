import { GachaBoxFragmentDoc } from '#/api/fragments/gacha.generated'
import { setCurrentArtist, useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { ArtistGachasDocument, FetchNewArtistGachasDocument } from './ArtistGachas.generated'

export const useArtistGachas = createPageHook(() => {
  const artistId = useArtistId()
  const { data, items, paging } = usePagedList({
    query: ArtistGachasDocument,
    variables: { gachasArtistId: artistId },
    list: (data) => data.gachas,
    nextPage: (cursor) => ({ gachasPageInput: { cursor } }),
    refresh: {
      query: FetchNewArtistGachasDocument,
      variables: { artistId },
      fields: [
        {
          fieldName: 'gachas',
          fragment: GachaBoxFragmentDoc,
          fragmentName: 'GachaBox',
          listArguments: { artistId },
        },
      ],
      onCompleted: setCurrentArtist,
    },
  })
  return { state: { tab: useArtistTab(data), artistGachas: items, paging }, actions: {} }
})
