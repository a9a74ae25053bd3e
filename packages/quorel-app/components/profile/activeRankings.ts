import { RankingStatus } from '#/api/enumerations/campaigns-and-rankings'
import type { RankingBaseConnectionFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { type Connection, itemsOf } from '#/shell/data/connection'

export const activeRankings = <Ranking extends Pick<RankingBaseConnectionFragment, 'status'>>(
  rankings: Connection<Ranking | Record<PropertyKey, never>> | null | undefined,
) => (itemsOf(rankings) as Ranking[]).filter(({ status }) => status === RankingStatus.Active)
