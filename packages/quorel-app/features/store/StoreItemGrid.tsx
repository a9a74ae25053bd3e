import { StoreItemCard } from '#/components/store/StoreItemCard'
import { StoreItemCards } from '#/components/store/StoreItemCards'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoreSearch } from './useStoreSearch'

export function StoreItemGrid({ search }: { search: StoreSearch }) {
  const { t } = useTranslator('storeRequestProvidableItemSearch')
  const { artistId, items, paging, onSelectItem } = search
  return (
    <StoreItemCards
      {...paging}
      nodes={items.map((item) => (
        <StoreItemCard key={item.id} artistId={artistId} item={item} onClick={onSelectItem} />
      ))}
      emptyMessage={t('itemEmpty')}
    />
  )
}
