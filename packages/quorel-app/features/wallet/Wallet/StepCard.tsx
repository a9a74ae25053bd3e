import Chip from '@mui/material/Chip'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

interface Props {
  stepNumber: number
  title: string
  content: ReactNode
}

/** One step of a guide. */
export const StepCard = ({ stepNumber, title, content }: Props) => (
  <Stack component="section" sx={{ gap: 3, p: 4, borderRadius: 3, bgcolor: 'grey.50' }}>
    <Chip
      label={`STEP ${stepNumber}`}
      color="primary"
      size="small"
      sx={{ alignSelf: 'start', borderRadius: '999px' }}
    />
    <Typography variant="subtitle1" component="h2">
      {title}
    </Typography>
    {content}
  </Stack>
)
