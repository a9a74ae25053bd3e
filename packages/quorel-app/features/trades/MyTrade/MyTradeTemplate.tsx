import Box from '@mui/material/Box'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { TradeList } from '#/components/trades/TradeList'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { type TradeFilter, tradeStatusFilters } from './tradeStatusFilters'
import type { useMyTrade } from './useMyTrade'

type Props = ViewProps<typeof useMyTrade>

const filters = Object.keys(tradeStatusFilters) as TradeFilter[]

export function MyTradeTemplate({ onChangeSegment, ...list }: Props) {
  const { t } = useTranslator('myTrade')
  const labels = [t('tradesFiled'), t('tradeApplied')]
  return (
    <BaseLayout header={{ back: true, title: t('title') }}>
      <PageMeta />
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
      <TradeList
        trades={state.trades}
        myUserId={state.myUserId}
        detailPage={routes.MyTradeDetail}
        emptyMessage={t('tradeEmptyMessage')}
        {...state.paging}
      />
    </Box>
  )
}
