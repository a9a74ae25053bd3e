import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import type { ReactNode } from 'react'
import { orderCard } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { AmountRow } from '#/components/sections/Facts'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import type { useConsoleRevenue } from './useConsoleRevenue'

const notes = ['note1', 'note2', 'note3', 'note4', 'note5'] as const

type Props = Pick<ViewProps<typeof useConsoleRevenue>['state'], 'revenue'> & { children: ReactNode }

export function RevenueSalesPanel({ revenue, children }: Props) {
  const { t } = useTranslator('consoleRevenue')
  const { salesReport: report, balances } = revenue.data ?? {}
  const waiting = !revenue.data
  return (
    <Stack sx={{ gap: 5, pt: 5, pb: 8 }}>
      <FailureLine error={revenue.error} />
      <SalesReportCard
        title={t('totalSales')}
        value={report?.formattedTotalSales}
        rows={withoutHidden([
          { label: t('store'), value: report?.store?.formattedTotalSales },
          { label: t('membership'), value: report?.subscription?.formattedTotalSales },
          {
            label: t('tips'),
            value: report?.tip?.formattedTotalSales,
            hidden: !runtimeConfig.modules.liveStream,
          },
        ])}
        waiting={waiting}
      />
      {(waiting || balances) && (
        <SalesReportCard
          title={t('transferableAmount')}
          value={balances?.formattedBalance}
          rows={[
            { label: t('currentSavings'), value: balances?.formattedBalance },
            { label: t('AmountInTheTransfer'), value: balances?.formattedBalanceInPayout },
          ]}
          waiting={waiting}
        />
      )}
      <Box component="ul" sx={{ display: 'grid', gap: 2, m: 0, pl: 5 }}>
        {notes.map((note) => (
          <Typography key={note} component="li" variant="caption" color="textSecondary">
            {t(note)}
          </Typography>
        ))}
      </Box>
      {children}
    </Stack>
  )
}

interface SalesReportCardProps {
  title: string
  value?: string | null
  rows: { label: string; value?: string | null }[]
  waiting: boolean
}

function SalesReportCard({ title, value, rows, waiting }: SalesReportCardProps) {
  const { t } = useTranslator('consoleRevenue')
  const yen = (amount: string | null | undefined, size: 'h1' | 'h5') => (
    <Stack direction="row" sx={{ alignItems: 'baseline', flexShrink: 0, gap: 1 }}>
      <EmphasizedNumber variant={size}>{waiting ? <Skeleton width="4em" /> : amount}</EmphasizedNumber>
      {!waiting && <Typography variant="caption">{t('yen')}</Typography>}
    </Stack>
  )
  return (
    <Card
      component="section"
      aria-label={title}
      aria-busy={waiting}
      elevation={0}
      sx={{ ...orderCard, gap: 3 }}
    >
      <Typography variant="h5" component="h2">
        {title}
      </Typography>
      {yen(value, 'h1')}
      {rows.map((row) => (
        <AmountRow key={row.label} label={row.label}>
          {yen(row.value, 'h5')}
        </AmountRow>
      ))}
    </Card>
  )
}
