import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

/** What an empty list says: a text in the house's way, an element as it is. */
export const EmptyMessage = ({ children }: { children?: ReactNode }) =>
  typeof children === 'string' ? (
    <Typography variant="body1" color="textSecondary" align="center" sx={{ py: '24px' }}>
      {children}
    </Typography>
  ) : (
    children
  )
