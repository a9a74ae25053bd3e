import Box from '@mui/material/Box'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { TradeBoxCard, TradeBoxCardSkeleton } from '#/components/trades/TradeBoxCard'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routeNames, routes } from '#/shell/navigation/routes'
import { type TradeFilter, tradeStatusFilters } from './tradeStatusFilters'
import type { useMyTrade } from './useMyTrade'

type Props = ViewProps<typeof useMyTrade>

const filters = Object.keys(tradeStatusFilters) as TradeFilter[]

export function MyTradeTemplate({ onChangeSegment, ...list }: Props) {
  const { t } = useTranslator('myTrade')
  const labels = [t('tradesFiled'), t('tradeApplied')]
  return (
    <BaseLayout header={{ back: true, title: t('title') }}>
      <PageMeta title={routeNames.MyTrade} />
      <ScrollableTabs
        labels={labels}
        value={list.state.tab}
        onChange={onChangeSegment}
        disableAnimateTransitions
      >
        {labels.map((label) => (
          <MyTradeTabList key={label} {...list} />
        ))}
      </ScrollableTabs>
    </BaseLayout>
  )
}

function MyTradeTabList({ state, onChangeStatus }: Omit<Props, 'onChangeSegment'>) {
  const { t } = useTranslator('myTrade')
  return (
    <Box sx={{ px: 5, pb: 4 }}>
      <Box sx={{ display: 'flex', justifyContent: 'flex-end', pt: 2 }}>
        <SortMenu
          options={filters.map((value) => ({ value, label: t(value) }))}
          value={state.filter}
          onChange={onChangeStatus}
        />
      </Box>
      <InfiniteList
        nodes={state.trades.map((trade) => (
          <TradeBoxCard
            key={trade.id}
            trades={trade}
            fullWidth
            myUserId={state.myUserId}
            href={generatePath(routes.MyTradeDetail, { tradeNegotiationId: trade.id })}
          />
        ))}
        loadingComponent={
          <Repeated times={3}>
            <TradeBoxCardSkeleton fullWidth imgSize="small" />
          </Repeated>
        }
        emptyMessage={t('tradeEmptyMessage')}
        {...state.paging}
      />
    </Box>
  )
}
