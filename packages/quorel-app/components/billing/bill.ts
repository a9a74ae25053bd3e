import { ItemPaymentType } from '#/api/enumerations/items'
import type { StoreItemDetailGuestFragment } from '#/api/fragments/items.generated'

export type MoneyUnit = 'yen' | 'points'

/** Whatever isn't paid in cash is paid with points. */
export const moneyUnitOf = (paymentType?: ItemPaymentType | null): MoneyUnit =>
  paymentType === ItemPaymentType.Cash ? 'yen' : 'points'

export interface BillLine {
  label: string
  amount: number
}

export interface Bill<Line extends BillLine = BillLine> {
  readonly unit: MoneyUnit
  readonly lines: readonly Line[]
  /** The amount to show and to send. */
  readonly total: number
}

/** The only way to a total: the sum of the lines that the buyer can read. Lines that don't apply are left out. */
export function createBill<Line extends BillLine>(
  unit: MoneyUnit,
  entries: readonly (Line | false | null | undefined)[],
): Bill<Line> {
  const lines = entries.filter((line): line is Line => !!line)
  return { unit, lines, total: lines.reduce((sum, { amount }) => sum + amount, 0) }
}

export type Fee = NonNullable<NonNullable<StoreItemDetailGuestFragment['fees']>['shipping']>

/** One that already counts all pieces. */
export type WholeFee = Omit<Fee, 'per'>

/** A fee for so many pieces; one that is `per` order is taken once. */
export function feeLine(fee: WholeFee): BillLine
export function feeLine(fee: Fee, count: number): BillLine
export function feeLine({ fee, feeName, per }: WholeFee & Partial<Fee>, count = 1): BillLine {
  return { label: feeName ?? '', amount: (fee ?? 0) * (per === 'order' ? 1 : count) }
}
