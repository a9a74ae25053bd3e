import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

export const CenteredMessage = ({ message }: { message: ReactNode }) => (
  <Box sx={{ display: 'grid', placeItems: 'center', height: '85dvh' }}>{message}</Box>
)
