import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, PointDisplay } from 'quorel-ui'
import type { ComponentProps } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { GachaTicketCountDisplay } from '../countBadges'
import type { Purse } from '../draw/drawRules'
import { GachaTicketPackList } from '../tickets/GachaTicketPackList'
import { CommercialLawLink } from './CommercialLawLink'

interface Props extends ComponentProps<typeof GachaTicketPackList> {
  open: boolean
  purse: Purse
  onBuyPoints: () => void
  onClose: () => void
}

export function GachaTicketPurchaseSheet({ open, purse, onBuyPoints, onClose, ...list }: Props) {
  const { t } = useTranslator('gachaDetail')
  return (
    <BottomSheetModal fitContent open={open} onClose={onClose}>
      <Stack
        id="purchaseGachaTicketDrawer"
        spacing={4}
        sx={{ px: 5, pt: 5, pb: `calc(12px + ${safeAreaInsets.safeAreaBottom})`, bgcolor: 'grey.50' }}
      >
        <Typography variant="h5" component="h2" align="center">
          {t('buyTicket')}
        </Typography>
        <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', columnGap: 3 }}>
          <GachaTicketCountDisplay ticket={purse.tickets} src={list.src} />
          <PointDisplay point={formatAmount(purse.balance)} />
          <Button size="small" onClick={onBuyPoints} sx={{ ml: 'auto', px: 3 }}>
            {t('buyPoints')}
          </Button>
        </Box>
        <GachaTicketPackList {...list} />
        <CommercialLawLink />
        <Button variant="text" onClick={onClose} sx={{ width: 1 }}>
          {t('cancel')}
        </Button>
      </Stack>
    </BottomSheetModal>
  )
}
