import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { RegisteredCardBox } from '#/components/payment/RegisteredCardBox'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { usePaymentDetail } from './usePaymentDetail'

export function PaymentDetailTemplate({ state }: ViewProps<typeof usePaymentDetail>) {
  const { t } = useTranslator('paymentDetail')
  return (
    <BaseLayout margin header={{ title: t('title'), back: true, defaultBackPage: routes.Setting }}>
      <PageMeta />
      <PageState of={state.page}>
        {({ paymentSource }) => (
          <Box sx={{ pt: 5 }}>
            {paymentSource?.last4 ? <RegisteredCardBox card={paymentSource} /> : <NoCard />}
          </Box>
        )}
      </PageState>
    </BaseLayout>
  )
}

function NoCard() {
  const { t } = useTranslator('paymentDetail')
  return (
    <Stack spacing={7} sx={{ alignItems: 'center', pt: 9 }}>
      <Typography variant="body1" color="textSecondary" align="center">
        {t('noPaymentMethod')}
      </Typography>
      <Button size="main" href={routes.PaymentMethodSetting}>
        {t('registerCredit')}
      </Button>
    </Stack>
  )
}
