import { AmountRow, Facts } from '#/components/sections/Facts'
import type { Bill } from './bill'
import { Money } from './Money'

interface BillFactsProps {
  bill: Bill
  totalLabel: string
  yenSign?: string
}

/** Every line of a bill, and its total. */
export const BillFacts = ({ bill: { lines, total, unit }, totalLabel, yenSign = '￥' }: BillFactsProps) => (
  <Facts>
    {lines.map(({ label, amount }, index) => (
      <AmountRow key={index} label={label}>
        <Money amount={amount} unit={unit} yenSign={yenSign} size="small" />
      </AmountRow>
    ))}
    <AmountRow label={<b>{totalLabel}</b>}>
      <Money amount={total} unit={unit} yenSign={yenSign} />
    </AmountRow>
  </Facts>
)
