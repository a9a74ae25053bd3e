import Box from '@mui/material/Box'
import type { ViewProps } from '#/components/page'
import { StoreBalanceChip } from '../StoreBalanceChip'
import { StoreItemGrid } from '../StoreItemGrid'
import { StorePage } from '../StorePage'
import type { useStoreRequestProvidableItemSearch } from './useStoreRequestProvidableItemSearch'

export const StoreRequestProvidableItemSearchTemplate = ({
  state,
}: ViewProps<typeof useStoreRequestProvidableItemSearch>) => (
  <StorePage
    artistId={state.artistId}
    header={{ title: state.keyword, right: <StoreBalanceChip point={state.point} /> }}
  >
    <Box sx={{ py: 4 }}>
      <StoreItemGrid search={state.search} />
    </Box>
  </StorePage>
)
