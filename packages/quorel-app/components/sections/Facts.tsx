import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

/** Rows with a line between them. */
export const Facts = ({ children }: { children: ReactNode }) => (
  <Stack divider={<Divider />} sx={{ gap: 3 }}>
    {children}
  </Stack>
)

export const Fact = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <Stack sx={{ gap: 1 }}>
    <Typography variant="caption" color="textSecondary">
      {label}
    </Typography>
    <Typography variant="body2" component="div" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
      {children}
    </Typography>
  </Stack>
)
