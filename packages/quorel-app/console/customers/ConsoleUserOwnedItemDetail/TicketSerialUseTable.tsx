import Checkbox from '@mui/material/Checkbox'
import Stack from '@mui/material/Stack'
import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import Typography from '@mui/material/Typography'
import { Button, Icons, SerialNumber } from 'quorel-ui'
import { InformationTable } from '#/components/items/SerialOwnerTable'
import { useTranslator } from '#/i18n/useTranslator'
import type { TicketRow } from './ticketRows'
import type { useSelection } from './useSelection'

interface TicketSerialUseTableProps {
  rows: readonly TicketRow[]
  /** Given while the usage is being edited. */
  selection?: ReturnType<typeof useSelection>
  /** Left out when nothing can be edited. */
  toggleEditable?: () => void
}

export function TicketSerialUseTable({ rows, selection, toggleEditable }: TicketSerialUseTableProps) {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  const part = rows.filter(({ isUsed }) => !isUsed).length
  return (
    <section>
      <Typography variant="h5" component="h2">
        {t('ownedTickets')}
        {t('ticketCount', { status: t('unusedStatus'), part, total: rows.length })}
      </Typography>
      <Stack sx={{ minHeight: 36, alignItems: 'end', justifyContent: 'center' }}>
        {toggleEditable && (
          <Button
            variant="text"
            size="small"
            aria-label={t('editStatus')}
            aria-pressed={!!selection}
            onClick={toggleEditable}
            sx={{ mr: -2 }}
          >
            <span style={{ visibility: selection && 'hidden' }}>{t('editStatus')}</span>
          </Button>
        )}
      </Stack>
      <InformationTable aria-label="user-tickets-table" sx={{ '& td': { height: 56, py: 0 } }}>
        <TableHead>
          <TableRow>
            <TableCell align="center" width={56}>
              {t('isUsed')}
            </TableCell>
            <TableCell width={104}>{t('serialNumber')}</TableCell>
            <TableCell>{t('assignedNumber')}</TableCell>
            <TableCell>{t('usedAt')}</TableCell>
          </TableRow>
        </TableHead>
        <TableBody>
          {rows.map((row) => (
            <TableRow key={row.id}>
              <TableCell align="center">
                <UseMark row={row} selection={selection} />
              </TableCell>
              <TableCell>
                <SerialNumber label={row.serialNumber} />
              </TableCell>
              <TableCell>{row.number}</TableCell>
              <TableCell>{row.usedAt || '-'}</TableCell>
            </TableRow>
          ))}
        </TableBody>
      </InformationTable>
    </section>
  )
}

/** Of an item that isn't used up. */
export function SerialTable({ rows }: Pick<TicketSerialUseTableProps, 'rows'>) {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  return (
    <InformationTable aria-label={t('serialNumber')}>
      <TableHead>
        <TableRow>
          <TableCell>{t('serialNumber')}</TableCell>
        </TableRow>
      </TableHead>
      <TableBody>
        {rows.map((row) => (
          <TableRow key={row.id}>
            <TableCell>
              <SerialNumber label={row.serialNumber} />
            </TableCell>
          </TableRow>
        ))}
      </TableBody>
    </InformationTable>
  )
}

function UseMark({ row, selection }: { row: TicketRow } & Pick<TicketSerialUseTableProps, 'selection'>) {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  if (selection)
    return (
      <Checkbox
        size="small"
        checked={selection.ids.includes(row.id)}
        onChange={() => selection.toggle(row.id)}
        slotProps={{ input: { 'aria-label': `${row.serialNumber} ${t('used')}` } }}
      />
    )
  if (!row.isUsed) return '-'
  return (
    <Icons.Check
      titleAccess={t('used')}
      fontSize="small"
      sx={{ verticalAlign: 'middle', color: 'primary.main' }}
    />
  )
}
