import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { PointDisplay } from 'quorel-ui'
import type { PickupUserBoxFragment } from '#/api/fragments/events.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { TicketUsedChip } from '../TicketUsedChip'

export function TicketReceiveCard({ pickupUser }: { pickupUser: PickupUserBoxFragment }) {
  const { t } = useTranslator('consoleTicketReceives')
  const { id, eventId, collectionId, user, cartTransactionOrders: orders } = pickupUser
  const href = generatePath(routes.ConsoleTicketReceiveDetail, {
    eventId: eventId ?? '',
    collectionId: collectionId ?? '',
    pickupUserId: id,
  })
  const name = user?.fullName || user?.displayName
  const price = pickupUser.formattedActualTotalAmount ?? ''
  return (
    <ConsoleCard link={{ href, label: name }} sx={{ alignItems: 'center' }}>
      <Stack
        sx={{
          flex: 1,
          gap: 1,
          minWidth: 0,
          typography: 'caption',
          color: 'text.secondary',
          overflowWrap: 'anywhere',
        }}
      >
        <TicketUsedChip used={pickupUser.isCompleted} />
        <div>
          <Typography variant="h5" component="span" color="textPrimary">
            {name}
          </Typography>
          {user?.formattedPhoneNumber && (
            <Box component="span" sx={{ display: 'inline-block' }}>
              （{user.formattedPhoneNumber}）
            </Box>
          )}
        </div>
        <div>{user?.email}</div>
        <Box sx={{ color: 'text.primary', wordBreak: 'auto-phrase', ...styleMixins.lineCamp(3) }}>
          {pickupUser.itemsString}
        </Box>
      </Stack>
      {orders?.some(({ paymentType }) => paymentType === 'prepaid_point') ? (
        <PointDisplay point={price} />
      ) : (
        <Typography variant="h5" component="span" noWrap sx={{ flexShrink: 0 }}>
          {t('price', { price })}
        </Typography>
      )}
    </ConsoleCard>
  )
}
