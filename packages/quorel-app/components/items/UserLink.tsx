import Avatar from '@mui/material/Avatar'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import type { TicketSerial } from '#/components/tickets/ticketRules'
import { generatePath, routes } from '#/shell/navigation/routes'

export type LinkedUser = NonNullable<TicketSerial['owner']>

interface UserLinkProps {
  user?: LinkedUser | null
  /** Of the avatar, in pixels. */
  size?: number
  /** The user's profile unless given. */
  href?: string
}

/** Who holds an item: avatar and name on one line. */
export const UserLink = ({ user, size = 28, href }: UserLinkProps) => (
  <TextLink
    href={href ?? generatePath(routes.UserProfile, { userId: user?.id ?? '' })}
    sx={{ display: 'flex', alignItems: 'center', gap: 2, minWidth: 0 }}
  >
    <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: size, height: size }} />
    <Typography variant="subtitle1" component="span" noWrap>
      {user?.displayName}
    </Typography>
  </TextLink>
)
