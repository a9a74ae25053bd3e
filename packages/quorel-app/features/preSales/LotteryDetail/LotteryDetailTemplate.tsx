import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import { CautionText } from 'quorel-ui'
import { PreSaleStatus } from '#/api/enumerations/pre-sales'
import type { PreSaleLotteryDetailFragment } from '#/api/fragments/pre-sales.generated'
import { StepButtons } from '#/components/layout/StepButtons'
import { OrderSections, orderCard } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { PreSaleStatusChip } from '#/components/preSales/PreSaleStatusChip'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { SaleDetailSkeleton, SaleIntroduction } from '../detailSections'
import { PreSalePage } from '../PreSalePage'
import { LotteryApplicationForm } from './LotteryApplicationForm'
import { LotteryConditionSection } from './LotteryConditionSection'
import type { useLotteryDetail } from './useLotteryDetail'

export function LotteryDetailTemplate({
  state: { page, isForbidden, eventPath, ...form },
  ...actions
}: ViewProps<typeof useLotteryDetail>) {
  const { t } = useTranslator('lotteryDetail')
  return (
    <PreSalePage
      title={t('title')}
      defaultBackPage={eventPath}
      isForbidden={isForbidden}
      of={page}
      placeholder={<SaleDetailSkeleton />}
    >
      {({ preSale }) => (
        <OrderSections>
          <SaleIntroduction
            preSale={preSale}
            kind={t('lottery')}
            notice={form.isAppliedUser && <LotteryAppliedNotice preSaleId={preSale.id} />}
          >
            {!!preSale.lottery?.applicationEndedAt && <PreSaleStatusChip status={preSale.preSaleStatus} />}
          </SaleIntroduction>
          <LotteryDates preSale={preSale} />
          {preSale.isPremium && (
            <LotteryConditionSection preSale={preSale} onOpenMembership={actions.onOpenMembership} />
          )}
          <LotteryApplicationForm preSale={preSale} {...form} {...actions} />
        </OrderSections>
      )}
    </PreSalePage>
  )
}

function LotteryAppliedNotice({ preSaleId }: { preSaleId: string }) {
  const { t } = useTranslator('lotteryDetail')
  const href = generatePath(routes.LotteryApplicationDetail, { preSaleId })
  return (
    <Stack sx={{ gap: 4, mb: 4 }}>
      <CautionText type="error">{t('lotteryAppliedUserNote')}</CautionText>
      <StepButtons main={{ children: t('lotteryApplicationDetail'), href }} />
    </Stack>
  )
}

function LotteryDates({ preSale: { lottery, preSaleStatus } }: { preSale: PreSaleLotteryDetailFragment }) {
  const { t } = useTranslator('lotteryDetail')
  if (!lottery) return null
  return (
    <Card elevation={0} sx={orderCard}>
      <Facts>
        <Fact label={t('applicationDate')}>
          {lottery.formattedApplicationStartedAt} 〜 {lottery.formattedApplicationEndedAt}
        </Fact>
        {!!lottery.resultNoticedAt && (
          <Fact label={t('resultNoticeDate')}>{lottery.formattedResultNoticedAt}</Fact>
        )}
        {preSaleStatus !== PreSaleStatus.BeforeReceiption && (
          <Fact label={t('purchasableDate')}>
            {lottery.formattedPurchasableStartedAt} 〜 {lottery.formattedPurchasableEndedAt}
          </Fact>
        )}
      </Facts>
    </Card>
  )
}
