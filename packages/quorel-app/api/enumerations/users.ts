import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type Gender = Schema.Gender
export const Gender = {
  Female: 'female',
  Male: 'male',
  None: 'none',
} as const satisfies Members<Gender>

export type BankAccountType = Schema.BankAccountType
export const BankAccountType = {
  Futsu: 'futsu',
  Toza: 'toza',
} as const satisfies Members<BankAccountType>

export type NotificationChannel = Schema.NotificationChannel
export const NotificationChannel = {
  Email: 'email',
  Push: 'push',
} as const satisfies Members<NotificationChannel>

export type NotificationType = Schema.NotificationType
export const NotificationType = {
  PostNewPost: 'post_newPost',
  PostReplyPost: 'post_replyPost',
  MissionNewMission: 'mission_newMission',
  MissionReplyCommentMission: 'mission_replyCommentMission',
  TradeRequestTrade: 'trade_requestTrade',
  TradeCommentTrade: 'trade_commentTrade',
  TradeAgreedTrade: 'trade_agreedTrade',
  TradeDeclinedTrade: 'trade_declinedTrade',
  CampaignStartCampaign: 'campaign_startCampaign',
  CampaignEndCampaign: 'campaign_endCampaign',
  LiveStreamStartLiveStream: 'liveStream_startLiveStream',
  AnnouncementOfficial: 'announcement_official',
  ThreadChannelCommentThread: 'threadChannel_commentThread',
  ThreadChannelReplyCommentThread: 'threadChannel_replyCommentThread',
  GachaUpcomingExpiry: 'gacha_upcomingExpiry',
} as const satisfies Members<NotificationType>

export type PrivacySettingType = Schema.PrivacySettingType
export const PrivacySettingType = {
  Item: 'item',
} as const satisfies Members<PrivacySettingType>

export type CryptoWalletType = Schema.CryptoWalletType
export const CryptoWalletType = {
  Metamask: 'metamask',
  Web3auth: 'web3auth',
} as const satisfies Members<CryptoWalletType>
