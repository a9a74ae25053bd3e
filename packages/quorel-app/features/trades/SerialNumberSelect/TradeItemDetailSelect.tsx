import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { ItemDetailBody, ItemDetailBodySkeleton } from '#/components/items/ItemDetailBody'
import { isTradeBlocked } from '#/components/items/itemRecords'
import { BaseLayout } from '#/components/layout/BaseLayout'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import type { useTradeRequestWizard } from './useTradeRequestWizard'

export default function TradeItemDetailSelect({
  state: { own },
  onNext,
  onBack,
}: ViewProps<typeof useTradeRequestWizard>) {
  const { t } = useTranslator('tradeItemDetailSelect')
  const bar = (
    <Box sx={{ px: 5, py: 3, textAlign: 'center' }}>
      {isTradeBlocked(own.data) ? (
        <Typography variant="body2" sx={{ color: 'text.hint' }}>
          {t('unableSelect')}
        </Typography>
      ) : (
        <Button size="main" disabled={!own.data} onClick={() => onNext({})}>
          {t('selectItem')}
        </Button>
      )}
    </Box>
  )
  return (
    <BaseLayout margin header={{ back: true, onBack, title: t('title') }} customNavigation={bar}>
      <Box sx={{ py: 4 }}>
        <PageState of={own} placeholder={<ItemDetailBodySkeleton hiddenSupplementLink />}>
          {(holding) => <ItemDetailBody userItem={holding} viewable hiddenSupplementLink />}
        </PageState>
      </Box>
    </BaseLayout>
  )
}
