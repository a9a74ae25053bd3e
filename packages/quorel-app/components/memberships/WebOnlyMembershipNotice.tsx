import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'

type Props = { title: string; hint: string; host: string; iconAt?: 'startIcon' | 'endIcon' }

/** Tells a phone's user where to go in a browser. */
export function WebOnlyMembershipNotice({ title, hint, host, iconAt = 'startIcon' }: Props) {
  return (
    <Stack sx={{ alignItems: 'center', gap: 3, p: 5, border: 1, borderColor: 'grey.200', borderRadius: 2 }}>
      <Typography variant="h5" component="h2" align="center" sx={{ wordBreak: 'auto-phrase' }}>
        {title}
      </Typography>
      <Typography variant="body2" color="textSecondary">
        {hint}
      </Typography>
      <Button
        disabled
        size="large"
        {...{ [iconAt]: <Icons.Search /> }}
        sx={{ width: 275, maxWidth: 1, textTransform: 'none', '&:disabled': { color: 'text.primary' } }}
      >
        {host}
      </Button>
    </Stack>
  )
}
