import type { PreSaleStatus } from '#/api/enumerations/pre-sales'
import { Label } from '#/components/chips/Label'
import { OrderSections } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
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

const over = { color: 'text.secondary', bgcolor: 'grey.100' }
const statusLooks: Record<PreSaleStatus, object> = {
  accepting: { color: 'primary.contrastText', bgcolor: 'primary.main' },
  beforeReceiption: { color: 'white', bgcolor: 'secondary.main' },
  expired: over,
  soldOut: over,
}

function FirstComeFirstServedInformationSection({ preSale }: { preSale: Sale }) {
  const { t } = useTranslator('firstComeFirstServedDetail')
  const status = preSale.preSaleStatus
  return (
    <SaleIntroduction preSale={preSale} kind={t('firstComeFirstServed')}>
      {status && <Label sx={statusLooks[status]}>{t(status)}</Label>}
    </SaleIntroduction>
  )
}
