import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistCollectionList } from './ArtistCollectionList'
import type { useArtistCollections } from './useArtistCollections'

export function ArtistCollectionsTemplate({ state }: ViewProps<typeof useArtistCollections>) {
  const { t } = useTranslator(['artistCollections'])
  return (
    <ArtistTabPage
      margin
      title={t('title')}
      viewer={state}
      artistName={state.artistName}
      isLive={!!state.liveStreamId}
    >
      <ArtistCollectionList
        userCollections={state.userCollections}
        artistId={state.artistId}
        {...state.paging}
      />
    </ArtistTabPage>
  )
}
