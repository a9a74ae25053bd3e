import Box from '@mui/material/Box'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import { IconButton, Icons } from 'quorel-ui'
import { InformationTable, SerialWithNftMark } from '#/components/items/SerialOwnerTable'
import { UserLink } from '#/components/items/UserLink'
import { InfiniteTableRows, TableRowsSkeleton } from '#/components/lists/InfiniteTableRows'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { ConsoleItemDetailProps } from './useConsoleItemDetail'

type Serials = ConsoleItemDetailProps['state']['serials']

interface SerialUsageTableProps {
  serials: Serials
  artistId: string
  /** Given while the usage is being edited. */
  onChoose?: (serialId: string, isUsed: boolean) => unknown
}

const columnWidths = {
  isUsed: 60,
  serialNumber: 84,
  assignedNumber: 84,
  usedAt: 140,
  fullName: 120,
  owner: 148,
  phoneNumber: 136,
}
const columns = Object.keys(columnWidths) as (keyof typeof columnWidths)[]

export function SerialUsageTable({ serials, ...row }: SerialUsageTableProps) {
  const { t } = useTranslator('consoleItemDetail')
  return (
    <Box sx={{ overflowX: 'auto', containerType: 'inline-size' }}>
      <InformationTable
        aria-label="serial-number-table"
        // What stands in place of the rows stays within the visible width.
        sx={{
          '& td': { height: 48, py: 0 },
          '& td[colspan] > *': { position: 'sticky', left: 0, maxWidth: '100cqw' },
        }}
      >
        <TableHead>
          <TableRow>
            {columns.map((column) => (
              <TableCell key={column} width={columnWidths[column]}>
                {t(column)}
              </TableCell>
            ))}
          </TableRow>
        </TableHead>
        <InfiniteTableRows
          nodes={serials.items.map((serial) => <SerialCells key={serial.id} serial={serial} {...row} />)}
          {...serials.paging}
          colSpan={columns.length}
          emptyMessage={t('emptyMessage')}
          loadingComponent={<TableRowsSkeleton colSpan={columns.length} />}
        />
      </InformationTable>
    </Box>
  )
}

function SerialCells({
  serial,
  artistId,
  onChoose,
}: Omit<SerialUsageTableProps, 'serials'> & { serial: Serials['items'][number] }) {
  const { t } = useTranslator('consoleItemDetail')
  const { user, ticketStatus, formattedSerialNumber } = serial
  const isUsed = !!ticketStatus?.isUsed
  const Mark = isUsed ? IconButton.Selected : IconButton.Circle
  const sx = user?.id === artistId ? { bgcolor: 'grey.50' } : undefined
  const usage = isUsed ? (
    <Icons.Check titleAccess={t('used')} fontSize="small" sx={{ display: 'block', color: 'primary.main' }} />
  ) : (
    '-'
  )
  return (
    <>
      <TableCell sx={sx}>
        {onChoose ? (
          <Mark
            role="checkbox"
            aria-checked={isUsed}
            aria-label={`${formattedSerialNumber} ${t('used')}`}
            color={isUsed ? 'primary.main' : undefined}
            onClick={() => onChoose(serial.id, isUsed)}
            sx={{ ml: -2 }}
          />
        ) : (
          usage
        )}
      </TableCell>
      <TableCell sx={sx}>
        <SerialWithNftMark serial={serial} />
      </TableCell>
      <TableCell sx={sx}>{serial.formattedAssignedNumber || '-'}</TableCell>
      <TableCell sx={sx}>{ticketStatus?.formattedUsedAt || '-'}</TableCell>
      <TableCell sx={sx}>{user?.fullName}</TableCell>
      <TableCell sx={sx}>
        {user && <UserLink user={user} href={generatePath(routes.ConsoleUserDetail, { userId: user.id })} />}
      </TableCell>
      <TableCell sx={sx}>{user?.phoneNumber}</TableCell>
    </>
  )
}
