import { OrderSections } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { PreSaleStatusChip } from '#/components/preSales/PreSaleStatusChip'
import { useTranslator } from '#/i18n/useTranslator'
import { SaleDetailSkeleton, SaleIntroduction } from '../detailSections'
import { PreSalePage } from '../PreSalePage'
import { FirstComeFirstServedForm, type Sale } from './FirstComeFirstServedForm'
import type { useFirstComeFirstServedDetail } from './useFirstComeFirstServedDetail'

export function FirstComeFirstServedDetailTemplate({
  state: { page, isForbidden, eventPath, ...form },
  ...actions
}: ViewProps<typeof useFirstComeFirstServedDetail>) {
  const { t } = useTranslator('firstComeFirstServedDetail')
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
          <FirstComeFirstServedInformationSection preSale={preSale} />
          <FirstComeFirstServedForm preSale={preSale} {...form} {...actions} />
        </OrderSections>
      )}
    </PreSalePage>
  )
}

function FirstComeFirstServedInformationSection({ preSale }: { preSale: Sale }) {
  const { t } = useTranslator('firstComeFirstServedDetail')

  return (
    <SaleIntroduction preSale={preSale} kind={t('firstComeFirstServed')}>
      <PreSaleStatusChip namespace="firstComeFirstServedDetail" status={preSale.preSaleStatus} />
    </SaleIntroduction>
  )
}
