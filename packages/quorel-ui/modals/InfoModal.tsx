import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import { Panel, type PanelProps } from './Panel.tsx'

export interface InfoModalProps extends Pick<PanelProps, 'open' | 'onClose'> {
  type?: 'info' | 'help'
  title?: ReactNode
  content?: ReactNode
}

export function InfoModal({ title, content, ...props }: InfoModalProps) {
  const titleId = useId()

  return (
    <Panel {...props} labelledBy={titleId}>
      <Typography id={titleId} variant="h6" component="h2" sx={{ mt: 1, textAlign: 'center' }}>
        {title}
      </Typography>
      <Box sx={{ mt: 4, px: 5, mb: 7 }}>{content}</Box>
    </Panel>
  )
}
