import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

/** A small grey paragraph. */
export const Caption = ({ children }: { children: ReactNode }) => (
  <Typography variant="caption" component="p" color="textSecondary">
    {children}
  </Typography>
)
