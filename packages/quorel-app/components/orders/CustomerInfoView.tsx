import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, TextLink } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import { type Buyer, missingOfBuyer } from './buyer'
import { OrderSection } from './OrderSection'

/** The steps of a checkout have the texts of these blocks in their own namespaces. */
export type OrderNamespace =
  'storePurchaseOrderDetail' | 'storeItemPurchaseProceed' | 'storeItemPurchaseConfirmation'

interface CustomerProps {
  customer?: Buyer | null
  /** Whether the phone number is verified is not shown, and counts for nothing. */
  hideVerified?: boolean
  /** Stands beside a number that isn't verified. */
  verifyButton?: ReactNode
  namespace?: OrderNamespace
}

interface CustomerInfoViewProps extends CustomerProps {
  personalInformationRequirements: readonly PersonalInformationRequirement[]
  rightLink?: string
}

export function CustomerInfoView({
  personalInformationRequirements: requirements,
  rightLink,
  ...rows
}: CustomerInfoViewProps) {
  const { t } = useTranslator(rows.namespace ?? 'storePurchaseOrderDetail')
  const isIncomplete = missingOfBuyer(requirements, rows.customer).some(
    (missing) => missing !== 'phone_number' || !rows.hideVerified,
  )
  const link = rightLink && (
    <TextLink href={rightLink} variant="subtitle1" color="primary">
      {t('storePurchaseOrderDetail:viewDetail')}
    </TextLink>
  )
  return (
    <OrderSection title={t('personalInfo')} action={link}>
      {isIncomplete && (
        <Typography variant="body2" color="error">
          {t('personalInfoError')}
        </Typography>
      )}
      <CustomerRows {...rows} shown={['full_name', 'phone_number', ...requirements]} />
    </OrderSection>
  )
}

export function CustomerRows({
  customer,
  shown,
  hideVerified,
  verifyButton,
  namespace = 'storePurchaseOrderDetail',
}: CustomerProps & { shown: readonly PersonalInformationRequirement[] }) {
  const { t } = useTranslator(namespace)
  const { fullName, address, phoneNumber, formattedPhoneNumber, isPhoneNumberVerified } = customer ?? {}
  const verification = isPhoneNumberVerified ? (
    <Mark icon={Icons.Success} color="success.main" text={t('verified')} />
  ) : (
    <>
      <Mark icon={Icons.Error} color="error.text" text={t('unverify')} />
      {phoneNumber && verifyButton}
    </>
  )
  return (
    <>
      {shown.includes('full_name') && (
        <Row label={t('familyName')} value={fullName} absent={t('unregisteredFullName')} />
      )}
      {shown.includes('address') && (
        <Row label={t('address')} value={address?.fullAddress} absent={t('unregisteredAddress')} />
      )}
      {shown.includes('phone_number') && (
        <Row label={t('phoneNumber')} value={formattedPhoneNumber || phoneNumber} absent={t('unregistered')}>
          {!hideVerified && verification}
        </Row>
      )}
    </>
  )
}

type RowProps = { label: string; value?: string | null; absent: string; children?: ReactNode }

const Row = ({ label, value, absent, children }: RowProps) => (
  <Stack sx={{ gap: 1 }}>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2, height: 20 }}>
      <Typography variant="subtitle2" component="h3" color="textSecondary">
        {label}
      </Typography>
      {children}
    </Stack>
    <Typography variant="body2" sx={{ overflowWrap: 'anywhere', color: value ? undefined : 'text.hint' }}>
      {value || absent}
    </Typography>
  </Stack>
)

const Mark = ({ icon: Icon, color, text }: { icon: typeof Icons.Error; color: string; text: string }) => (
  <Typography variant="caption" sx={{ display: 'flex', alignItems: 'center', gap: 1, color }}>
    <Icon sx={{ fontSize: 14, color }} />
    {text}
  </Typography>
)
