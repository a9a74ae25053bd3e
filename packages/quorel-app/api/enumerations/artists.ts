import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type ArtistPaymentType = Schema.ArtistPaymentType
export const ArtistPaymentType = {
  Connect: 'connect',
  Billing: 'billing',
} as const satisfies Members<ArtistPaymentType>

export type ArtistNotificationChannel = Schema.ArtistNotificationChannel
export const ArtistNotificationChannel = {
  Email: 'email',
  Push: 'push',
} as const satisfies Members<ArtistNotificationChannel>

export type ArtistNotificationType = Schema.ArtistNotificationType
export const ArtistNotificationType = {
  PostReplyPost: 'post_replyPost',
  ArtistThreadChannelNewThread: 'artistThreadChannel_newThread',
  ArtistThreadChannelCommentThread: 'artistThreadChannel_commentThread',
  ArtistThreadChannelReplyCommentThread: 'artistThreadChannel_replyCommentThread',
  MembershipSubscribe: 'membership_subscribe',
} as const satisfies Members<ArtistNotificationType>

export type TransactionType = (typeof TransactionType)[keyof typeof TransactionType]
export const TransactionType = {
  Deposit: 'deposit',
  Withdraw: 'withdraw',
  Payout: 'payout',
  Bill: 'bill',
} as const
