import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Drawer from '@mui/material/Drawer'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import { Fragment, useState } from 'react'
import { Money } from '#/components/billing/Money'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { waysToPay } from '#/components/payment/waysToPay'
import { AmountRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { type CheckoutBill, type CheckoutLine, feesOf } from './checkoutBill'
import { OrderSection } from './OrderSection'

/** What a line without a name is called. */
const defaultLabelsOf = ({ way }: CheckoutBill) =>
  ({
    products: 'productPrice',
    collection: 'systemFee',
    shipping: 'deliveryFee',
    payment: waysToPay[way].fee?.name ?? 'fee',
  }) as const

interface PurchaseFeeSummaryProps {
  bill: CheckoutBill
  refundedAmount?: number | null
}

export function PurchaseFeeSummary({ bill, refundedAmount }: PurchaseFeeSummaryProps) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const [open, setOpen] = useState(false)
  const { unit, total } = bill
  const fees = feesOf(bill)
  const inYen = unit === 'yen'
  const defaultLabels = defaultLabelsOf(bill)

  return (
    <Stack sx={{ gap: 3 }}>
      <AmountRow label={t('productPrice')}>
        <Money amount={total - fees.total} unit={unit} size="small" />
      </AmountRow>
      {fees.total !== 0 && (
        <Stack sx={{ gap: 2 }}>
          <Stack direction="row" sx={{ alignItems: 'center', height: 20 }}>
            <Typography variant="body2">{t('fee')}</Typography>
            <IconButton.Info size="small" aria-label={t('feeBreakdown')} onClick={() => setOpen(true)} />
          </Stack>
          {fees.lines.map(({ kind, label, amount }, index) => (
            <Box key={index} sx={{ pl: 3 }}>
              <AmountRow label={t('labelled', { label: label || t(defaultLabels[kind]), value: '' })}>
                <Money amount={amount} unit={unit} size="small" plain={kind !== 'collection'} />
              </AmountRow>
            </Box>
          ))}
        </Stack>
      )}
      <AmountRow label={<b>{t(inYen ? 'paymentAmount' : 'paymentAmountPoint')}</b>}>
        <Box component={refundedAmount ? 's' : 'div'}>
          <Money amount={total} unit={unit} />
        </Box>
      </AmountRow>
      {!!refundedAmount && (
        <AmountRow label={<b>{t(inYen ? 'refundAmount' : 'refundPoints')}</b>}>
          <Money amount={refundedAmount} unit={unit} plain />
        </AmountRow>
      )}
      <FeeBreakdownSheet open={open} onClose={() => setOpen(false)} bill={bill} />
    </Stack>
  )
}

function FeeBreakdownSheet({ bill, ...drawer }: { open: boolean; onClose: () => void; bill: CheckoutBill }) {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { lines, unit, total } = feesOf(bill)
  const ofKind = (kind: CheckoutLine['kind']) => lines.filter((line) => line.kind === kind)
  const entries = [
    ...ofKind('collection')
      .filter(({ amount }) => amount)
      .map((line) => ({
        ...line,
        title: line.collectionTitle && t('jointFoodFee', { name: line.collectionTitle }),
      })),
    ...ofKind('payment').map((line) => ({ ...line, title: t('otherFee') })),
    ...ofKind('shipping').map((line) => ({ ...line, title: '' })),
  ]
  const defaultLabels = defaultLabelsOf(bill)
  const money = { unit, size: 'small', yenSign: '￥' } as const

  return (
    <Drawer {...drawer} slotProps={{ paper: { role: 'dialog', 'aria-label': t('feeBreakdown') } }}>
      <ModalHeader title={t('feeBreakdown')} onClose={drawer.onClose} />
      <Stack sx={{ gap: 4, p: 5, overflowY: 'auto' }}>
        {entries.map(({ kind, title, label, amount, note }, index) => (
          <Fragment key={index}>
            <Stack sx={{ gap: 1 }}>
              {title && (
                <Typography variant="subtitle1" component="h3">
                  {title}
                </Typography>
              )}
              <AmountRow label={label || t(defaultLabels[kind])}>
                <Money {...money} amount={amount} plain />
              </AmountRow>
              {note && (
                <Typography variant="caption" color="textSecondary">
                  {note}
                </Typography>
              )}
            </Stack>
            <Divider />
          </Fragment>
        ))}
        <AmountRow label={<b>{t('total')}</b>}>
          <Money {...money} amount={total} />
        </AmountRow>
        <Button size="main" onClick={drawer.onClose} sx={{ my: 3, flexShrink: 0 }}>
          {t('ok')}
        </Button>
      </Stack>
    </Drawer>
  )
}

export function PurchaseDetailSection(summary: PurchaseFeeSummaryProps) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  return (
    <OrderSection title={t('purchaseDetail')}>
      <PurchaseFeeSummary {...summary} />
    </OrderSection>
  )
}
