import { DialogButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { MissingRegistration } from './revenueRules'

export function RevenueRegistrationPrompt({ missing }: { missing?: MissingRegistration }) {
  const { t } = useTranslator('consoleRevenue')
  const [dismissed, setDismissed] = useState<MissingRegistration>()
  if (!missing) return null
  return (
    <InformationModal
      open={missing !== dismissed}
      onClose={() => setDismissed(missing)}
      title={t(`${missing}ModalTitle`)}
      content={t(`${missing}ModalContent`)}
      cancelText={t('cancel')}
      buttons={
        <>
          {missing !== 'business' && (
            <DialogButton href={routes.ConsoleBankEdit}>{t('registerBankButton')}</DialogButton>
          )}
          {missing !== 'bank' && (
            <DialogButton href={routes.ConsoleBusinessEdit}>{t('registerBusinessButton')}</DialogButton>
          )}
        </>
      }
    />
  )
}
