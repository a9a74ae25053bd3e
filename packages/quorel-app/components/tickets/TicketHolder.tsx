import Avatar from '@mui/material/Avatar'
import Stack from '@mui/material/Stack'
import Typography, { type TypographyProps } from '@mui/material/Typography'
import type { LinkedUser } from '#/components/items/UserLink'

/** The other side of a ticket that was handed on: their avatar, and the words about them. */
export const TicketHolder = ({ user, ...text }: TypographyProps & { user?: LinkedUser | null }) => (
  <Stack direction="row" sx={{ gap: 1, alignItems: 'center', minWidth: 0 }}>
    <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 16, height: 16 }} />
    <Typography variant="overline" component="p" color="textSecondary" {...text} />
  </Stack>
)
