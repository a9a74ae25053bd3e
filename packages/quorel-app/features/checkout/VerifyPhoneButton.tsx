/*
 * Draws the small button that starts the verification of a phone number, and shows it as loading
 * while the code is on its way.
 */
import { Button } from 'quorel-ui'
import { useSendCode } from '#/components/customer/PhoneVerificationPrompt'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

/** Sends the code, and opens the page that takes it. */
export function VerifyPhoneButton() {
  const { t } = useTranslator('storeItemPurchaseProceed')
  const { router } = useRouteNavigation()
  // Pushed and not replaced, so that going back returns to the checkout.
  const { sending, send } = useSendCode(() => router.push(routes.SMSVerification))
  return (
    <Button variant="text" size="small" color="primary" loading={sending} onClick={send} sx={{ ml: 'auto' }}>
      {t('verify')}
    </Button>
  )
}
