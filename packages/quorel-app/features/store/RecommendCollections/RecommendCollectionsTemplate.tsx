import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { RowList } from '../RowList'
import { StorePage } from '../StorePage'
import { RecommendCollectionRow, RecommendCollectionRowSkeleton } from './RecommendCollectionRow'
import type { useRecommendCollections } from './useRecommendCollections'

export function RecommendCollectionsTemplate({ state }: ViewProps<typeof useRecommendCollections>) {
  const { t } = useTranslator('recommendCollections')
  return (
    <StorePage artistId={state.artistId} header={{ title: t('title') }}>
      <RowList
        {...state.list.paging}
        nodes={state.list.items.flatMap(({ id, collection }) =>
          collection ? <RecommendCollectionRow key={id} collection={collection} /> : [],
        )}
        spacing={4}
        placeholder={<RecommendCollectionRowSkeleton />}
        emptyMessage={t('emptyMessage')}
      />
    </StorePage>
  )
}
