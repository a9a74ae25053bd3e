import type {
  PreSaleLotteryApplicantConfirmationFragment,
  PreSaleLotteryApplicantDetailFragment,
} from '#/api/fragments/pre-sales.generated'
import { createBill, feeLine } from '#/components/billing/bill'
import { atPrice } from '#/components/items/sku'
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

interface Ordered {
  status: string | null
  /** The console asks for neither this nor the voucher. */
  isPaymentError?: boolean | null
  winChoiceNumber: number | null
  choiceItemDetails: readonly AppliedChoice[] | null
  cartTransactionOrder: {
    items: readonly { count: number | null; amount: number | null }[] | null
    pendingPurchaseItem?: object | null
  } | null
}

/** Whether an order at 0 was free: it may count only what had been paid by the time it was read. */
const wasFree = ({ status, isPaymentError, cartTransactionOrder }: Ordered) =>
  status === '11_win_paid' && !isPaymentError && !cartTransactionOrder?.pendingPurchaseItem

/** An application at the price for which its won wish was ordered. The ticket's may be another by now. */
export function asOrdered<Application extends Ordered>(application: Application): Application {
  const won = wonChoiceOf(application)
  const [line] = application.cartTransactionOrder?.items ?? []
  if (!won || !line?.count || line.amount === null) return application
  if (!line.amount && !wasFree(application)) return application
  const price = line.amount / line.count
  const ordered = { ...won, item: atPrice(won.item, price), skuUnit: atPrice(won.skuUnit, price) }
  const choiceItemDetails = application.choiceItemDetails?.map((choice) =>
    choice === won ? ordered : choice,
  )
  return { ...application, choiceItemDetails }
}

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
