import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import type { ResaleItemBoxFragment } from '#/api/fragments/resale.generated'
import { type Bill, createBill } from '#/components/billing/bill'
import { getSkuAwarePrice } from '#/components/items/sku'

/** An item that is narrowed to the type concerned. */
export type Ticket = Pick<ItemDetailBoxFragment, 'price' | 'sku' | 'metadata'>

/** A listing or an entry; one that is still to be made has no total. */
export interface Deal
  extends Pick<ResaleItemBoxFragment, 'itemCount'>,
    Partial<Pick<ResaleItemBoxFragment, 'totalItemPrice'>> {
  item: Ticket | null | undefined
}

// 0.07 × 100 is 7.000000000000001, and 0.29 × 50 falls short of the half that rounds up.
const exact = (product: number) => Number(product.toPrecision(12))

export function feesOf(item: Deal['item']) {
  const { price } = getSkuAwarePrice(item)
  const fee = item?.metadata?.ticket?.resaleFee
  const rate = fee?.feeRatePerTicket ?? 0
  return {
    percentage: exact(rate * 100),
    resaleFee: (count: number) => Math.round(exact(price * rate * count)),
    transferFee: fee?.bankTransferFeePerOrder ?? 0,
    purchaseFee: fee?.purchaseFee ?? 0,
  }
}

// What the service has fixed holds when the ticket's price changes later.
const priceLine = ({ item, itemCount, totalItemPrice }: Deal) => ({
  label: 'ticketPrice',
  amount: totalItemPrice ?? getSkuAwarePrice(item).price * (itemCount ?? 0),
})

/** What the seller gets. Labels are keys of the screen's texts. */
export function proceedsBill(listing: Deal): Bill {
  const { resaleFee, transferFee } = feesOf(listing.item)
  const price = priceLine(listing)
  const bill = createBill('yen', [
    price,
    { label: 'resaleFee', amount: -resaleFee(listing.itemCount ?? 0) },
    { label: 'transferFee', amount: -transferFee },
  ])
  const isFreeOffer = listing.totalItemPrice === undefined && !price.amount
  return isFreeOffer ? { ...bill, total: 0 } : bill
}

/** What the buyer pays. */
export const paymentBill = (entry: Deal): Bill =>
  createBill('yen', [priceLine(entry), { label: 'transferFee', amount: feesOf(entry.item).purchaseFee }])
