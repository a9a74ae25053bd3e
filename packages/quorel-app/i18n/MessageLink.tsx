import { Button } from 'quorel-ui'
import { messageRef } from './messages'

interface MessageLinkProps {
  href?: string
  onClick?: () => void
  children: string
}

/** Leads on from a message, which then closes, or is a button on it. */
export const MessageLink = ({ onClick, ...link }: MessageLinkProps) => (
  <Button
    variant="text"
    size="small"
    onClick={() => {
      onClick?.()
      messageRef.current?.handleClose()
    }}
    sx={{ width: 'auto', minWidth: 0, flexShrink: 0, color: 'inherit', textDecoration: 'underline' }}
    {...link}
  />
)
