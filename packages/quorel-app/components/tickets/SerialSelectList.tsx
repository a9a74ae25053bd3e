import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { selectsSerialsInSecondaryColor } from '#/shell/config/tenantTraits'
import {
  type DayIndex,
  getTicketDisplayNumber,
  inSerialOrder,
  isTicketUsable,
  statusOf,
  type TicketEntry,
} from './ticketRules'

interface SerialSelectListProps {
  serials?: readonly (TicketEntry | null | undefined)[] | null
  throughTicketIndex?: DayIndex
  selectedSerials: readonly string[]
  onSelectSerial: (serialId: string) => void
}

export const SerialSelectList = ({
  serials,
  throughTicketIndex,
  selectedSerials,
  onSelectSerial,
}: SerialSelectListProps) => (
  <Stack spacing={2}>
    {inSerialOrder(serials).map((entry) => (
      <SerialSelectCard
        key={entry.serialId}
        serial={entry}
        throughTicketIndex={throughTicketIndex}
        selected={selectedSerials.includes(entry.serialId ?? '')}
        onSelect={onSelectSerial}
      />
    ))}
  </Stack>
)

const selection = selectsSerialsInSecondaryColor()
  ? { icon: 'secondary.dark', fill: 'secondary.light' }
  : { icon: 'primary.main', fill: 'grey.50' }

const looks = {
  selected: { Icon: Icons.Check, disc: selection.icon, border: selection.icon, fill: selection.fill },
  free: { Icon: Icons.Ticket, disc: 'grey.300', border: 'grey.200', fill: 'transparent' },
  spent: { Icon: Icons.Check, disc: 'grey.200', border: 'grey.100', fill: 'grey.100' },
}

interface SerialSelectCardProps {
  serial: TicketEntry
  throughTicketIndex?: DayIndex
  selected: boolean
  onSelect: (serialId: string) => void
}

function SerialSelectCard({ serial: entry, throughTicketIndex, selected, onSelect }: SerialSelectCardProps) {
  const isUsable = isTicketUsable(statusOf(entry), throughTicketIndex)
  const { Icon, disc, border, fill } = looks[!isUsable ? 'spent' : selected ? 'selected' : 'free']
  return (
    <ButtonBase
      role="checkbox"
      aria-checked={selected && isUsable}
      disabled={!isUsable}
      onClick={() => onSelect(entry.serialId ?? '')}
      sx={{
        width: 1,
        minHeight: 56,
        px: 4,
        gap: 3,
        justifyContent: 'flex-start',
        border: 1,
        borderColor: border,
        borderRadius: 3,
        bgcolor: fill,
      }}
    >
      <Box component="span" sx={{ display: 'flex', p: 1, borderRadius: '50%', bgcolor: disc }}>
        <Icon sx={{ fontSize: 16, color: 'grey.50' }} />
      </Box>
      <Typography variant="h2" component="span" sx={{ color: isUsable ? 'text.primary' : 'text.disabled' }}>
        {getTicketDisplayNumber(entry.serial, throughTicketIndex) || entry.formattedSerialNumber}
      </Typography>
    </ButtonBase>
  )
}
