import Stack from '@mui/material/Stack'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import type { ComponentType, ReactNode } from 'react'

interface TitledSectionProps {
  title: string
  Icon?: ComponentType<SvgIconProps>
  children: ReactNode
}

/** A section under a grey title bar. */
export const TitledSection = ({ title, Icon, children }: TitledSectionProps) => (
  <Stack component="section" sx={{ gap: 3, mb: 8 }}>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2, px: 3, py: 2, bgcolor: 'grey.50' }}>
      {Icon && <Icon fontSize="small" sx={{ color: 'text.hint' }} />}
      <Typography variant="h6" component="h2" color="textSecondary" sx={{ minHeight: '1lh' }}>
        {title}
      </Typography>
    </Stack>
    <div>{children}</div>
  </Stack>
)
