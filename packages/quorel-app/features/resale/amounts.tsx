import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { narrowYen } from 'quorel-ui/displays/PointDisplay.tsx'
import type { Bill } from '#/components/billing/bill'
import { getSkuAwarePrice } from '#/components/items/sku'
import { AmountRow, ValueRow } from '#/components/sections/Facts'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import type { Ticket } from './bills'

export const yen = (amount: number) => `${amount < 0 ? '-' : ''}¥${formatAmount(Math.abs(amount))}`

/** The price of one ticket. Some screens have a whole text for it, the others only its unit. */
export function UnitPrice({ namespace, item }: { namespace: Namespace; item?: Ticket | null }) {
  const { t } = useTranslator(namespace)
  const price = getSkuAwarePrice(item).formattedPrice
  const unit = t(['perSheet'], '')
  return unit ? `¥${price}/1${unit}` : t(['ticketPriceValue'], { price })
}

interface ResaleBillProps {
  namespace: Namespace
  bill: Bill
  /** Stands before each fee. */
  feeSign?: '￥' | '¥' | '-¥'
}

export function ResaleBill({ namespace, bill, feeSign = '¥' }: ResaleBillProps) {
  const { t } = useTranslator(namespace)
  return (
    <Stack role="group" aria-label={t(['total'])} sx={{ gap: 3 }}>
      {bill.lines.map(({ label, amount }, index) => (
        <ValueRow key={label} label={t([label])}>
          <span style={narrowYen}>{index ? feeSign : '￥'}</span>
          {/* Beside others, a text that the browser has translated would keep its former amount. */}
          <span>{formatAmount(Math.abs(amount))}</span>
        </ValueRow>
      ))}
      <Divider />
      <AmountRow label={<b>{t(['total'])}</b>}>
        <Typography variant="h3" component="div">
          {yen(bill.total)}
        </Typography>
      </AmountRow>
    </Stack>
  )
}
