import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type PreSaleType = Schema.PreSaleType
export const PreSaleType = {
  Lottery: 'lottery',
  FirstComeFirstServed: 'first_come_first_served',
} as const satisfies Members<PreSaleType>

export type PreSaleStatus = Schema.PreSaleStatus
export const PreSaleStatus = {
  Accepting: 'accepting',
  BeforeReceiption: 'beforeReceiption',
  Expired: 'expired',
  SoldOut: 'soldOut',
} as const satisfies Members<PreSaleStatus>

export type PreSaleLotteryResultNoticeStatus = Schema.PreSaleLotteryResultNoticeStatus
export const PreSaleLotteryResultNoticeStatus = {
  None: 'none',
  Ready: 'ready',
  ReadyForNotice: 'ready_for_notice',
  Processing: 'processing',
  Done: 'done',
  Error: 'error',
} as const satisfies Members<PreSaleLotteryResultNoticeStatus>
