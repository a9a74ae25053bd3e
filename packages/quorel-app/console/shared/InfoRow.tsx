import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

interface InfoRowProps {
  label: ReactNode
  /** Stands before the label. */
  icon?: ReactNode
  /** The value under its label: for long texts. */
  stacked?: boolean
  /** A row without a value is left out, unless this stands in for it. */
  fallback?: ReactNode
  children?: ReactNode
}

const beside = {
  gridTemplateColumns: '115px 1fr',
  borderBottom: 1,
  borderColor: 'grey.100',
}

/** A label and its value on a detail page. */
export function InfoRow({ label, icon, stacked, fallback, children }: InfoRowProps) {
  const value = children || children === 0 ? children : fallback
  if (value === undefined) return null
  return (
    <Box
      component="dl"
      sx={{ display: 'grid', alignItems: 'baseline', gap: 2, m: 0, py: 3, ...(!stacked && beside) }}
    >
      <Typography
        variant="subtitle1"
        component="dt"
        color="textSecondary"
        sx={{ display: 'flex', alignItems: 'center', gap: 1, '& svg': { fontSize: 18, color: 'inherit' } }}
      >
        {icon}
        {label}
      </Typography>
      <Typography
        variant="body2"
        component="dd"
        sx={{ minWidth: 0, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}
      >
        {value}
      </Typography>
    </Box>
  )
}

export const InfoRowSkeleton = ({ stacked }: Pick<InfoRowProps, 'stacked'>) => (
  <InfoRow stacked={stacked} label={<Skeleton width={64} />}>
    <Skeleton width="70%" />
  </InfoRow>
)
