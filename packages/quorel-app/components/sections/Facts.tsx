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

/** A label, and its amount at the right. */
export const AmountRow = ({ label, children }: { label: ReactNode; children?: ReactNode }) => (
  <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 4 }}>
    <Typography variant="body2" component="div" sx={{ minWidth: 0 }}>
      {label}
    </Typography>
    {children}
  </Stack>
)

/** The same for a value that is plain text. */
export const ValueRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <AmountRow label={label}>
    <Typography variant="h5" component="div" sx={{ flexShrink: 0 }}>
      {children}
    </Typography>
  </AmountRow>
)
