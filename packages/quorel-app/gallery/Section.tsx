import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Box component="section" sx={{ px: 5 }}>
    <Typography variant="h3" component="h2" sx={{ mb: 4 }}>
      {title}
    </Typography>
    <Stack spacing={4}>{children}</Stack>
  </Box>
)
