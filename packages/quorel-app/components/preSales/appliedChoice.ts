import type {
  PreSaleLotteryApplicantConfirmationFragment,
  PreSaleLotteryApplicantDetailFragment,
} from '#/api/fragments/pre-sales.generated'
import { createBill, feeLine } from '#/components/billing/bill'
import { feeOf, paymentMethods } from '#/components/payment/waysToPay'

type EntryOf<Application extends { choiceItemDetails: readonly object[] | null }> = NonNullable<
  Application['choiceItemDetails']
>[number]

/** A wish as it is billed, and as it is shown. */
export type AppliedChoice = EntryOf<PreSaleLotteryApplicantConfirmationFragment>
export type NamedChoice = EntryOf<PreSaleLotteryApplicantDetailFragment>

export const wonChoiceOf = <Choice>(application: {
  winChoiceNumber: number | null
  choiceItemDetails: readonly Choice[] | null
}) => application.choiceItemDetails?.[(application.winChoiceNumber ?? 0) - 1]

export const unitPriceOf = ({ item, skuUnit }: Pick<AppliedChoice, 'item' | 'skuUnit'>) =>
  skuUnit?.price ?? item?.price ?? 0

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
