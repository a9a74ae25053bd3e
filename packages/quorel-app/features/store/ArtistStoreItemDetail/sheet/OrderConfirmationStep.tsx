import Box from '@mui/material/Box'
import Collapse from '@mui/material/Collapse'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton, ItemImageArea, LongPressButton } from 'quorel-ui'
import { useState } from 'react'
import type { Bill } from '#/components/billing/bill'
import { Money } from '#/components/billing/Money'
import { styleMixins } from '#/components/layout/styleMixins'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import { OrderRows, owedFor } from './OrderRows'
import type { StepProps } from './steps'

const yenSign = '￥'

export function OrderConfirmationStep(props: StepProps) {
  const { item, bill, lack, ordering, onClose, onNextStep, onPurchaseItem } = props
  const { t } = useTranslator('storeItemDetail')
  return (
    <>
      <ModalHeader title={t('itemDetailTitle')} onClose={onClose} />
      <Box sx={{ px: 5 }}>
        <OrderItemSummary {...props} />
        <Divider />
        <Box inert={ordering}>
          <OrderRows {...props} />
        </Box>
        <Total bill={bill} />
        <Stack sx={{ alignItems: 'center', gap: 3, py: 6 }}>
          {item.metadata?.ticket?.note && (
            <Typography variant="caption" color="textSecondary">
              {t('agreeNotes')}
            </Typography>
          )}
          {lack && !ordering && (
            <Typography variant="body2" color="error" align="center" role="alert">
              {t(lack)}
            </Typography>
          )}
          <LongPressButton
            disabled={!!lack || owedFor(props).length > 0}
            onSubmit={() => onPurchaseItem(() => onNextStep('COMPLETION'))}
          >
            {t('confirmOrder')}
          </LongPressButton>
          <Button variant="text" disabled={ordering} onClick={onClose}>
            {t('back')}
          </Button>
        </Stack>
      </Box>
    </>
  )
}

function OrderItemSummary({ item, sku, price, quantity, bill }: StepProps) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <Stack direction="row" sx={{ gap: 4, py: 4, alignItems: 'center' }}>
      <ItemImageArea size="small" src={item.thumbnail?.front?.mediumUri} />
      <Stack sx={{ gap: 1, minWidth: 0 }}>
        <Typography variant="h6" component="p" sx={styleMixins.lineCamp(2)}>
          {item.title}
        </Typography>
        {sku && (
          <Typography variant="caption" color="textSecondary">
            {sku.unitName}
          </Typography>
        )}
        <Money amount={price} unit={bill.unit} yenSign={yenSign} size="small" />
        <Typography variant="caption">{t('quantity', { quantity })}</Typography>
      </Stack>
    </Stack>
  )
}

const spread = { alignItems: 'center', justifyContent: 'space-between', gap: 2 }

function Total({ bill: { unit, lines, total } }: { bill: Bill }) {
  const { t } = useTranslator('storeItemDetail')
  const [isOpen, setOpen] = useState(false)
  const label = t(unit === 'yen' ? 'paymentAmount' : 'paymentPoints')
  const Toggle = isOpen ? IconButton.UpArrow : IconButton.DownArrow
  return (
    <Box role="group" aria-label={label} sx={{ pt: 4 }}>
      <Stack direction="row" sx={spread}>
        <Typography variant="h5" component="p" sx={{ flex: 1 }}>
          {label}
        </Typography>
        <Money amount={total} unit={unit} yenSign={yenSign} />
        <Toggle
          size="small"
          aria-label={t('breakdown')}
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
          sx={{ mr: -1 }}
        />
      </Stack>
      <Collapse in={isOpen} unmountOnExit>
        <Stack sx={{ gap: 2, mt: 2, p: 3, borderRadius: 2, bgcolor: 'grey.50' }}>
          {lines.map((line, index) => (
            <Stack key={index} direction="row" sx={spread}>
              <Typography variant="caption">{line.label}</Typography>
              <Money amount={line.amount} unit={unit} yenSign={yenSign} size="small" />
            </Stack>
          ))}
        </Stack>
      </Collapse>
    </Box>
  )
}
