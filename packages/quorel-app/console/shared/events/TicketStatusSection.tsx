import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Table from '@mui/material/Table'
import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ConsolePreSalesAggregationDetailFragment as Aggregation } from '#/api/fragments/pre-sales.generated'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PurchaseStatus, UnusedCount, UsageStatus } from './ticketFigures'

interface TicketStatusSectionProps {
  preSalesAggregation?: Aggregation | null
  updatedAt?: string
  /** Boxes and table show without a ticket too. */
  showEmptyState?: boolean
}

const boxes = { gap: 3, '& > *': { px: 1, py: 3, borderRadius: '6px', bgcolor: 'grey.50' } }

/** The tickets of one pre-sale, or of all of an event. It has no side margins. */
export function TicketStatusSection({
  preSalesAggregation,
  updatedAt,
  showEmptyState,
}: TicketStatusSectionProps) {
  const { t } = useTranslator('consoleEventDetail')
  const { aggregation, preSaleItems } = preSalesAggregation ?? {}
  return (
    <Stack component="section" sx={{ gap: 3 }}>
      <Typography variant="h3" component="h2">
        {t('ticketStatus')}
      </Typography>
      {updatedAt && (
        <Typography variant="caption" color="textSecondary" align="right">
          {t('ticketStatusUpdatedAt', { date: updatedAt })}
        </Typography>
      )}
      {preSaleItems?.length || showEmptyState ? (
        <>
          <Stack direction="row" sx={boxes}>
            <PurchaseStatus namespace="consoleEventDetail" totals={aggregation} />
            <UsageStatus namespace="consoleEventDetail" totals={aggregation} />
          </Stack>
          <TicketStatusTable items={preSaleItems} />
        </>
      ) : (
        <EmptyMessage>{t('emptyTicketMessage')}</EmptyMessage>
      )}
    </Stack>
  )
}

const table = {
  '& th, & td': { px: 1, py: 2, borderColor: 'grey.100' },
  '& th': { typography: 'caption', color: 'text.secondary', whiteSpace: 'pre-line' },
}

function TicketStatusTable({ items }: { items?: Aggregation['preSaleItems'] }) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Table sx={table}>
      <TableHead>
        <TableRow>
          <TableCell sx={{ minWidth: 100 }}>{t('ticketName')}</TableCell>
          <TableCell align="center" sx={{ width: 80 }}>
            {t('purchasePerStock')}
          </TableCell>
          <TableCell align="center" sx={{ width: 120 }}>
            {t('usedUnusedPerPurchase')}
          </TableCell>
        </TableRow>
      </TableHead>
      <TableBody>
        {items?.map(({ itemId, item, ticketUsedCount: used, ticketUnusedCount: unused }) => {
          const bought = (used ?? 0) + (unused ?? 0)
          const path = generatePath(routes.ConsoleItemDetail, { itemId: itemId ?? '' })
          return (
            <TableRow key={itemId}>
              <TableCell sx={{ overflowWrap: 'anywhere', wordBreak: 'auto-phrase' }}>
                <TextLink href={`${path}?ticketOpen=true`} variant="body2" color="primary">
                  {item?.title}
                </TextLink>
              </TableCell>
              <FractionCell of={item?.issuedNumber}>{bought || '-'}</FractionCell>
              <FractionCell of={bought}>
                {used || '-'}
                <UnusedCount count={unused} />
              </FractionCell>
            </TableRow>
          )
        })}
        {!items && (
          <TableRow>
            <TableCell colSpan={3} align="center">
              {t('emptyTicketMessage')}
            </TableCell>
          </TableRow>
        )}
      </TableBody>
    </Table>
  )
}

const FractionCell = ({ of, children }: { of?: number | null; children: ReactNode }) => (
  <TableCell align="center">
    <Box sx={{ display: 'inline-block', minWidth: 36, fontVariantNumeric: 'stacked-fractions' }}>
      <Box sx={{ borderBottom: 1, borderColor: 'grey.500' }}>{children}</Box>
      {of || '-'}
    </Box>
  </TableCell>
)
