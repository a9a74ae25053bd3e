import { ItemPaymentType } from '#/api/enumerations/items'
import { type Bill, type BillLine, createBill, moneyUnitOf } from '#/components/billing/bill'

type Maybe<Value> = Value | null | undefined

/** "cash" is the card. */
export type PurchaseType = ItemPaymentType | 'konbini'

export const purchaseTypeOf = (order: {
  isKonbini?: boolean | null
  paymentType?: ItemPaymentType | null
}) => (order.isKonbini ? 'konbini' : (order.paymentType ?? ItemPaymentType.PrepaidPoint))

interface Fee {
  fee?: number | null
  feeName?: string | null
  feeDescription?: string | null
}

type Collection = { id: string; title?: string | null }

/** A fee's id names its collection before the first colon. */
export const attachCollectionFees = <CollectionFee extends { id: string }>(
  fees: Maybe<readonly Maybe<CollectionFee>[]>,
  collections: Maybe<readonly Maybe<Collection>[]>,
) =>
  (fees ?? []).map(
    (fee) =>
      fee && { ...fee, collectionFee: collections?.find((one) => one?.id === fee.id.split(':')[0]) ?? null },
  )

export interface CheckoutLine extends BillLine {
  kind: 'products' | 'collection' | 'shipping' | 'konbini'
  note?: string | null
  collectionTitle?: string | null
}

export type CheckoutBill = Bill<CheckoutLine> & { readonly purchaseType: PurchaseType }

/** A cart, an order or a payment that is awaited. */
interface Purchase {
  items?: readonly { item?: { collection?: Collection | null } | null }[] | null
  checkoutFees?: {
    collections?: readonly Maybe<Fee & { id: string }>[] | null
    shipping?: Fee | null
    konbini?: Fee | null
  } | null
}

const line = (kind: CheckoutLine['kind'], fee: Maybe<Fee & { collectionFee?: Collection | null }>) =>
  fee && {
    kind,
    label: fee.feeName ?? '',
    amount: fee.fee ?? 0,
    note: fee.feeDescription,
    collectionTitle: fee.collectionFee?.title,
  }

/** What a purchase costs when it is paid so. `totalPrice` is the products' alone. */
export function checkoutBill(
  { items, checkoutFees: fees }: Purchase,
  totalPrice: Maybe<number>,
  purchaseType: PurchaseType,
): CheckoutBill {
  const isKonbini = purchaseType === 'konbini'
  const collections = items?.map(({ item }) => item?.collection)
  const bill = createBill<CheckoutLine>(isKonbini ? 'yen' : moneyUnitOf(purchaseType), [
    { kind: 'products', label: '', amount: totalPrice ?? 0 },
    ...attachCollectionFees(fees?.collections, collections).map((fee) => line('collection', fee)),
    line('shipping', fees?.shipping),
    isKonbini && line('konbini', fees?.konbini),
  ])
  return { ...bill, purchaseType }
}

export const feesOf = ({ lines, unit }: CheckoutBill) =>
  createBill(
    unit,
    lines.filter(({ kind }) => kind !== 'products'),
  )
