import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import { Close } from '../iconButtons/iconButtons.ts'
import { Help, Info } from '../icons/icons.ts'
import { closeLabel } from '../theme/closeLabel.ts'
import { Panel, type PanelProps } from './Panel.tsx'

interface InfoModalProps extends Pick<PanelProps, 'open' | 'onClose'> {
  type?: 'info' | 'help'
  title?: ReactNode
  content?: ReactNode
}

const icons = { info: Info, help: Help }

export function InfoModal({ type = 'info', title, content, onClose, ...props }: InfoModalProps) {
  const titleId = useId()
  const Icon = icons[type]

  return (
    <Panel {...props} onClose={onClose} labelledBy={titleId}>
      <Box sx={{ display: 'flex', justifyContent: 'flex-end', pt: 1, px: 1 }}>
        <Close size="small" aria-label={closeLabel()} onClick={() => onClose?.()} />
      </Box>
      <Box sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center', px: 5 }}>
        <Icon fontSize="large" sx={{ color: 'text.primary' }} />
        <div id={titleId}>
          {typeof title === 'string' ? (
            <Typography variant="h6" component="h2" sx={{ mt: 1, textAlign: 'center' }}>
              {title}
            </Typography>
          ) : (
            title
          )}
        </div>
      </Box>
      <Box sx={{ pt: 4, px: 5, pb: 7 }}>{content}</Box>
    </Panel>
  )
}
