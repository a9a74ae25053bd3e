import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { PreSaleLotteryApplicantDetailFragment as Application } from '#/api/fragments/pre-sales.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { StepButtons } from '#/components/layout/StepButtons'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { VoucherButton } from '#/components/payment/VoucherButton'
import type { ApplicationView } from '#/components/preSales/applicationStatuses'
import { PageState } from '#/components/states/PageState'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { LotteryApplicationDetailSkeleton } from '../LotteryApplicationDetailSkeleton'
import { PreSaleHeading } from '../PreSalePage'
import { LotteryApplicationDetailBody } from './LotteryApplicationDetailBody'
import type { useLotteryApplicationDetail } from './useLotteryApplicationDetail'

const namespace = 'lotteryApplicationDetail'

export function LotteryApplicationDetailTemplate({
  state: { page, view, paymentSource, isActionDisabled },
  onAction,
}: ViewProps<typeof useLotteryApplicationDetail>) {
  const { t } = useTranslator(namespace)
  const isCancel = view.action === 'cancel'
  const button = view.action && (
    <StepButtons
      main={{
        children: t(view.actionLabel),
        variant: isCancel ? 'outlined' : 'contained',
        disabled: isActionDisabled,
        onClick: onAction,
      }}
    />
  )
  const { voucherUrl, formattedExpiredAt: expiredAt } =
    page.data?.cartTransactionOrder?.pendingPurchaseItem ?? {}
  return (
    <BaseLayout
      margin
      header={{ back: true, defaultBackPage: routes.LotteryApplications, title: t('title') }}
      customNavigation={
        view.hasVoucher &&
        voucherUrl &&
        expiredAt && <KonbiniPaymentDeadlineBar {...{ voucherUrl, expiredAt }} />
      }
    >
      <PageMeta />
      <PageState of={page} placeholder={<LotteryApplicationDetailSkeleton />}>
        {(application) => (
          <Stack sx={{ pb: 8 }}>
            <LotteryApplicationStatusHeader application={application} view={view}>
              {!isCancel && button}
            </LotteryApplicationStatusHeader>
            <LotteryApplicationDetailBody application={application} view={view} card={paymentSource} />
            {button}
          </Stack>
        )}
      </PageState>
    </BaseLayout>
  )
}

const icons = {
  check: [Icons.CheckCircle, 'primary.main'],
  error: [Icons.Error, 'error.main'],
  withdrawn: [Icons.Error, 'primary.main'],
} as const

function LotteryApplicationStatusHeader({
  application,
  view,
  children,
}: {
  application: Application
  view: ApplicationView
  children: ReactNode
}) {
  const { t } = useTranslator(namespace)
  const [Icon, color] = icons[view.icon]
  const description = t(view.description, '').trim()
  const date = DateFormatter.format(application.preSale?.lottery?.purchasableEndedAt) ?? ''
  return (
    <Stack sx={{ gap: 4, pt: 7, pb: 8, textAlign: 'center', textWrap: 'balance' }}>
      <Icon sx={{ alignSelf: 'center', fontSize: 48, color }} />
      <PreSaleHeading>{t(view.title, '')}</PreSaleHeading>
      {description && (
        <Typography variant="body2" sx={{ whiteSpace: 'pre-line', wordBreak: 'auto-phrase' }}>
          {description}
        </Typography>
      )}
      {view.hasDeadline && <PaymentDeadline>{t('paymentDeadline', { date })}</PaymentDeadline>}
      {children}
    </Stack>
  )
}

function KonbiniPaymentDeadlineBar({ voucherUrl, expiredAt }: { voucherUrl: string; expiredAt: string }) {
  const { t } = useTranslator(namespace)
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2, pl: 5, pr: 3, py: 3 }}
    >
      <Typography variant="subtitle2" component="p" color="error">
        {t('paymentDeadlineKonbini', { expiredAt: expiredAt.replace(' ', '\u00a0') })}
      </Typography>
      <VoucherButton voucherUrl={voucherUrl} color="primary" sx={{ minWidth: 160, flexShrink: 0 }}>
        {t('confirmPayment')}
      </VoucherButton>
    </Stack>
  )
}
