import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import { Button, Icons } from 'quorel-ui'
import { VerificationBadge } from '#/components/customer/VerificationBadge'
import { useFormFrame } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { formatAddress, PostalCodeFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { formatPhoneNumber } from '#/shell/data/amounts'
import { InfoSection } from './InfoSection'
import type { PersonalInfoValues } from './personalInfoValues'

interface Props {
  values: PersonalInfoValues
  isPhoneNumberVerified?: boolean | null
  onBack: () => void
}

/** What was entered, inside the form that sends it. */
export function PersonalInfoConfirmView({ values, isPhoneNumberVerified, onBack }: Props) {
  const { t } = useTranslator('personalInfoSettings')
  const { sending } = useFormFrame()
  return (
    <Stack divider={<Divider sx={{ mb: 5 }} />}>
      <InfoSection title={t('fullNameTitle')}>{values.fullName}</InfoSection>
      <InfoSection title={t('birthdayTitle')}>{values.birthday}</InfoSection>
      <InfoSection title={t('gender')}>{t(values.gender ?? 'none')}</InfoSection>
      <InfoSection
        title={t('phoneNumber')}
        aside={<VerificationBadge isVerified={isPhoneNumberVerified} VerifiedIcon={Icons.Success} />}
      >
        {formatPhoneNumber(values.phoneNumber)}
      </InfoSection>
      <InfoSection title={t('shippingAddress')}>
        {`${PostalCodeFormatter.format(values.postalCode)}\n${formatAddress(values)}`}
      </InfoSection>
      <Stack sx={{ alignItems: 'center', gap: 4, mt: 3 }}>
        <SubmitButton />
        <Button variant="text" size="main" disabled={sending} onClick={onBack}>
          {t('close')}
        </Button>
      </Stack>
    </Stack>
  )
}
