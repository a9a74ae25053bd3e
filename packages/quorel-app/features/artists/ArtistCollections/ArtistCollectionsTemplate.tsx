import { CollectionCardList } from '#/components/collections/CollectionCardList'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useArtistCollections } from './useArtistCollections'

export function ArtistCollectionsTemplate({ state, onSelect }: ViewProps<typeof useArtistCollections>) {
  const { t } = useTranslator(['artistCollections'])
  return (
    <ArtistTabPage {...state.tab} margin title={t('title')}>
      <CollectionCardList
        collections={state.userCollections}
        emptyMessage={t('collectionEmptyMessage')}
        onSelect={onSelect}
        {...state.paging}
      />
    </ArtistTabPage>
  )
}
