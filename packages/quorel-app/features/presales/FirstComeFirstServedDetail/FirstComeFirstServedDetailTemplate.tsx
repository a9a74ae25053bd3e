import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { PreSaleStatus } from '#/api/enumerations/pre-sales'
import { Label } from '#/components/cards/Label'
import { OrderSections } from '#/components/orders/OrderSection'
import { PaymentInfoViewSkeleton, PurchaseDetailSectionSkeleton } from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { PreSaleHeading, PreSalePage } from '../PreSalePage'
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
      placeholder={<FirstComeFirstServedDetailSkeleton />}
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
    <Stack sx={{ gap: 3, overflowWrap: 'anywhere' }}>
      <PreSaleHeading>{preSale.title}</PreSaleHeading>
      <Stack direction="row" sx={{ gap: 2 }}>
        <Label sx={{ border: 1, color: 'primary.main' }}>{t('firstComeFirstServed')}</Label>
        {status && <Label sx={statusLooks[status]}>{t(status)}</Label>}
      </Stack>
      <Typography variant="subtitle1" component="p">
        {preSale.event?.title}
      </Typography>
      <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
        {preSale.description}
      </Typography>
    </Stack>
  )
}

const FirstComeFirstServedDetailSkeleton = () => (
  <OrderSections>
    <Stack sx={{ gap: 3 }}>
      <PreSaleHeading>
        <SkeletonText width="60%" />
      </PreSaleHeading>
      <SkeletonText numberOfLine={3} lastWidth="70%" />
    </Stack>
    <PaymentInfoViewSkeleton />
    <PurchaseDetailSectionSkeleton />
    <PurchaseDetailSectionSkeleton />
  </OrderSections>
)
