import type { CollectionBoxFragment } from '#/api/fragments/collections.generated'
import type { StorePurchaseHistoryFragment } from '#/api/fragments/store.generated'
import { type Bill, type BillLine, createBill } from '#/components/billing/bill'
import { feeOf, type WayToPay, waysToPay } from '#/components/payment/waysToPay'

type Maybe<Value> = Value | null | undefined

export interface CheckoutLine extends BillLine {
  kind: 'products' | 'collection' | 'shipping' | 'payment'
  note?: string | null
  collectionTitle?: string | null
}

export type CheckoutBill = Bill<CheckoutLine> & { readonly way: WayToPay }

type Fees = NonNullable<StorePurchaseHistoryFragment['checkoutFees']>
type Fee = NonNullable<Fees['shipping' | 'konbini']>
type Collection = Pick<CollectionBoxFragment, 'id' | 'title'>

/** A cart, an order or a payment that is awaited. */
interface Purchase {
  items: readonly { item: { collection: Collection | null } | null }[] | null
  checkoutFees: Omit<Fees, 'totalFee'> | null
}

const line = (
  kind: CheckoutLine['kind'],
  fee: Maybe<Pick<Fee, 'fee' | 'feeName' | 'feeDescription'>>,
  collection?: Collection | null,
) =>
  fee && {
    kind,
    label: fee.feeName ?? '',
    amount: fee.fee ?? 0,
    note: fee.feeDescription,
    collectionTitle: collection?.title,
  }

/** What a purchase costs when it is paid so. `totalPrice` is the products' alone. */
export function checkoutBill(
  { items, checkoutFees: fees }: Purchase,
  totalPrice: Maybe<number>,
  way: WayToPay,
): CheckoutBill {
  const collections = items?.map(({ item }) => item?.collection)
  const bill = createBill<CheckoutLine>(waysToPay[way].unit, [
    { kind: 'products', label: '', amount: totalPrice ?? 0 },
    // A fee's id names its collection before the first colon.
    ...(fees?.collections ?? []).map(
      (fee) =>
        fee &&
        line(
          'collection',
          fee,
          collections?.find((one) => one?.id === fee.id.split(':')[0]),
        ),
    ),
    line('shipping', fees?.shipping),
    line('payment', feeOf(way, fees)),
  ])
  return { ...bill, way }
}

export const feesOf = ({ lines, unit }: CheckoutBill) =>
  createBill(
    unit,
    lines.filter(({ kind }) => kind !== 'products'),
  )
