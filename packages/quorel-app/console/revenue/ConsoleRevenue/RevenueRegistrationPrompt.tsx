import { Button, InformationModal } from 'quorel-ui'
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
            <Button size="large" href={routes.ConsoleBankEdit} sx={{ minWidth: 212 }}>
              {t('registerBankButton')}
            </Button>
          )}
          {missing !== 'bank' && (
            <Button size="large" href={routes.ConsoleBusinessEdit} sx={{ minWidth: 212 }}>
              {t('registerBusinessButton')}
            </Button>
          )}
        </>
      }
    />
  )
}
