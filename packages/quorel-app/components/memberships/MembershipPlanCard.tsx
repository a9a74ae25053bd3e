import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Divider } from 'quorel-ui'
import type { MouseEvent } from 'react'
import type { PendingPurchaseItemDetailFragment } from '#/api/fragments/store.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { VoucherButton } from '#/components/payment/VoucherButton'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { MembershipPlanStatusLabel } from './MembershipPlanStatusLabel'
import {
  type MembershipPlan,
  type MembershipProduct,
  type ProductWithPlan,
  planOffer,
  priceText,
  shownPlan,
  storeNotes,
} from './membershipPlan'

interface MembershipPlanCardProps {
  product: MembershipProduct
  /** What the user holds or is paying for. */
  activeProduct?: ProductWithPlan | null
  /** What the user changes to in the next period. */
  downgradeProduct?: ProductWithPlan | null
  expiredAt?: string | null
  patronType?: string | null
  /** Where a membership was bought inside the phone application. */
  store?: string | null
  pendingPurchasePatron?: Pick<PendingPurchaseItemDetailFragment, 'voucherUrl' | 'formattedExpiredAt'> | null
  loading?: boolean
  onClickButton: (event: MouseEvent<HTMLElement>, plan: MembershipPlan) => void
}

export function MembershipPlanCard({
  product,
  activeProduct,
  downgradeProduct,
  expiredAt,
  patronType,
  store,
  pendingPurchasePatron,
  loading,
  onClickButton,
}: MembershipPlanCardProps) {
  const { t } = useTranslator('artistMembership')
  const plan = shownPlan(product, activeProduct)
  if (!plan) return null

  const { planRelationship } = plan
  const { button, disabled, note } = planOffer(product, planRelationship, activeProduct, downgradeProduct)
  const price = priceText(product, activeProduct)
  const date = DateFormatter.formatDate(expiredAt) ?? ''
  const storeNote = store && storeNotes[store]

  return (
    <Card elevation={0} component="section" sx={{ p: 5, borderRadius: 2 }}>
      <Stack spacing={4}>
        <Stack spacing={2}>
          <Typography variant="h3" component="h2" sx={styleMixins.lineCamp(2)}>
            {product.title}
          </Typography>
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
            <Typography variant="h5" component="p" sx={{ textWrap: 'balance', wordBreak: 'auto-phrase' }}>
              {price.fee && `${t(price.fee)} `}
              {t(price.key, price)}
            </Typography>
            <MembershipPlanStatusLabel
              planRelationship={planRelationship || 'unjoined'}
              interval={plan.interval}
            />
          </Stack>
        </Stack>
        <Divider />
        <Typography variant="body2">{product.content}</Typography>
        {product.annualContent && (
          <div>
            <Typography variant="subtitle1" component="h3">
              {t('annualContentTitle')}
            </Typography>
            <Typography variant="body2">{product.annualContent}</Typography>
          </div>
        )}
        {(button || note) && <Divider />}
        {note && (
          <Typography variant="caption" color="textSecondary">
            {t(note, { expiredAt: date, title: downgradeProduct?.title ?? '' })}
          </Typography>
        )}
        {button && (
          <Stack spacing={3} sx={{ alignItems: 'center' }}>
            {(!patronType || patronType === 'stripe') && (
              <Button
                size="large"
                disabled={disabled}
                loading={loading}
                onClick={(event) => onClickButton(event, plan)}
                {...(button === 'cancelChange' && { color: 'inherit' as const })}
                sx={{
                  width: 'auto',
                  minWidth: 240,
                  ...(button === 'cancelChange' && { bgcolor: 'grey.100' }),
                }}
              >
                {t(button)}
              </Button>
            )}
            {storeNote && (
              <Typography variant="caption" color="textSecondary">
                {t(storeNote)}
              </Typography>
            )}
          </Stack>
        )}
        {planRelationship === 'konbini_waitingPayment' && (
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
            <Typography variant="subtitle1" component="p">
              {t('paymentDeadlineKonbini')}{' '}
              <Typography variant="inherit" noWrap component="span">
                {pendingPurchasePatron?.formattedExpiredAt}
              </Typography>
            </Typography>
            <VoucherButton voucherUrl={pendingPurchasePatron?.voucherUrl} sx={{ flexShrink: 0, mr: -2 }}>
              {t('confirmPayment')}
            </VoucherButton>
          </Stack>
        )}
        {planRelationship === 'stopping' && (
          <>
            <Divider />
            <Typography variant="subtitle1" component="p" color="error">
              {t('cancelSubscriptionNote', { expiredAt: date })}
            </Typography>
          </>
        )}
      </Stack>
    </Card>
  )
}
