import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import type { ReactNode } from 'react'

interface InfoSectionProps {
  title: string
  /** Stands at the right of the title. */
  aside?: ReactNode
  children: ReactNode
}

/** A value of the customer record that is read here and changed elsewhere. */
export const InfoSection = ({ title, aside, children }: InfoSectionProps) => (
  <Box component="section" aria-label={title} sx={{ mb: 5 }}>
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 4 }}>
      <FieldTitle>{title}</FieldTitle>
      {aside}
    </Stack>
    <Typography component="div" sx={{ mt: 2, minHeight: '1lh' }}>
      {children}
    </Typography>
  </Box>
)
