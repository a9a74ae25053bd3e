import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, ItemImageArea, PointDisplay } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { PickupUserDetailFragment as PickupUser } from '#/api/fragments/events.generated'
import { getSkuAwarePrice } from '#/components/items/sku'
import { styleMixins } from '#/components/layout/styleMixins'
import { RowPicture } from '#/components/media/RowPicture'
import { pickupGoods } from '#/components/orders/pickupGoods'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { InfoRow } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { TicketUsedChip } from '../TicketUsedChip'
import type { useConsoleTicketReceiveDetail } from './useConsoleTicketReceiveDetail'

type Item = NonNullable<NonNullable<PickupUser['userItems']>[number]['item']>
type Props = ViewProps<typeof useConsoleTicketReceiveDetail>

export function ConsoleTicketReceiveDetailTemplate({ state, ...actions }: Props) {
  const { t } = useTranslator('consoleTicketReceiveDetail')
  const sections = (ticket: ReactNode, customer: ReactNode) => (
    <Stack sx={{ gap: 3, py: 5 }}>
      <Typography variant="h4" component="h2">
        {t('ticketIHave')}
      </Typography>
      {ticket}
      <Typography variant="h4" component="h2" sx={{ mt: 4 }}>
        {t('customerInfo')}
      </Typography>
      {customer}
    </Stack>
  )
  return (
    <ConsolePage back={generatePath(routes.ConsoleTicketReceives, state.ids)} title={t('title')} margin>
      <PageState
        of={state.pickupUser}
        placeholder={sections(
          <Skeleton variant="rounded" height={360} />,
          <Skeleton variant="rounded" height={220} />,
        )}
      >
        {(pickupUser) =>
          sections(
            <TicketReceiveTicketCard pickupUser={pickupUser} {...actions} />,
            <TicketReceiveCustomerInfo user={pickupUser.user} />,
          )
        }
      </PageState>
    </ConsolePage>
  )
}

function TicketReceiveTicketCard({
  pickupUser,
  onUseTickets,
  onUnuseTickets,
}: Omit<Props, 'state'> & { pickupUser: PickupUser }) {
  const { t } = useTranslator('consoleTicketReceiveDetail')
  const { isCompleted, user, collection } = pickupUser
  return (
    <ConsoleCard sx={{ flexDirection: 'column', p: 4, overflowWrap: 'anywhere' }}>
      <TicketUsedChip used={isCompleted} />
      <Typography variant="body2">
        {t('receiptDate')} <b>{pickupUser.formattedPickupStartEndTime}</b>
      </Typography>
      <div>
        <Typography variant="h3" component="p">
          {user?.fullName}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('accountName')}: {user?.displayName}
        </Typography>
      </div>
      <Typography variant="h5" component="h3">
        {collection?.title}
      </Typography>
      {pickupGoods(pickupUser).map(({ key, ...line }) => (
        <TicketReceiveItemRow key={key} {...line} />
      ))}
      <Button
        size="large"
        fullWidth
        variant={isCompleted ? 'outlined' : 'contained'}
        onClick={isCompleted ? onUnuseTickets : onUseTickets}
        sx={{ mt: 2 }}
      >
        {t(isCompleted ? 'leaveUnused' : 'markUsed')}
      </Button>
    </ConsoleCard>
  )
}

function TicketReceiveItemRow({ item, quantity }: { item: Item; quantity: number }) {
  const { t } = useTranslator('consoleTicketReceiveDetail')
  const price = getSkuAwarePrice(item).formattedPrice
  const picture = item.thumbnail?.front?.mediumUri
  return (
    <Stack direction="row" sx={{ gap: 3 }}>
      {picture ? <ItemImageArea size="small" src={picture} /> : <RowPicture width={60} height={96} />}
      <Stack sx={{ flex: 1, gap: 1, minWidth: 0, typography: 'body2' }}>
        <Box sx={styleMixins.lineCamp(2)}>{item.title}</Box>
        <Box sx={{ flex: 1, color: 'text.secondary' }}>{item.sku?.unitName}</Box>
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
          {item.paymentType === 'prepaid_point' ? (
            <PointDisplay point={price} size="small" />
          ) : (
            <span>{t('itemPrice', { price })}</span>
          )}
          <Typography variant="h4" component="span">
            {t('itemQuantity', { quantity })}
          </Typography>
        </Stack>
      </Stack>
    </Stack>
  )
}

function TicketReceiveCustomerInfo({ user }: Pick<PickupUser, 'user'>) {
  const { t } = useTranslator('consoleTicketReceiveDetail')
  const facts = [
    ['shippingAddress', user?.address?.fullAddress],
    ['phoneNumber', user?.formattedPhoneNumber],
    ['email', user?.email],
  ] as const
  return (
    <Box sx={{ px: 4, py: 1, border: 1, borderColor: 'grey.100', borderRadius: 2 }}>
      {facts.map(([text, value]) => (
        <InfoRow key={text} label={t(text)} stacked fallback="">
          {value}
        </InfoRow>
      ))}
    </Box>
  )
}
