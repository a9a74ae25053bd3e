import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import type { ReactNode } from 'react'

const row = {
  display: 'grid',
  gridTemplateColumns: '24px 1fr auto',
  alignItems: 'center',
  columnGap: 4,
  minHeight: 64,
  px: 5,
  borderBottom: 1,
  borderColor: 'divider',
}

interface Props {
  icon?: ReactNode
  title?: string
  date?: string | null
  amount?: string | null
  isGain: boolean
}

/** One change of a balance. */
export const HistoryRow = ({ icon, title, date, amount, isGain }: Props) => (
  <Box sx={row}>
    <Box sx={{ display: 'flex' }}>{icon}</Box>
    <div>
      <Typography variant="body2">{title}</Typography>
      <Typography variant="caption" component="p" color="textSecondary">
        {date}
      </Typography>
    </div>
    <EmphasizedNumber variant="h5" color={isGain ? 'primary' : 'textSecondary'}>
      {amount}
    </EmphasizedNumber>
  </Box>
)

export const HistoryRowsSkeleton = () =>
  [0, 1, 2, 3, 4, 5].map((index) => (
    <Box key={index} sx={row}>
      <Skeleton variant="circular" width={24} height={24} />
      <Skeleton width="50%" />
      <Skeleton width={40} />
    </Box>
  ))
