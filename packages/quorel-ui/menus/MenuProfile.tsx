import Avatar from '@mui/material/Avatar'
import ListItem from '@mui/material/ListItem'
import ListItemAvatar from '@mui/material/ListItemAvatar'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from '../theme/layerSx.ts'

interface MenuProfileProps {
  avatarUrl?: string | null
  text?: string
  divider?: boolean
  sx?: SxProps<Theme>
}

export function MenuProfile({ avatarUrl, text, divider, sx }: MenuProfileProps) {
  return (
    <ListItem
      component="div"
      divider={divider}
      sx={layerSx({ boxSizing: 'border-box', height: { xs: 88, md: 104 }, p: { xs: 6, md: 7 } }, sx)}
    >
      <ListItemAvatar>
        <Avatar src={avatarUrl ?? undefined} alt="avatar_url" />
      </ListItemAvatar>
      <Typography variant="caption" noWrap sx={{ color: 'grey.200', whiteSpace: 'pre' }}>
        {text}
      </Typography>
    </ListItem>
  )
}
