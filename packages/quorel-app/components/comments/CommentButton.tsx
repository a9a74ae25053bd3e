import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { Divider } from 'quorel-ui'

interface CommentButtonProps {
  /** Of the viewer. */
  avatarUri?: string | null
  onClick: () => void
  children: string
}

/** The row that brings the reply form, on screens that don't always show it. */
export const CommentButton = ({ avatarUri, onClick, children }: CommentButtonProps) => (
  <>
    <ButtonBase onClick={onClick} sx={{ width: 1, justifyContent: 'start', gap: 2, px: 5, py: 3 }}>
      <Avatar src={avatarUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
      <Typography variant="body2" component="span" color="textDisabled">
        {children}
      </Typography>
    </ButtonBase>
    <Divider />
  </>
)
