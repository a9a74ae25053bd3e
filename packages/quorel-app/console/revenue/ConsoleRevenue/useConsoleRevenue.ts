import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useCsvExport } from '#/console/shared/useCsvExport'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { ExportRevenueTransactionsDocument, TransactionsDocument } from './ConsoleRevenue.generated'
import { exportableYears, mayApplyForPayout, missingRegistration } from './revenueRules'
import { balancesOf, usePayout } from './usePayout'

export const revenueTabKeys = ['salesManagement', 'revenueHistory'] as const

export const useConsoleRevenue = createPageHook(() => {
  const { t } = useTranslator('consoleRevenue')
  const [tab, setTab] = useState(0)
  const isHistory = revenueTabKeys[tab] === 'revenueHistory'
  const { query, onApply, openingPayout } = usePayout()
  const revenue = useLoaded(query, (data) => ({ salesReport: data.salesReport, balances: balancesOf(data) }))
  const histories = usePagedList({
    query: TransactionsDocument,
    variables: {},
    list: (data) => data.transactions,
    nextPage: (cursor) => ({ pageInputDate: { cursor } }),
    skip: !isHistory,
  })
  const { exportCsv, busy: downloading } = useCsvExport(
    ExportRevenueTransactionsDocument,
    (data) => data.exportRevenueTransactions?.csvUrl,
    { success: t('downloadCsvSuccess'), missing: (asked) => t('fileNotFound', { year: asked?.year }) },
  )

  const artist = query.data?.artist
  return {
    state: {
      tab,
      revenue,
      histories,
      // Stored figures may be out of date: nothing is applied for or prompted before the answer.
      payout: !!artist &&
        mayApplyForPayout(artist) && {
          disabled: query.loading || !revenue.data?.balances?.balance,
          loading: openingPayout,
        },
      missing: artist && !query.loading ? missingRegistration(artist) : undefined,
      csv: isHistory &&
        histories.items.length > 0 && { years: exportableYears(artist?.createdAt), downloading },
    },
    actions: { onApply, onChangeTab: setTab, onExportCSV: (year: number) => exportCsv({ year }) },
  }
})
