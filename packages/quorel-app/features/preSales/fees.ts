import { createBill, type Fee, feeLine } from '#/components/billing/bill'
import { type Chosen, priceOf, type Ticket } from './tickets'

export interface PaymentFeeLine extends Fee {
  feeType?: string | null
  formattedFee?: string | null
}

interface Fees {
  collections?: readonly PaymentFeeLine[] | null
  konbini?: PaymentFeeLine | null
  shipping?: PaymentFeeLine | null
}

export const toPaymentFeeLines = (fees?: Fees | null): PaymentFeeLine[] =>
  [...(fees?.collections ?? []), fees?.konbini, fees?.shipping].filter((fee) => !!fee)

/** What a choice costs. Shipping is listed on the sale's page, but the service doesn't charge it here. */
export function choiceBill(
  chosen: Chosen<Ticket & { fees?: Fees | null }>,
  isKonbini: boolean,
  priceLabel: string,
) {
  const { collections, konbini } = chosen.ticket.fees ?? {}
  return createBill('yen', [
    { label: priceLabel, amount: priceOf(chosen).price * chosen.count },
    ...(collections ?? []).map((fee) => feeLine(fee, chosen.count)),
    isKonbini && konbini && feeLine(konbini),
  ])
}
