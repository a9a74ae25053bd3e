import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { missingRequirements } from '#/components/customer/missingRequirements'
import { useSendCode } from '#/components/customer/PhoneVerificationPrompt'
import { CardBrand } from '#/components/payment/CardBrand'
import { useTranslator } from '#/i18n/useTranslator'
import type { Order, StepProps } from './steps'

/** The requirements that the sheet has a step for. */
const collected = ['full_name', 'phone_number', 'address'] as const

const requiredBy = ({ personalInformationRequirements }: Order['item']) =>
  collected.filter((requirement) => personalInformationRequirements?.includes(requirement))

const canPay = ({ bill, balance, paymentSource }: Order) =>
  bill.unit === 'yen' ? !!paymentSource?.last4 : balance >= bill.total

/** What keeps the order from being sent. */
export const owedFor = (order: Order) => [
  ...missingRequirements(requiredBy(order.item), order.user),
  ...(canPay(order) ? [] : ['payment']),
]

export function OrderRows(props: StepProps) {
  const { item, user, bill, paymentSource, onNextStep, onOpenPointPurchaseDrawer } = props
  const { t } = useTranslator('storeItemDetail')
  const required = requiredBy(item)
  const toUserInfo = () => onNextStep('USER_INFO')

  return (
    <>
      {required.includes('full_name') && (
        <Row label={t('fullName')} request={t('registerName')} onClick={toUserInfo}>
          {user?.fullName}
        </Row>
      )}
      {required.includes('phone_number') && (
        <Row
          label={t('phoneNumber')}
          request={t('registerPhoneNumber')}
          onClick={toUserInfo}
          below={user?.phoneNumber && <Verification {...props} />}
        >
          {user?.formattedPhoneNumber}
        </Row>
      )}
      {required.includes('address') && (
        <Row
          label={t(item.type === ItemType.Merch ? 'merchDelivery' : 'ticketDelivery')}
          request={t('registerAddress')}
          onClick={() => onNextStep('DELIVERY_INFO')}
        >
          {user?.address?.fullAddress}
        </Row>
      )}
      {bill.unit === 'yen' ? (
        <Row
          label={t('paymentInfo')}
          request={t('registerPaymentInfo')}
          onClick={() => onNextStep('PAYMENT_CREATE')}
        >
          {paymentSource?.last4 && (
            <CardBrand card={paymentSource}>{t('last4', { number: paymentSource.last4 })}</CardBrand>
          )}
        </Row>
      ) : (
        <Row
          label={t('paymentInfo')}
          request={t('chargePoints')}
          onClick={onOpenPointPurchaseDrawer}
          // Nobody should buy points for it without knowing.
          below={!canPay(props) && item.isPremium && <MembersOnlyNote />}
        >
          {canPay(props) && t('point')}
        </Row>
      )}
    </>
  )
}

interface RowProps {
  label: string
  /** What the user has given; without it, the row asks for it. */
  children: ReactNode
  request: string
  /** May hold a button of its own. */
  below?: ReactNode
  onClick: () => void
}

const Row = ({ label, children, request, below, onClick }: RowProps) => (
  <Stack
    direction="row"
    sx={{
      position: 'relative',
      alignItems: 'center',
      gap: 3,
      py: 3,
      minHeight: 56,
      borderBottom: 1,
      borderColor: 'divider',
    }}
  >
    <ButtonBase
      onClick={onClick}
      // Its touch area is the whole row.
      sx={{
        position: 'static',
        flex: '0 0 84px',
        justifyContent: 'flex-start',
        '&::after': { content: '""', position: 'absolute', inset: 0, zIndex: 1 },
      }}
    >
      <Typography variant="caption" color="textSecondary" align="left">
        {label}
      </Typography>
    </ButtonBase>
    <Typography
      variant="body2"
      component="div"
      color={children ? undefined : 'primary'}
      sx={{ flex: 1, minWidth: 0 }}
    >
      {children || request}
      {below}
    </Typography>
    <Icons.Next fontSize="small" sx={{ color: children ? 'text.secondary' : 'primary.main' }} />
  </Stack>
)

function MembersOnlyNote() {
  const { t } = useTranslator('storeItemDetail')
  return (
    <Typography variant="caption" component="p" color="error">
      {t('needPatronErrorMessage')}
    </Typography>
  )
}

function Verification({ user, onNextStep }: StepProps) {
  const { t } = useTranslator('storeItemDetail')
  const { sending, send } = useSendCode(() => onNextStep('SMS_VERIFICATION'))
  const isVerified = user?.isPhoneNumberVerified
  const Mark = isVerified ? Icons.Success : Icons.Error
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 1 }}>
      <Mark sx={{ fontSize: 16, color: isVerified ? 'success.main' : 'error.main' }} />
      <Typography variant="caption" color={isVerified ? 'textSecondary' : 'error'}>
        {t(isVerified ? 'verified' : 'unverify')}
      </Typography>
      {!isVerified && (
        <Button
          variant="text"
          color="primary"
          size="small"
          loading={sending}
          onClick={send}
          sx={{ zIndex: 2 }}
        >
          {t('verify')}
        </Button>
      )}
    </Stack>
  )
}
