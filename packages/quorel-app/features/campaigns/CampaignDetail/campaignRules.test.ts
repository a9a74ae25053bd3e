import { expect, test } from 'vitest'
import type { CampaignAcquisitionPointType } from '#/api/enumerations/campaigns-and-rankings'
import { acquisitionText } from './campaignRules'

test.each<[CampaignAcquisitionPointType[], string]>([
  [[], ''],
  [['gacha_roll', 'item_buy'], 'gachaRoll:10  itemBuy:20'],
  [['item_buy'], 'itemBuy:10'],
  [['gacha_roll', 'item_rarity_common'], 'earnedPoints'],
  [['item_rarity_ultrarare'], 'earnedPoints'],
  [['item_rarity_limited'], 'earnedPoints'],
])('points for %j are told as "%s"', (types, text) => {
  const points = types.map((type, index) => ({
    __typename: 'CampaignAcquisitionPoint' as const,
    type,
    point: 10 * (index + 1),
  }))
  expect(acquisitionText(points, (key, values) => (values ? `${key}:${values.number}` : key))).toBe(text)
})
