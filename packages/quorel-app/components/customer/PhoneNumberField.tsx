import Box from '@mui/material/Box'
import Drawer from '@mui/material/Drawer'
import Typography from '@mui/material/Typography'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { useState } from 'react'
import { useWatch } from 'react-hook-form'
import { useTranslator } from '#/i18n/useTranslator'
import { formatPhoneNumber } from '#/shell/data/amounts'
import { PersonalInfoTextField } from './PersonalInfoTextField'
import { PhoneVerificationPrompt } from './PhoneVerificationPrompt'
import { SmsVerificationView } from './SmsVerificationView'
import { VerificationBadge } from './VerificationBadge'

export interface PhoneVerification {
  /** Opens the prompt. The number must be saved by then: the code goes to the one that the service holds. */
  needVerifyPhoneNumber?: boolean
  onChangeNeedVerifyPhoneNumber?: (needed: false) => void
  /** Follows a good code; the stored user is verified by then. */
  onVerified?: () => unknown
}

interface PhoneNumberTitleProps {
  isPhoneNumberVerified?: boolean | null
  isRequired?: boolean
}

interface PhoneNumberFieldProps extends PhoneVerification, PhoneNumberTitleProps {
  /** The stored number, shown while it is verified. */
  formattedPhoneNumber?: string | null
}

/** The field `phoneNumber` of the form around it. A verified number can't be changed here. */
export function PhoneNumberField({
  formattedPhoneNumber,
  isPhoneNumberVerified,
  isRequired,
  ...verification
}: PhoneNumberFieldProps) {
  const { t } = useTranslator('personalInfoSettings')
  const typed: string | undefined = useWatch({ name: 'phoneNumber' })
  const title = <PhoneNumberTitle isPhoneNumberVerified={isPhoneNumberVerified} isRequired={isRequired} />
  return (
    <>
      {isPhoneNumberVerified ? (
        // As high as the field, which stands here until the number is known.
        <Box sx={{ mb: '39px' }}>
          <FieldTitle>{title}</FieldTitle>
          <Typography sx={{ py: 3 }}>{formattedPhoneNumber}</Typography>
        </Box>
      ) : (
        <PersonalInfoTextField
          name="phoneNumber"
          type="tel"
          autoComplete="tel-national"
          placeholder={t('phoneNumberPlaceholder')}
          titleProps={{ children: title }}
          slotProps={{ htmlInput: { inputMode: 'numeric' } }}
        />
      )}
      <PhoneVerificationSheet {...verification} phoneNumber={formatPhoneNumber(typed)} />
    </>
  )
}

function PhoneNumberTitle({ isPhoneNumberVerified: isVerified, isRequired }: PhoneNumberTitleProps) {
  const { t } = useTranslator('personalInfoSettings')
  return (
    <Box component="span" sx={{ display: 'flex', alignItems: 'center', gap: 1, width: 1 }}>
      {t('phoneNumber')}
      {isRequired && (
        <Typography variant="caption" color="error">
          {t('required')}
        </Typography>
      )}
      <VerificationBadge isVerified={isVerified} />
    </Box>
  )
}

/** The prompt, and after it the sheet that takes the code. */
export function PhoneVerificationSheet({
  phoneNumber,
  needVerifyPhoneNumber = false,
  onChangeNeedVerifyPhoneNumber,
  onVerified,
}: PhoneVerification & { phoneNumber: string }) {
  const { t } = useTranslator('personalInfoSettings')
  const [open, setOpen] = useState(false)
  const closePrompt = () => onChangeNeedVerifyPhoneNumber?.(false)
  const close = () => setOpen(false)
  return (
    <>
      <PhoneVerificationPrompt
        open={needVerifyPhoneNumber}
        content={
          <Typography variant="body2" align="left" sx={{ mb: 7 }}>
            {t('verifyDesc2', { phoneNumber })}
          </Typography>
        }
        onClose={closePrompt}
        onSent={() => {
          closePrompt()
          setOpen(true)
        }}
      />
      {/* Above the prompt, and above a form that is a modal itself. */}
      <Drawer open={open} onClose={close} sx={{ zIndex: ({ zIndex }) => zIndex.modal + 3 }}>
        <Box sx={{ height: '90dvh', bgcolor: 'background.default' }}>
          <SmsVerificationView
            phoneNumber={phoneNumber}
            onClose={close}
            onVerified={() => {
              close()
              return onVerified?.()
            }}
          />
        </Box>
      </Drawer>
    </>
  )
}
