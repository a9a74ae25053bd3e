import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, ItemImageArea } from 'quorel-ui'
import { DeliveryStatus } from '#/api/enumerations/owned-items'
import { useTranslator } from '#/i18n/useTranslator'
import { isDeliverySerialAlwaysShown } from '#/shell/config/tenantTraits'
import { isPast, useMoments } from '#/shell/data/clock'
import { DeliveryProgressStepper } from './DeliveryProgressStepper'
import { type Delivery, lastMoment } from './deliveries'
import { DeliveryBox, DeliveryFact } from './deliveryParts'

interface DeliveryItemCardProps {
  delivery: Delivery
  onApply: (delivery: Delivery) => void
}

export function DeliveryItemCard({ delivery, onApply }: DeliveryItemCardProps) {
  const { t } = useTranslator('deliveryManagement')
  return (
    <DeliveryBox label={delivery.item?.title}>
      <Goods delivery={delivery} />
      {delivery.formattedAppliedAt ? (
        <>
          <DeliveryProgressStepper step={delivery.status === DeliveryStatus.Shipped ? 1 : 0} />
          <DeliveryFact label={t('applicationDate')}>{delivery.formattedAppliedAt}</DeliveryFact>
          <DeliveryFact label={t('shippingAddress')}>
            {delivery.deliveryInfo?.address?.fullAddress}
          </DeliveryFact>
        </>
      ) : (
        <ApplyButton delivery={delivery} onApply={onApply} />
      )}
    </DeliveryBox>
  )
}

function Goods({ delivery: { item, itemSerial } }: { delivery: Delivery }) {
  const { t } = useTranslator('deliveryManagement')
  const unitName = itemSerial?.sku?.unitName
  const deadline = item?.receptionPeriod?.formattedEndedAt
  return (
    <Stack direction="row" sx={{ alignItems: 'flex-start', gap: 4 }}>
      <Stack sx={{ flex: 1, gap: 1, minWidth: 0 }}>
        <Typography variant="h5" component="h3">
          {item?.title}
        </Typography>
        {unitName && <Typography variant="body2">{unitName}</Typography>}
        {(!item?.hideSalesNumber || isDeliverySerialAlwaysShown()) && (
          <Typography variant="caption" color="textSecondary">
            {itemSerial?.formattedSerialNumber}
          </Typography>
        )}
        <Typography variant="caption">{item?.description}</Typography>
        {deadline && (
          <Typography variant="subtitle2" component="p" color="textSecondary" sx={{ mt: 1 }}>
            {`${t('applicationDeadLine')} ${deadline}`}
          </Typography>
        )}
      </Stack>
      <ItemImageArea size="small" src={item?.thumbnail?.front?.smallUri} />
    </Stack>
  )
}

function ApplyButton({ delivery, onApply }: DeliveryItemCardProps) {
  const { t } = useTranslator('deliveryManagement')
  const end = lastMoment(delivery)
  useMoments([end])
  const hasEnded = isPast(end)
  return (
    <Stack sx={{ alignItems: 'center', gap: 2 }}>
      <Button
        size="small"
        disabled={hasEnded}
        onClick={() => onApply(delivery)}
        sx={{ width: 'auto', minWidth: 130 }}
      >
        {t('btnApply')}
      </Button>
      {!hasEnded && (
        <Typography variant="caption" color="textSecondary">
          {t('note')}
        </Typography>
      )}
    </Stack>
  )
}
