import CloseIcon from '@mui/icons-material/Close'
import Alert, { type AlertColor } from '@mui/material/Alert'
import MuiSnackbar from '@mui/material/Snackbar'
import SnackbarContent from '@mui/material/SnackbarContent'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { iconButton } from '../iconButtons/iconButton.tsx'
import { closeLabel } from '../theme/closeLabel.ts'

// Not the one of the table: messages are in the first load, and would take every button in use along.
const Close = iconButton(CloseIcon)

interface SnackbarProps {
  open: boolean
  onClose?: () => void
  message: ReactNode
  severity?: AlertColor | 'default'
  autoHide?: boolean
  action?: ReactNode
  secondaryAction?: ReactNode
  secondaryMessage?: ReactNode
}

export function Snackbar({
  open,
  onClose,
  message,
  severity = 'default',
  autoHide = true,
  action,
  secondaryAction,
  secondaryMessage,
}: SnackbarProps) {
  const close = !autoHide && (
    <Close size="small" color="inherit" aria-label={closeLabel()} onClick={() => onClose?.()} />
  )

  return (
    <MuiSnackbar
      open={open}
      // A tap elsewhere must not take away a message that hasn't been read.
      onClose={(_, reason) => reason !== 'clickaway' && onClose?.()}
      autoHideDuration={autoHide ? 6000 : null}
      anchorOrigin={{ vertical: 'bottom', horizontal: 'center' }}
      sx={{ width: { sm: '100%' }, maxWidth: { sm: 600 } }}
    >
      {severity === 'default' ? (
        <SnackbarContent
          message={message}
          action={
            close && (
              <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
                {secondaryAction}
                {close}
              </Stack>
            )
          }
          sx={{ width: '100%' }}
        />
      ) : (
        <Alert
          variant="filled"
          severity={severity}
          color={severity === 'success' ? 'info' : severity}
          icon={secondaryAction ? false : undefined}
          action={
            (action || close) && (
              <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
                {action}
                {close}
              </Stack>
            )
          }
          sx={{
            boxSizing: 'border-box',
            width: '100%',
            mx: 5,
            px: '16px',
            py: '6px',
            '& .MuiAlert-icon': { alignItems: 'center' },
            '& .MuiAlert-message': { flex: 1, minWidth: 0 },
            '& .MuiSvgIcon-root': { color: 'inherit' },
          }}
        >
          <Stack
            direction="row"
            spacing={2}
            sx={{ alignItems: 'center', justifyContent: 'space-between', overflowWrap: 'anywhere' }}
          >
            <Typography
              variant="body2"
              component="div"
              color="inherit"
              sx={{ minWidth: 0, wordBreak: 'auto-phrase' }}
            >
              {message}
            </Typography>
            {secondaryAction}
          </Stack>
          {secondaryMessage && (
            <Stack direction="row" sx={{ justifyContent: 'flex-end' }}>
              {secondaryMessage}
            </Stack>
          )}
        </Alert>
      )}
    </MuiSnackbar>
  )
}
