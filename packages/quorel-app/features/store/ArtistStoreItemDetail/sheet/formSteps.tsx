import { useMutation } from '@apollo/client/react'
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useState } from 'react'
import { UpdateUserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import { CustomerInfoForm } from '#/components/customer/CustomerInfoForm'
import { DeliveryAddressForm } from '#/components/customer/DeliveryAddressForm'
import { deliveryInput } from '#/components/customer/deliveryInput'
import { PhoneVerificationPrompt } from '#/components/customer/PhoneVerificationPrompt'
import { SmsVerificationView } from '#/components/customer/SmsVerificationView'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { CardRegistrationForm } from '#/components/payment/CardRegistrationForm'
import { useRegisterCard } from '#/components/payment/useRegisterCard'
import { useTranslator } from '#/i18n/useTranslator'
import type { StepProps } from './steps'

const FormStep = ({
  title,
  onBack,
  children,
}: {
  title: string
  onBack: () => void
  children: ReactNode
}) => (
  <>
    <ModalHeader back title={title} onClose={onBack} />
    <Box sx={{ px: 5 }}>{children}</Box>
  </>
)

export function StoreUserInfoStep({ user, onBack, onNextStep }: StepProps) {
  const { t } = useTranslator('storeUserInfo')
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  const [isVerifying, setVerifying] = useState(false)
  return (
    <FormStep title={t('title')} onBack={onBack}>
      <Typography variant="body2" sx={{ my: 5 }}>
        {t('userInfoNote')}
      </Typography>
      <CustomerInfoForm
        deliveryInfo={user}
        onSubmitSetting={async (values, loaded) => {
          const { data } = await update({ variables: deliveryInput(loaded, values) })
          if (data?.updateUserDeliveryInfo?.isPhoneNumberVerified) onBack()
          else setVerifying(true)
        }}
      />
      <PhoneVerificationPrompt
        open={isVerifying}
        content={t('verifyDesc2', { phoneNumber: user?.formattedPhoneNumber ?? '' })}
        onSent={() => onNextStep('SMS_VERIFICATION')}
        onClose={() => setVerifying(false)}
      />
    </FormStep>
  )
}

export const SmsVerificationStep = ({ user, onBack }: StepProps) => (
  <SmsVerificationView phoneNumber={user?.formattedPhoneNumber} onVerified={onBack} onClose={onBack} />
)

export function DeliveryAddressStep({ user, onBack }: StepProps) {
  const { t } = useTranslator('storeItemDetail')
  const [update] = useMutation(UpdateUserDeliveryInfoDocument)
  return (
    <FormStep title={t('deliveryInfoTitle')} onBack={onBack}>
      <Box sx={{ pt: 5 }}>
        <DeliveryAddressForm
          deliveryInfo={user}
          onSubmitSetting={(address, loaded) => update({ variables: deliveryInput(loaded, { address }) })}
          onClose={onBack}
        />
      </Box>
    </FormStep>
  )
}

export function PaymentCreateStep({ onBack }: StepProps) {
  const { t } = useTranslator('storeItemDetail')
  const registerCard = useRegisterCard()
  return (
    <FormStep title={t('paymentCreateTitle')} onBack={onBack}>
      <CardRegistrationForm onSubmitCreatePayment={(entry) => registerCard(entry).then(onBack)} />
    </FormStep>
  )
}
