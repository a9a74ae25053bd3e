import { useState } from 'react'
import type { ViewProps } from '#/components/page'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { useTranslator } from '#/i18n/useTranslator'
import { RowList } from '../RowList'
import { StoreBalanceChip } from '../StoreBalanceChip'
import { StoreItemListRow, StoreItemListRowSkeleton } from '../StoreItemListRow'
import { StorePage } from '../StorePage'
import type { useNewStoreItems } from './useNewStoreItems'

export function NewStoreItemsTemplate({ state }: ViewProps<typeof useNewStoreItems>) {
  const { t } = useTranslator('newStoreItems')
  const [isCharging, setCharging] = useState(false)
  const balance = <StoreBalanceChip point={state.point} onClick={() => setCharging(true)} />
  return (
    <StorePage artistId={state.artistId} header={{ title: t('title'), right: balance }}>
      <RowList
        {...state.list.paging}
        nodes={state.list.items.map((item) => (
          <StoreItemListRow key={item.id} item={item} conductorName="newItemList" />
        ))}
        spacing={2}
        placeholder={<StoreItemListRowSkeleton />}
        emptyMessage={t('emptyMessage')}
      />
      <PrepaidPointChargeSheet
        open={isCharging}
        onClose={() => setCharging(false)}
        pageName="newStoreItems"
      />
    </StorePage>
  )
}
