import { createBill, feeLine, type WholeFee } from '#/components/billing/bill'
import { feeOf, type PaymentFees, paymentMethods } from '#/components/payment/waysToPay'

/** An entry of an application's `choiceItemDetails`. */
export interface AppliedChoice {
  count: number | null
  item: { title?: string | null; price: number | null } | null
  skuUnit: { unitName?: string | null; price: number | null } | null
  fees:
    | (PaymentFees<WholeFee> & {
        collections: readonly (WholeFee | null)[] | null
        shipping: WholeFee | null
      })
    | null
}

export const wonChoiceOf = <Choice>(application: {
  winChoiceNumber?: number | null
  choiceItemDetails?: readonly Choice[] | null
}) => application.choiceItemDetails?.[(application.winChoiceNumber ?? 0) - 1]

export const unitPriceOf = ({ item, skuUnit }: AppliedChoice) => skuUnit?.price ?? item?.price ?? 0

/** What a wish costs if it wins. The service has multiplied its fees by the count already. */
export function appliedChoiceBill(choice: AppliedChoice | undefined, priceLabel: string) {
  const fees = choice?.fees
  return createBill('yen', [
    { label: priceLabel, amount: choice ? unitPriceOf(choice) * (choice.count ?? 0) : 0 },
    ...[...(fees?.collections ?? []), ...paymentMethods.map((way) => feeOf(way, fees)), fees?.shipping].map(
      (fee) => fee && feeLine(fee),
    ),
  ])
}
