import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import type { ComponentType } from 'react'
import { linkTo } from '#/shell/navigation/openLink'

interface DeactivationNoticeCardProps {
  type?: 'info' | 'error'
  Icon: ComponentType<SvgIconProps>
  title: string
  description: string
  actions?: { text: string; address?: string }[]
}

export function DeactivationNoticeCard({
  type = 'info',
  Icon,
  title,
  description,
  actions,
}: DeactivationNoticeCardProps) {
  const color = type === 'error' ? 'error.text' : 'text.secondary'
  return (
    <Card
      elevation={0}
      sx={{ display: 'grid', gap: 2, p: 4, borderRadius: 2, boxShadow: 'none', bgcolor: 'grey.50' }}
    >
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        <Icon fontSize="small" sx={{ color }} />
        <Typography variant="h6" component="h3" sx={{ color }}>
          {title}
        </Typography>
      </Stack>
      <Typography variant="caption">{description}</Typography>
      {actions && (
        <Stack direction="row" sx={{ flexWrap: 'wrap', columnGap: 4, rowGap: 2 }}>
          {actions.map(({ text, address }) => (
            <TextLink key={text} {...linkTo(address)} variant="caption" color="primary">
              {text}
            </TextLink>
          ))}
        </Stack>
      )}
    </Card>
  )
}
