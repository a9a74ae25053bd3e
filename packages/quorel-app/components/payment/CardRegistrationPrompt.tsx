import { DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

/** Sends somebody who would pay by card, and has none, to the page that registers one. */
export function CardRegistrationPrompt({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('prepaidPointCharge')
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('CardRegisterModalTitle')}
      content={t('CardRegisterModalDescription')}
      buttons={
        <DialogButton href={routes.PaymentDetail} onClick={onClose}>
          {t('confirmRegisterModal')}
        </DialogButton>
      }
      cancelText={t('cancel')}
    />
  )
}
