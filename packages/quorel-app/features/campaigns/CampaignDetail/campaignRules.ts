import { CampaignAcquisitionPointType } from '#/api/enumerations/campaigns-and-rankings'
import type {
  ArtistCampaignRankingFragment,
  CampaignDetailFragment,
  UserCampaignRankingFragment,
} from '#/api/fragments/campaigns-and-rankings.generated'
import { generatePath, routes } from '#/shell/navigation/routes'

export type CampaignRanking = ArtistCampaignRankingFragment | UserCampaignRankingFragment
export type Ranker = NonNullable<CampaignRanking['myRank']>

type Translate = (key: 'earnedPoints' | 'gachaRoll' | 'itemBuy', values?: { number: number }) => string

/** How points are earned. Where held cards count, that alone is told. */
export function acquisitionText(points: CampaignDetailFragment['acquisitionPoints'], t: Translate) {
  if (!points) return ''
  if (points.some(({ type }) => type?.startsWith('item_rarity_'))) return t('earnedPoints')
  return points
    .map(({ type, point }) => {
      const values = { number: point ?? 0 }
      return type === CampaignAcquisitionPointType.GachaRoll
        ? `${t('gachaRoll', values)} `
        : t('itemBuy', values)
    })
    .join(' ')
}

export const rankerPath = (ranker: Ranker) =>
  'artistId' in ranker
    ? generatePath(routes.ArtistTop, { artistId: ranker.artistId ?? '' })
    : generatePath(routes.UserProfile, { userId: ranker.userId ?? '' })
