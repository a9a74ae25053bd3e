import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type MissionType = Schema.MissionType
export const MissionType = {
  Quiz: 'quiz',
  TwitterRetweet: 'twitter_retweet',
  TwitterFollow: 'twitter_follow',
  ItemCollect: 'item_collect',
} as const satisfies Members<MissionType>

export type MissionLabel = Schema.MissionLabel
export const MissionLabel = {
  New: 'new',
  Clear: 'clear',
  Expired: 'expired',
} as const satisfies Members<MissionLabel>

export type StepMissionType = Schema.StepMissionType
export const StepMissionType = {
  SumRarities: 'sum_rarities',
  CompletesCollections: 'completes_collections',
  SumCardsets: 'sum_cardsets',
  SumComments: 'sum_comments',
  SumTrades: 'sum_trades',
  ContinuousMembership: 'continuous_membership',
} as const satisfies Members<StepMissionType>

export type StepMissionRewardType = Schema.StepMissionRewardType
export const StepMissionRewardType = {
  PrepaidPoint: 'prepaid_point',
  ArtistPoint: 'artist_point',
  Item: 'item',
  GachaTicket: 'gacha_ticket',
} as const satisfies Members<StepMissionRewardType>

export type BonusType = Schema.BonusType
export const BonusType = {
  GachaTicket: 'gachaTicket',
  Point: 'point',
  NoBonus: 'noBonus',
} as const satisfies Members<BonusType>
