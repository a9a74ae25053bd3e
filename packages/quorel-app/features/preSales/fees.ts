import { createBill, type Fee, feeLine } from '#/components/billing/bill'
import { feeOf, type PaymentFees, type WayToPay } from '#/components/payment/waysToPay'
import { type Chosen, priceOf, type Ticket } from './tickets'

export interface TicketFees<Line = Fee> extends PaymentFees<Line> {
  collections: readonly Line[] | null
  shipping: Line | null
}

/** The fees that come with a ticket when it is paid so. */
export const feeLinesOf = (way: WayToPay, fees?: TicketFees | null): Fee[] =>
  [...(fees?.collections ?? []), feeOf(way, fees), fees?.shipping].filter((fee) => !!fee)

/** What a choice costs. Shipping is listed on the sale's page, but the service doesn't charge it here. */
export function choiceBill(
  chosen: Chosen<Ticket & { fees?: TicketFees | null }>,
  way: WayToPay,
  priceLabel: string,
) {
  const { fees } = chosen.ticket
  const paymentFee = feeOf(way, fees)
  return createBill('yen', [
    { label: priceLabel, amount: priceOf(chosen).price * chosen.count },
    ...(fees?.collections ?? []).map((fee) => feeLine(fee, chosen.count)),
    paymentFee && feeLine(paymentFee),
  ])
}
