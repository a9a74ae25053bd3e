import { RankingStatus } from '#/api/enumerations/campaigns-and-rankings'
import { type Connection, itemsOf } from '#/shell/data/connection'

export const activeRankings = <Node extends { status?: RankingStatus | null }>(
  rankings: Connection<Node> | null | undefined,
) => itemsOf(rankings).filter(({ status }) => status === RankingStatus.Active)
