import Avatar from '@mui/material/Avatar'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageAreaSkeleton } from 'quorel-ui'
import { Money } from '#/components/billing/Money'
import type { ViewProps } from '#/components/page'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleItemPicture } from '#/console/shared/items/ConsoleItemRow'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { useConsoleItemOrders } from './useConsoleItemOrders'

type Props = ViewProps<typeof useConsoleItemOrders>

export function ConsoleItemOrdersTemplate({ state }: Props) {
  const { t } = useTranslator('consoleItemOrders')
  return (
    <ConsolePage margin back={routes.ConsoleItems} title={t('title')}>
      <ConsoleList list={state.orders} skeleton={<ItemOrderCardSkeleton />} emptyMessage={t('emptyData')}>
        {(order) => <ItemOrderCard key={order.id} order={order} />}
      </ConsoleList>
    </ConsolePage>
  )
}

const row = { alignItems: 'center', justifyContent: 'space-between', gap: 3 }

function ItemOrderCard({ order }: { order: Props['state']['orders']['items'][number] }) {
  const { t } = useTranslator('consoleItemOrders')
  const { item, prepaidPoint, purchaseNumber } = order
  const unitName = order.serials?.[0]?.sku?.unitName
  return (
    <ConsoleCard>
      <ConsoleItemPicture src={item?.thumbnail?.front?.smallUri} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 2 }}>
        <Typography variant="h6" component="h2" noWrap>
          {item?.title}
        </Typography>
        {unitName && (
          <Typography variant="caption" color="textSecondary">
            {unitName}
          </Typography>
        )}
        <Stack direction="row" sx={row}>
          <Money
            amount={prepaidPoint ?? order.price ?? 0}
            unit={typeof prepaidPoint === 'number' ? 'points' : 'yen'}
          />
          {!!purchaseNumber && (
            <Typography variant="body2">{t('quantity', { number: purchaseNumber })}</Typography>
          )}
        </Stack>
        <Stack direction="row" sx={row}>
          <Avatar src={order.user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
          <Typography variant="caption" color="textSecondary">
            {order.formattedCreatedAt}
          </Typography>
        </Stack>
      </Stack>
    </ConsoleCard>
  )
}

const ItemOrderCardSkeleton = () => (
  <ConsoleCard>
    <ItemImageAreaSkeleton size="small" />
    <Stack sx={{ flex: 1, gap: 2 }}>
      <Skeleton variant="medium" width="75%" />
      <Skeleton variant="medium" width="25%" />
      <Stack direction="row" sx={row}>
        <Skeleton variant="large" width="30%" />
        <Skeleton variant="small" width="15%" />
      </Stack>
      <Stack direction="row" sx={row}>
        <Skeleton variant="circular" width={28} height={28} />
        <Skeleton variant="small" width="40%" />
      </Stack>
    </Stack>
  </ConsoleCard>
)
