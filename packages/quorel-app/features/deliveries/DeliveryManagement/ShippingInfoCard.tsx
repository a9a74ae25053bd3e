import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { VerificationBadge } from '#/components/customer/VerificationBadge'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import type { DeliveryManagementQuery } from './DeliveryManagement.generated'
import { DeliveryBox, DeliveryFact } from './deliveryParts'

interface ShippingInfoCardProps {
  user: DeliveryManagementQuery['user'] | undefined
  sending: boolean
  onVerify: () => void
}

const textButton = {
  variant: 'text',
  color: 'primary',
  size: 'small',
  sx: { width: 'auto', minWidth: 0, my: -2, mr: -2, px: 2 },
} as const

export function ShippingInfoCard({ user, sending, onVerify }: ShippingInfoCardProps) {
  const { t } = useTranslator('deliveryManagement')
  const track = useTrackWithKey()
  if (user === undefined) return <Skeleton variant="rounded" height={190} />
  const address = user?.address?.fullAddress
  return (
    <DeliveryBox label={t('shippingInfo')}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <Typography variant="h5" component="h2">
          {t('shippingInfo')}
        </Typography>
        <Button
          {...textButton}
          href={routes.DeliveryInfoSetting}
          onClick={() => track('click_registerShippingInfo', { type: address ? 'update' : 'register' })}
        >
          {t(address ? 'change' : 'register')}
        </Button>
      </Stack>
      {!user?.address && (
        <Typography variant="caption" color="error">
          {t('unregisteredShippingInfo')}
        </Typography>
      )}
      <DeliveryFact label={t('shippingAddress')} emptyText={t('unregisteredShippingAddress')}>
        {address}
      </DeliveryFact>
      <DeliveryFact
        label={t('phoneNumber')}
        emptyText={t('unregistered')}
        aside={
          <>
            <VerificationBadge isVerified={user?.isPhoneNumberVerified} UnverifiedIcon={Icons.Error} />
            {user?.phoneNumber && !user.isPhoneNumberVerified && (
              <Button {...textButton} loading={sending} onClick={onVerify}>
                {t('verify')}
              </Button>
            )}
          </>
        }
      >
        {user?.phoneNumber}
      </DeliveryFact>
    </DeliveryBox>
  )
}
