import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { CardRegistrationForm } from '#/components/payment/CardRegistrationForm'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { usePaymentMethodSetting } from './usePaymentMethodSetting'

export function PaymentMethodSettingTemplate({
  onSubmitCreatePayment,
}: ViewProps<typeof usePaymentMethodSetting>) {
  const { t } = useTranslator('paymentCreate')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routes.PaymentDetail }}>
      <PageMeta />
      <CardRegistrationForm onSubmitCreatePayment={onSubmitCreatePayment} />
    </BaseLayout>
  )
}
