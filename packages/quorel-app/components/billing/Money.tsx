import { PointDisplay, type PointDisplayProps } from 'quorel-ui'
import { ItemPaymentType } from '#/api/enumerations/items'
import { formatAmount } from '#/shell/data/amounts'
import type { MoneyUnit } from './bill'

type MoneyProps = Pick<PointDisplayProps, 'size' | 'yenSign' | 'sx'> & {
  amount: number
  unit: MoneyUnit
  /** Without thousands separators. */
  plain?: boolean
}

export const Money = ({ amount, unit, plain, ...props }: MoneyProps) => (
  <PointDisplay
    {...props}
    point={plain ? amount : formatAmount(amount)}
    paymentType={unit === 'yen' ? ItemPaymentType.Cash : ItemPaymentType.PrepaidPoint}
  />
)
