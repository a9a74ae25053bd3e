import Box from '@mui/material/Box'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { StoreCollectionCard, StoreCollectionCardSkeleton } from '#/components/store/StoreCollectionCard'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreBalanceChip } from '../StoreBalanceChip'
import { StorePage } from '../StorePage'
import type { useStoreCollectionsSelect } from './useStoreCollectionsSelect'

const grid = { display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: 3, pt: 2 }

export function StoreCollectionsSelectTemplate({ state }: ViewProps<typeof useStoreCollectionsSelect>) {
  const { t } = useTranslator('storeCollectionsSelect')
  const { artistId } = state
  return (
    <StorePage
      artistId={artistId}
      header={{
        title: t('title'),
        defaultBackPage: generatePath(routes.ArtistStore, { artistId }),
        right: <StoreBalanceChip point={state.point} />,
      }}
    >
      <InfiniteList
        {...state.paging}
        nodes={state.collections.map((collection) => (
          <StoreCollectionCard
            key={collection.id}
            collection={collection}
            conductorName="storeCollectionList"
          />
        ))}
        emptyMessage={t('emptyMessage')}
        hiddenLoading
        component={Box}
        componentProps={{ sx: grid }}
        loadingComponent={
          <Repeated times={6} spacing={0} sx={grid}>
            <StoreCollectionCardSkeleton />
          </Repeated>
        }
      />
    </StorePage>
  )
}
