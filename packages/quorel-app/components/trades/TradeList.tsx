import type { ComponentProps } from 'react'
import { InfiniteList, type InfiniteListProps } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { generatePath, type routes } from '#/shell/navigation/routes'
import { TradeBoxCard, TradeBoxCardSkeleton } from './TradeBoxCard'

type TradeListProps = Omit<InfiniteListProps, 'nodes' | 'loadingComponent'> & {
  trades: readonly ComponentProps<typeof TradeBoxCard>['trades'][]
  myUserId?: string
  detailPage: typeof routes.MyTradeDetail | typeof routes.UserTradeDetail
}

export const TradeList = ({ trades, myUserId, detailPage, ...list }: TradeListProps) => (
  <InfiniteList
    nodes={trades.map((trade) => (
      <TradeBoxCard
        key={trade.id}
        trades={trade}
        fullWidth
        myUserId={myUserId}
        href={generatePath(detailPage, { tradeNegotiationId: trade.id })}
      />
    ))}
    loadingComponent={
      <Repeated times={3}>
        <TradeBoxCardSkeleton fullWidth imgSize="small" />
      </Repeated>
    }
    {...list}
  />
)
