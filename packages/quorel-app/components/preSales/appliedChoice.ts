import { createBill, feeLine, type WholeFee } from '#/components/billing/bill'

/** An entry of an application's `choiceItemDetails`. */
export interface AppliedChoice {
  count: number | null
  item: { title?: string | null; price: number | null } | null
  skuUnit: { unitName?: string | null; price: number | null } | null
  fees: {
    collections: readonly (WholeFee | null)[] | null
    konbini: WholeFee | null
    shipping: WholeFee | null
  } | null
}

export const wonChoiceOf = <Choice>(application: {
  winChoiceNumber?: number | null
  choiceItemDetails?: readonly Choice[] | null
}) => application.choiceItemDetails?.[(application.winChoiceNumber ?? 0) - 1]

export const unitPriceOf = ({ item, skuUnit }: AppliedChoice) => skuUnit?.price ?? item?.price ?? 0

/** What a wish costs if it wins. The service has multiplied its fees by the count already. */
export function appliedChoiceBill(choice: AppliedChoice | undefined, priceLabel: string) {
  const { collections, konbini, shipping } = choice?.fees ?? {}
  return createBill('yen', [
    { label: priceLabel, amount: choice ? unitPriceOf(choice) * (choice.count ?? 0) : 0 },
    ...[...(collections ?? []), konbini, shipping].map((fee) => fee && feeLine(fee)),
  ])
}
