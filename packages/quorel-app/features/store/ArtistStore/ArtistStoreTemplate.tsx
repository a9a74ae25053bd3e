import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { Suspense } from 'react'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { SectionBox } from '#/components/layout/boxes'
import { SortMenu } from '#/components/menus/SortMenu'
import { onDemand, type ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { StoreBalanceChip } from '../StoreBalanceChip'
import { FoundItems, ItemPageRehearsal, StoreItemSearch } from './StoreItems'
import {
  RecentlyViewedCollectionsRow,
  RecentlyViewedItemsRow,
  StoreCollectionsRowSkeleton,
  StoreRows,
} from './storeRows'
import { type StoreSort, storeSorts, type useArtistStore } from './useArtistStore'

// Everybody fetches this tab when idle, and the rules of forms are several times its size.
const StoreKeywordSearchForm = onDemand(async () => ({
  default: (await import('./StoreKeywordSearchForm')).StoreKeywordSearchForm,
}))

const SearchPlaceholder = () => (
  <Box sx={{ py: 2 }}>
    <Box sx={{ height: 39, borderRadius: '22px', bgcolor: 'grey.50' }} />
  </Box>
)

const sorts = Object.keys(storeSorts) as StoreSort[]

export function ArtistStoreTemplate({ state, onSearch, onSort }: ViewProps<typeof useArtistStore>) {
  const { t } = useTranslator('artistStore')
  const { artistId } = state

  // With a key of its own its rows are replaced by the real ones, not moved to their places.
  const placeholder = (
    <Stack key="placeholder" spacing={7}>
      <StoreCollectionsRowSkeleton />
      {state.isSigned && <RecentlyViewedItemsRow artistId={artistId} loading />}
      {state.isSigned && <RecentlyViewedCollectionsRow artistId={artistId} loading />}
    </Stack>
  )

  return (
    <StoreItemSearch artistId={artistId} sort={state.sort}>
      <ArtistTabPage {...state.tab} title={t('title')} right={<StoreBalanceChip point={state.point} />}>
        <Box sx={{ px: 5, mb: 4 }}>
          <Suspense fallback={<SearchPlaceholder />}>
            <StoreKeywordSearchForm onSubmit={onSearch} />
          </Suspense>
        </Box>
        <Stack spacing={7} sx={{ pb: 5 }}>
          <PageState of={state.store} placeholder={placeholder}>
            {(store) => (
              <StoreRows
                artistId={artistId}
                collections={store.storeCollections}
                viewedItems={state.viewedItems}
                viewedCollections={state.viewedCollections}
              />
            )}
          </PageState>
          <SectionBox sx={{ px: 5, minHeight: '60dvh' }}>
            <Stack direction="row" sx={{ mb: 3, alignItems: 'center', justifyContent: 'space-between' }}>
              <Typography variant="h3" component="h2">
                {t('itemsForSale')}
              </Typography>
              <SortMenu
                options={sorts.map((value) => ({ value, label: t(value) }))}
                value={state.sort}
                onChange={onSort}
                startIcon={<Icons.Slider />}
              />
            </Stack>
            <FoundItems />
          </SectionBox>
        </Stack>
        <ItemPageRehearsal />
      </ArtistTabPage>
    </StoreItemSearch>
  )
}
