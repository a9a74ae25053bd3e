import Box from '@mui/material/Box'
import CircularProgress from '@mui/material/CircularProgress'
import { Button, Icons } from 'quorel-ui'
import { PopupMenu } from '#/components/menus/PopupMenu'
import type { ViewProps } from '#/components/page'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { RevenueHistoryTable } from './RevenueHistoryTable'
import { RevenueRegistrationPrompt } from './RevenueRegistrationPrompt'
import { RevenueSalesPanel } from './RevenueSalesPanel'
import { revenueTabKeys, type useConsoleRevenue } from './useConsoleRevenue'

export function ConsoleRevenueTemplate({
  state,
  onApply,
  onChangeTab,
  onExportCSV,
}: ViewProps<typeof useConsoleRevenue>) {
  const { t } = useTranslator('consoleRevenue')
  return (
    <ConsolePage menu margin hasConsoleFooter>
      <Box sx={{ pt: 4, pb: 2 }}>
        <ConsoleHeading action={state.csv && <ExportButton {...state.csv} onExport={onExportCSV} />}>
          {t('title')}
        </ConsoleHeading>
      </Box>
      <ScrollableTabs
        labels={revenueTabKeys.map((key) => t(key))}
        value={state.tab}
        onChange={onChangeTab}
        disableAnimateTransitions
      >
        <RevenueSalesPanel revenue={state.revenue}>
          {state.payout && (
            <Button {...state.payout} size="main" onClick={onApply}>
              {t('applyForTransfer')}
            </Button>
          )}
        </RevenueSalesPanel>
        <RevenueHistoryTable histories={state.histories} />
      </ScrollableTabs>
      <RevenueRegistrationPrompt missing={state.missing} />
    </ConsolePage>
  )
}

interface ExportButtonProps {
  years: number[]
  downloading: boolean
  onExport: (year: number) => unknown
}

function ExportButton({ years, downloading, onExport }: ExportButtonProps) {
  const { t } = useTranslator('consoleRevenue')
  const entries = years.map((year) => ({ label: t('earningsInfo', { year }), onClick: () => onExport(year) }))
  return (
    <PopupMenu entries={entries}>
      {(opener) => (
        <Button
          {...opener}
          variant="outlined"
          size="small"
          disabled={downloading || !years.length}
          endIcon={
            downloading ? (
              <CircularProgress size={14} color="inherit" />
            ) : (
              <Icons.DownArrow sx={{ color: 'inherit' }} />
            )
          }
          sx={{ width: 'auto', flexShrink: 0 }}
        >
          {t(downloading ? 'downloading' : 'exportCsv')}
        </Button>
      )}
    </PopupMenu>
  )
}
