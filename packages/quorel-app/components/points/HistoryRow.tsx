import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import type { ReactNode } from 'react'

const row = {
  display: 'flex',
  alignItems: 'center',
  gap: 4,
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
    {icon}
    <Box sx={{ flex: 1, minWidth: 0 }}>
      <Typography variant="body2">{title}</Typography>
      <Typography variant="caption" component="p" color="textSecondary">
        {date}
      </Typography>
    </Box>
    <EmphasizedNumber variant="h5" color={isGain ? 'primary' : 'textSecondary'} sx={{ flexShrink: 0 }}>
      {amount}
    </EmphasizedNumber>
  </Box>
)

export const HistoryRowsSkeleton = ({ hasIcons = false }) =>
  [0, 1, 2, 3, 4, 5].map((index) => (
    <Box key={index} sx={row}>
      {hasIcons && <Skeleton variant="circular" width={24} height={24} />}
      <Skeleton width="40%" sx={{ mr: 'auto' }} />
      <Skeleton width={40} />
    </Box>
  ))
