import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ThroughTicketChip } from '#/components/items/ThroughTicketChip'
import type { Chosen } from './tickets'

export const TicketName = ({ ticket, unit, faded }: Omit<Chosen, 'count'> & { faded?: boolean }) => (
  <Stack sx={{ gap: 1, overflowWrap: 'anywhere' }}>
    <Typography variant="subtitle1" component="div" color="inherit">
      {ticket.title}
    </Typography>
    {unit && <Typography variant="body2">{unit.unitName}</Typography>}
    {ticket.metadata?.ticket?.isThroughTicket && <ThroughTicketChip disabled={faded} />}
  </Stack>
)
