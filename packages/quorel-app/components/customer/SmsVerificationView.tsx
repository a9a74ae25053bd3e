import Box from '@mui/material/Box'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import { SmsCodeForm, type SmsCodeFormProps } from './SmsCodeForm'

/** The code form as the content of a sheet. */
export function SmsVerificationView({ onClose, ...form }: SmsCodeFormProps & { onClose: () => void }) {
  const { t } = useTranslator('smsVerification')
  return (
    <>
      <ModalHeader back title={t('smsVerificationTitle')} onClose={onClose} />
      <Box sx={{ px: 5 }}>
        <SmsCodeForm {...form} />
      </Box>
    </>
  )
}
