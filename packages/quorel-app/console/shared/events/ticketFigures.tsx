import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ConsolePreSalesAggregationDetailFragment } from '#/api/fragments/pre-sales.generated'
import { useTranslator } from '#/i18n/useTranslator'

type Count = number | null | undefined

interface StatusProps {
  namespace: 'consoleHome' | 'consoleEventDetail'
  totals?: ConsolePreSalesAggregationDetailFragment['aggregation']
}

export const UnusedCount = ({ count, small }: { count: Count; small?: boolean }) => (
  <Box component="span" sx={{ color: 'warning.main', fontSize: small ? 12 : undefined }}>
    ({count || '-'})
  </Box>
)

export const PurchaseStatus = ({ namespace, totals }: StatusProps) => (
  <Figures
    namespace={namespace}
    name="purchaseStatus"
    count={totals?.purchases?.purchasedNumber}
    total={totals?.purchases?.issuedNumber}
  />
)

export const UsageStatus = ({ namespace, totals }: StatusProps) => (
  <Figures
    namespace={namespace}
    name="usageStatus"
    count={totals?.ticketUsage?.ticketUsedCount}
    total={totals?.purchases?.purchasedNumber}
  >
    <UnusedCount count={totals?.ticketUsage?.ticketUnusedCount} small={namespace === 'consoleHome'} />
  </Figures>
)

interface FiguresProps extends Pick<StatusProps, 'namespace'> {
  name: 'purchaseStatus' | 'usageStatus'
  count: Count
  total: Count
  /** Stands between the two. */
  children?: ReactNode
}

function Figures({ namespace, name, count, total, children }: FiguresProps) {
  const { t } = useTranslator(namespace)
  return (
    <Stack sx={{ flex: 1, alignItems: 'center', textAlign: 'center' }}>
      <Typography variant="subtitle2" component="h4">
        {t(name)}
      </Typography>
      <EmphasizedNumber variant="body1">
        <Box component="span" sx={{ fontSize: 24, color: 'secondary.main' }}>
          {count || '-'}
        </Box>
        {children}/{total || '-'}
      </EmphasizedNumber>
      <Typography variant="overline" color="textSecondary">
        {t(`${name}Note`)}
      </Typography>
    </Stack>
  )
}
