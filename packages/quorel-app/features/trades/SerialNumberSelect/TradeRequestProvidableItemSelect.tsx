import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { ItemTileGrid } from '#/components/items/ItemTileGrid'
import { OwnedItemTile } from '#/components/items/OwnedItemTile'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useTradeRequestWizard } from './useTradeRequestWizard'

export default function TradeRequestProvidableItemSelect({
  state,
  onNext,
  onBack,
}: ViewProps<typeof useTradeRequestWizard>) {
  const { t } = useTranslator('tradeRequestProvidableItemSelect')
  const { items, paging, isEmpty } = state.tradable
  return (
    <BaseLayout margin header={{ back: true, onBack, title: t('title') }}>
      {!isEmpty && (
        <Box sx={{ py: 4 }}>
          <Typography variant="body2" color="textSecondary">
            {t('selectTheItem')}
          </Typography>
          <Typography variant="h4" component="h2" sx={{ mt: 4 }}>
            {t('itemsTradeable')}
          </Typography>
        </Box>
      )}
      <ItemTileGrid
        nodes={items.map(({ id, item, number }) => (
          <OwnedItemTile
            key={id}
            item={item}
            ownedCount={number}
            onClick={() => onNext({ itemId: item?.id })}
          />
        ))}
        emptyMessage={
          <>
            <EmptyMessage>{t('emptyMessage')}</EmptyMessage>
            <Typography
              variant="body2"
              color="textSecondary"
              sx={{ p: 4, borderRadius: 2, bgcolor: 'grey.50' }}
            >
              {t('explanationMessage')}
            </Typography>
          </>
        }
        {...paging}
      />
    </BaseLayout>
  )
}
