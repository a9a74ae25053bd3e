import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

export const DeliveryBox = ({ label, children }: { label?: string | null; children: ReactNode }) => (
  <Stack
    component="section"
    aria-label={label ?? undefined}
    sx={{ gap: 4, p: 4, border: 1, borderColor: 'grey.100', borderRadius: 2 }}
  >
    {children}
  </Stack>
)

interface DeliveryFactProps {
  label: string
  aside?: ReactNode
  /** Stands in for a value that the service doesn't hold. */
  emptyText?: string
  children: ReactNode
}

export const DeliveryFact = ({ label, aside, emptyText, children }: DeliveryFactProps) => (
  <div>
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2, mb: 1 }}>
      <Typography variant="subtitle2" component="div" color="textSecondary">
        {label}
      </Typography>
      {aside}
    </Stack>
    <Typography variant="body2" sx={{ color: children ? 'text.primary' : 'text.hint' }}>
      {children || emptyText}
    </Typography>
  </div>
)
