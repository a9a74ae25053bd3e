import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type FeeType = Schema.FeeType
export const FeeType = {
  Konbini: 'konbini',
  Shipping: 'shipping',
  Collection: 'collection',
} as const satisfies Members<FeeType>

export type PaymentMethod = Schema.PaymentMethod
export const PaymentMethod = {
  CreditCard: 'credit_card',
  Konbini: 'konbini',
} as const satisfies Members<PaymentMethod>

export type PendingPurchaseItemStatus = Schema.PendingPurchaseItemStatus
export const PendingPurchaseItemStatus = {
  WaitingPayment: 'waiting_payment',
  Completed: 'completed',
  Failed: 'failed',
} as const satisfies Members<PendingPurchaseItemStatus>

export type PrepaidPointTransactionType =
  (typeof PrepaidPointTransactionType)[keyof typeof PrepaidPointTransactionType]
export const PrepaidPointTransactionType = {
  GetCharge: 'get:charge',
  ConsumePurchase: 'consume:purchase',
  ConsumeGacha: 'consume:gacha',
  LoginBonus: 'get:login',
  ConsumeTip: 'consume:tip',
  MissionClear: 'get:missionReward',
} as const
