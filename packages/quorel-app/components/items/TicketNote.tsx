import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { DetailedItem } from './itemRecords'

export function TicketNote({ title, item }: { title: string; item?: Pick<DetailedItem, 'metadata'> | null }) {
  const note = item?.metadata?.ticket?.note
  if (!note) return null
  return (
    <section>
      <Typography
        variant="subtitle1"
        component="h2"
        sx={{ display: 'flex', alignItems: 'center', gap: 1, mb: 1 }}
      >
        <Icons.Info fontSize="small" />
        {title}
      </Typography>
      <Typography variant="body2">{note}</Typography>
    </section>
  )
}
