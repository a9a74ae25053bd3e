import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { RowList } from '../RowList'
import { StoreItemListRow, StoreItemListRowSkeleton } from '../StoreItemListRow'
import { StorePage } from '../StorePage'
import type { useRecentViewedItems } from './useRecentViewedItems'

export function RecentViewedItemsTemplate({
  state: { artistId, list },
}: ViewProps<typeof useRecentViewedItems>) {
  const { t } = useTranslator('recentViewedItems')
  return (
    <StorePage
      artistId={artistId}
      header={{ title: t('title'), defaultBackPage: generatePath(routes.ArtistTop, { artistId }) }}
    >
      <RowList
        {...list.paging}
        nodes={list.items.flatMap(({ id, item }) =>
          item ? <StoreItemListRow key={id} item={item} conductorName="recentryStoreViewList" /> : [],
        )}
        spacing={2}
        placeholder={<StoreItemListRowSkeleton />}
        emptyMessage={t('emptyMessage')}
      />
    </StorePage>
  )
}
