import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type RankingPeriodType = Schema.RankingPeriodType
export const RankingPeriodType = {
  Monthly: 'monthly',
  Yearly: 'yearly',
} as const satisfies Members<RankingPeriodType>

export type RankingStatus = Schema.RankingStatus
export const RankingStatus = {
  Active: 'active',
  Inactive: 'inactive',
} as const satisfies Members<RankingStatus>

export type CampaignRankingType = Schema.CampaignRankingType
export const CampaignRankingType = {
  Artist: 'artist',
  User: 'user',
} as const satisfies Members<CampaignRankingType>

export type CampaignAcquisitionPointType = Schema.CampaignAcquisitionPointType
export const CampaignAcquisitionPointType = {
  GachaRoll: 'gacha_roll',
  ItemBuy: 'item_buy',
  ItemRarityCommon: 'item_rarity_common',
  ItemRarityRare: 'item_rarity_rare',
  ItemRaritySuperrare: 'item_rarity_superrare',
  ItemRarityUltrarare: 'item_rarity_ultrarare',
  ItemRarityLimited: 'item_rarity_limited',
} as const satisfies Members<CampaignAcquisitionPointType>
