import Skeleton from '@mui/material/Skeleton'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import { TransactionType } from '#/api/enumerations/artists'
import { Label } from '#/components/chips/Label'
import { InformationTable } from '#/components/items/SerialOwnerTable'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useConsoleRevenue } from './useConsoleRevenue'

const typeColors = new Map<unknown, 'primary' | 'secondary' | 'info'>([
  [TransactionType.Deposit, 'primary'],
  [TransactionType.Withdraw, 'secondary'],
  [TransactionType.Payout, 'info'],
  [TransactionType.Bill, 'info'],
])

function TransactionTypeChip({ type }: { type?: string | null }) {
  const { t } = useTranslator('consoleRevenue')
  const color = typeColors.get(type)
  if (!color) return null
  return (
    <Label
      sx={({ palette }) => ({
        borderRadius: '10px',
        bgcolor: palette[color].light,
        color: palette.getContrastText(palette[color].light),
      })}
    >
      {t(type as TransactionType)}
    </Label>
  )
}

const placeholder = Array.from({ length: 7 }, (_, index) => (
  <TableRow key={index}>
    <TableCell colSpan={4}>
      <Skeleton />
    </TableCell>
  </TableRow>
))

const look = {
  tableLayout: 'auto',
  mt: 2,
  mb: 8,
  '& th, & td': { px: 1, whiteSpace: 'nowrap' },
  '& td': { height: 48 },
}

export function RevenueHistoryTable({
  histories,
}: Pick<ViewProps<typeof useConsoleRevenue>['state'], 'histories'>) {
  const { t } = useTranslator('consoleRevenue')
  if (histories.data && !histories.items.length && !histories.loading)
    return <EmptyMessage>{t('noRevenueHistory')}</EmptyMessage>
  return (
    <InformationTable sx={look}>
      <TableHead>
        <TableRow>
          <TableCell>{t('dateAndTime')}</TableCell>
          <TableCell>{t('contents')}</TableCell>
          <TableCell align="right">{t('amountOfMoney')}</TableCell>
          <TableCell align="right">{t('balance')}</TableCell>
        </TableRow>
      </TableHead>
      <InfiniteTableRows
        nodes={histories.items.map((row) => (
          <>
            <TableCell>{row.formattedCreatedAt}</TableCell>
            <TableCell>
              <TransactionTypeChip type={row.type} />
            </TableCell>
            <TableCell align="right">¥{row.formattedAmount}</TableCell>
            <TableCell align="right">¥{row.formattedBalance}</TableCell>
          </>
        ))}
        colSpan={4}
        loadingComponent={placeholder}
        {...histories.paging}
      />
    </InformationTable>
  )
}
