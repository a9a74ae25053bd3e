import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import { BillFacts } from '#/components/billing/BillFacts'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { CardOnFile } from '#/components/payment/CardOnFile'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import { LotteryApplicationDetailSkeleton } from '../LotteryApplicationDetailSkeleton'
import { PreSaleHeading } from '../PreSalePage'
import { TitledBlock } from '../TitledBlock'
import type { useLotteryApplicationDetailPaymentConfirmation } from './useLotteryApplicationDetailPaymentConfirmation'

const namespace = 'lotteryApplicationDetailPaymentConfirmation'

export function LotteryApplicationDetailPaymentConfirmationTemplate({
  state: { page, detailPath, submitting },
  onPurchase,
  onBack,
  onRegister,
}: ViewProps<typeof useLotteryApplicationDetailPaymentConfirmation>) {
  const { t } = useTranslator(namespace)
  const pay = {
    children: t('submit'),
    loading: submitting,
    disabled: !page.data?.isPayable,
    onClick: onPurchase,
  }
  const help = (
    <IconButton.Help color="primary.main" aria-label={t('frame:help')} {...linkTo(helpPageUrl('appHelp'))} />
  )
  return (
    <BaseLayout margin header={{ back: true, defaultBackPage: detailPath, title: t('title'), right: help }}>
      <PageMeta />
      <PageState of={page} placeholder={<LotteryApplicationDetailSkeleton />}>
        {({ bill, paymentSource }) => (
          <Stack sx={{ pb: 8 }}>
            <Stack sx={{ gap: 7, pt: 7, pb: 4 }}>
              <StepButtons main={pay} />
              <PreSaleHeading>{t('paymentConfirmation')}</PreSaleHeading>
            </Stack>
            <TitledBlock title={t('paymentInfo')}>
              <CardOnFile namespace={namespace} card={paymentSource} onRegister={onRegister} />
            </TitledBlock>
            <TitledBlock title={t('totalPayment')}>
              <BillFacts bill={bill} totalLabel={t('total')} />
            </TitledBlock>
            <StepButtons main={pay} second={{ children: t('back'), onClick: onBack }} />
          </Stack>
        )}
      </PageState>
    </BaseLayout>
  )
}
