import { CollectionCardList } from '#/components/collections/CollectionCardList'
import { GlobalTabPage } from '#/components/layout/GlobalTabPage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useGlobalCollections } from './useGlobalCollections'

export function GlobalCollectionsTemplate({ state, onSelect }: ViewProps<typeof useGlobalCollections>) {
  const { t } = useTranslator('globalCollections')
  return (
    <GlobalTabPage margin title={t('title')} viewer={state.viewer}>
      <CollectionCardList
        collections={state.userCollections}
        emptyMessage={t('collectionEmptyMessage')}
        onSelect={onSelect}
        {...state.paging}
      />
    </GlobalTabPage>
  )
}
