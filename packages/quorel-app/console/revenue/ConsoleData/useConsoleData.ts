import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { ConsoleDataDocument } from './ConsoleData.generated'
import { salesChart } from './chartData'

export const useConsoleData = createPageHook(() => {
  const sales = useLoaded(useQuery(ConsoleDataDocument), ({ salesReport, dailySalesData }) => ({
    last30DaysSales: salesReport?.last30Days?.formattedSalesWithoutFee ?? '0',
    chart: salesChart(dailySalesData ?? []),
  }))
  return { state: { sales }, actions: {} }
})
