import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, SkeletonText } from 'quorel-ui'
import type { SyntheticEvent } from 'react'
import { Money } from '#/components/billing/Money'
import { QuantityStepper } from '#/components/billing/QuantityStepper'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { PurchaseAction, PurchaseButton, PurchaseState } from './purchaseState'
import type { ShownItem } from './useStoreItem'

export const barSx = { px: 5, py: 3, gap: 2 }

export interface PurchaseControls {
  item: ShownItem
  purchase: PurchaseState
  quantity: number
  loading: boolean
  onChangeQuantity: (quantity: number) => void
  onPurchase: (action: PurchaseAction, event: SyntheticEvent) => void
}

export function StoreItemPurchaseBar(props: PurchaseControls) {
  const { item, purchase, loading, onPurchase } = props
  return (
    <Stack sx={barSx}>
      <Stack direction="row" sx={{ gap: 3, alignItems: 'center', justifyContent: 'space-between' }}>
        <Box sx={{ flexShrink: 0 }}>
          <UnitPrice purchase={purchase} />
          <Remainder item={item} purchase={purchase} />
        </Box>
        <Stack sx={{ alignItems: 'flex-end' }}>
          <Quantity {...props} />
          <LimitText item={item} purchase={purchase} />
        </Stack>
      </Stack>
      <StorePurchaseButtons {...purchase} loading={loading} onPurchase={onPurchase} />
    </Stack>
  )
}

export const UnitPrice = ({ purchase }: Pick<PurchaseControls, 'purchase'>) =>
  purchase.price ? <Money amount={purchase.price} unit={purchase.moneyUnit} /> : <span />

export const Quantity = ({ purchase, quantity, onChangeQuantity }: PurchaseControls) => (
  <QuantityStepper
    value={quantity}
    onMinus={() => onChangeQuantity(quantity - 1)}
    onPlus={() => onChangeQuantity(quantity + 1)}
    disabledPlus={purchase.disabled || purchase.maximum <= quantity}
  />
)

type Shown = Pick<PurchaseControls, 'item' | 'purchase'>

function Remainder({ item, purchase: { remaining, isStopped } }: Shown) {
  const { t } = useTranslator('storeItemDetail')
  if (remaining === null || item.hideSalesNumber) return null
  return (
    <Typography variant="caption" component="p" color="textSecondary">
      {t('remaining')}{' '}
      <Typography
        variant="inherit"
        component="span"
        color={!isStopped && remaining < 10 ? 'error' : 'textPrimary'}
      >
        {isStopped ? '-' : remaining}/{item.issuedNumber}
      </Typography>
    </Typography>
  )
}

function LimitText({
  item: { purchaseLimitPerOrder, purchaseLimitByUser },
  purchase: { limitByUser },
}: Shown) {
  const { t } = useTranslator('storeItemDetail')
  if (!purchaseLimitPerOrder && !purchaseLimitByUser) return null
  const limits = purchaseLimitPerOrder ? (limitByUser ? 'Both' : 'Order') : 'User'
  return (
    <Typography variant="caption" component="p" color="textSecondary" align="right">
      {t(`purchaseLimitText${limits}`, { purchaseLimitPerOrder, purchaseLimitByUser: limitByUser })}
    </Typography>
  )
}

type ButtonsProps = Pick<PurchaseControls, 'loading' | 'onPurchase'> & {
  buttons: readonly PurchaseButton[]
  disabled: boolean
}

export function StorePurchaseButtons({ buttons, disabled, loading, onPurchase }: ButtonsProps) {
  const { t } = useTranslator('storeItemDetail')
  return (
    <Stack direction="row" sx={{ gap: 2 }}>
      {buttons.map(({ label, action }, index) => (
        <Button
          key={action ?? label}
          size="large"
          fullWidth
          variant={index < buttons.length - 1 ? 'outlined' : 'contained'}
          disabled={disabled || !action}
          loading={loading}
          onClick={(event) => action && onPurchase(action, event)}
        >
          {t(label)}
        </Button>
      ))}
    </Stack>
  )
}

export function PreSaleBar({ item: { preSale } }: { item: ShownItem }) {
  const { t } = useTranslator('storeItemDetail')
  const route = preSale?.firstComeFirstServed ? routes.FirstComeFirstServedDetail : routes.LotteryDetail
  return (
    <Stack sx={barSx}>
      <Button size="large" href={generatePath(route, { preSaleId: preSale?.id ?? '' })}>
        {t('seePreSale')}
      </Button>
    </Stack>
  )
}

export const StoreItemPurchaseBarSkeleton = () => (
  <Stack direction="row" sx={{ ...barSx, alignItems: 'center' }}>
    <Box sx={{ flex: 1 }}>
      <SkeletonText variant="medium" numberOfLine={2} width="50%" lastWidth="25%" />
    </Box>
    <Skeleton variant="rectangular" width={160} height={38} />
  </Stack>
)
