import MuiAlert, { type AlertColor } from '@mui/material/Alert'
import Box from '@mui/material/Box'
import { alpha } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { type MouseEvent, type ReactNode, useState } from 'react'
import { Close } from '../iconButtons/iconButtons.ts'
import { closeLabel } from '../theme/closeLabel.ts'

interface AlertProps {
  severity?: AlertColor
  message: ReactNode
  onClose?: (event: MouseEvent<HTMLElement>) => void
  buttons?: ReactNode[]
}

export function Alert({ severity = 'info', message, onClose, buttons = [] }: AlertProps) {
  const [closed, setClosed] = useState(false)
  if (closed) return null

  return (
    <MuiAlert
      severity={severity}
      icon={false}
      sx={{
        position: 'relative',
        borderRadius: 3,
        color: 'text.primary',
        backgroundColor: ({ palette }) => alpha(palette[severity].main, 0.12),
        py: 7,
        pl: { xs: 6, md: 7 },
        pr: { xs: 5, md: 9 },
        m: { xs: 4, md: 7 },
        '& .MuiAlert-message': { flex: 1, minWidth: 0, p: 0 },
      }}
    >
      <Box sx={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: '20px' }}>
        <Typography
          variant="h5"
          component="div"
          color="inherit"
          sx={{ overflowWrap: 'anywhere', pr: { xs: 6, md: 0 } }}
        >
          {message}
        </Typography>
        {buttons.length > 0 && (
          <Box
            sx={{
              display: 'flex',
              flexWrap: 'wrap',
              gap: 4,
              justifyContent: { xs: 'center', md: 'flex-start' },
            }}
          >
            {buttons.map((button, index) => (
              <div key={index}>{button}</div>
            ))}
          </Box>
        )}
      </Box>
      <Close
        aria-label={closeLabel()}
        size="small"
        sx={{ position: 'absolute', top: 12, right: 12 }}
        onClick={(event) => {
          onClose?.(event)
          setClosed(true)
        }}
      />
    </MuiAlert>
  )
}
