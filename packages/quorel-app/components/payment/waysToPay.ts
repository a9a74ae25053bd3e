import { ItemPaymentType } from '#/api/enumerations/items'
import { FeeType, PaymentMethod, PendingPurchaseItemStatus } from '#/api/enumerations/store'
import type { MoneyUnit } from '#/components/billing/bill'
import type { TextKeys } from '#/i18n/textKeys.generated'
import type { TenantModules } from '#/shell/config/tenantConfig'
import type { PayerFragment } from './payer.generated'

/** How a buyer pays: a method chosen for a price in yen, or points. */
export type WayToPay = PaymentMethod | typeof ItemPaymentType.PrepaidPoint

/** A guest has nothing of it. */
export interface Payer extends Partial<PayerFragment> {
  balance?: number
  /** What is to be paid. */
  total?: number
}

/** A fee that comes with a way alone. */
type PaymentFee = Exclude<FeeType, 'collection' | 'shipping'>

/** What the service's orders say of their way, in requests and in records. */
interface OrderWords {
  isKonbini: boolean
}

/** A text of the screens that offer a way, or of `common`. */
type Text = TextKeys[
  | 'common'
  | 'storeItemPurchaseProceed'
  | 'firstComeFirstServedDetail'
  | 'lotteryDetail'
  | 'artistMembershipPurchaseProceed']

interface Way {
  name: Text
  /** Said under its name. */
  notes: readonly Text[]
  /** Said once it is chosen. */
  terms?: Text
  /** Says what keeps this payer from paying so. */
  missing: (payer: Payer) => Text | false
  /** An order asks who will pay. */
  asksName?: boolean
  /** The buyer pays by a deadline, after the order. */
  isPaidLater?: boolean
  unit: MoneyUnit
  fee?: { type: PaymentFee; name: Text }
  /** A cart offers it to tenants with this module alone. */
  module?: keyof TenantModules
  /** No membership by the month is paid so. */
  isYearly?: boolean
  order: OrderWords
  analytics: string
}

export const waysToPay: Record<WayToPay, Way> = {
  credit_card: {
    name: 'creditCard',
    notes: [],
    missing: ({ paymentSource }) => !paymentSource?.id && 'registerNote',
    unit: 'yen',
    order: { isKonbini: false },
    analytics: 'credit_card',
  },
  konbini: {
    name: 'convenienceStore',
    notes: ['convenienceStoreDesc', 'convenienceStoreDesc2'],
    terms: 'storeItemNote',
    missing: () => false,
    asksName: true,
    isPaidLater: true,
    unit: 'yen',
    fee: { type: FeeType.Konbini, name: 'konbiniFee' },
    module: 'konbiniPayment',
    isYearly: true,
    order: { isKonbini: true },
    analytics: 'convenience_store',
  },
  prepaid_point: {
    name: 'purchaseByPoint',
    notes: [],
    missing: ({ balance = 0, total = 0 }) => total > balance && 'noEnoughPointContent',
    unit: 'points',
    order: { isKonbini: false },
    analytics: 'prepaid_point',
  },
}

export const paymentMethods = Object.values(PaymentMethod)

/** A service that is newer than this client may name more. */
export const isKnown = (method: PaymentMethod | null | undefined): method is PaymentMethod =>
  !!method && paymentMethods.includes(method)

/** What keeps somebody from paying so, `name` being the one they have typed. */
export const missingToPay = (way: WayToPay, payer: Payer, name?: string | null) =>
  [waysToPay[way].missing(payer) || [], waysToPay[way].asksName && !name?.trim() ? 'fullName' : []].flat()

export type PaymentFees<Fee> = Readonly<Record<PaymentFee, Fee | null>>

export function feeOf<Fee>(way: WayToPay, fees: PaymentFees<Fee> | null | undefined) {
  const { fee } = waysToPay[way]
  return fee && fees?.[fee.type]
}

type Order = Record<keyof OrderWords, boolean | null> & { paymentType?: ItemPaymentType | null }

/** How an order was paid. */
export function wayOf({ paymentType, ...order }: Order): WayToPay {
  const says = (way: WayToPay) =>
    Object.entries(waysToPay[way].order).every(([word, value]) => !!order[word as keyof OrderWords] === value)
  const method = paymentMethods.find(says) ?? PaymentMethod.CreditCard
  return method === PaymentMethod.CreditCard && paymentType !== ItemPaymentType.Cash
    ? ItemPaymentType.PrepaidPoint
    : method
}

type Voucher = { status: PendingPurchaseItemStatus | null }

/** Whether the money for an order is still to come. */
export const isStillToPay = (order: Order & { pendingPurchaseItem: Voucher | null }) =>
  !!waysToPay[wayOf(order)].isPaidLater &&
  order.pendingPurchaseItem?.status !== PendingPurchaseItemStatus.Completed
