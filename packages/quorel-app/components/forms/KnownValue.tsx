import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

/** What the account has already, above the fields of a form. */
export const KnownValue = ({ title, children }: { title: string; children: ReactNode }) => (
  <Box sx={{ mt: 4, mb: 6 }}>
    <Typography variant="subtitle1" component="h2" color="textSecondary">
      {title}
    </Typography>
    <Typography sx={{ mt: 2, minHeight: '1lh', overflowWrap: 'anywhere' }}>{children}</Typography>
  </Box>
)
