import Box from '@mui/material/Box'
import Button from '@mui/material/Button'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { Fade } from './Fade.tsx'
import { Panel, type PanelProps } from './Panel.tsx'

interface CampaignAction {
  title: ReactNode
  onClick?: () => void
}

interface CampaignModalProps extends Pick<PanelProps, 'open' | 'onClose'> {
  type: 'square' | 'rectangle'
  content?: ReactNode
  banner?: ReactNode
  ok?: CampaignAction
  cancel?: CampaignAction
}

const bannerHeights = { square: 280, rectangle: 350 }

export function CampaignModal({ type, content, banner, ok, cancel, onClose, ...props }: CampaignModalProps) {
  const size = { width: 280, height: bannerHeights[type] }
  const press = (action: CampaignAction) => () => (action.onClick ? action.onClick() : onClose?.())

  return (
    <Panel {...props} onClose={onClose}>
      <Box sx={{ ...size, borderRadius: '12px 12px 0 0', overflow: 'hidden' }}>
        <Fade in sx={size}>
          {banner}
        </Fade>
      </Box>
      {typeof content === 'string' ? (
        <Typography variant="body2" sx={{ mt: 4, mx: 5, textAlign: 'center', textWrap: 'balance' }}>
          {content}
        </Typography>
      ) : (
        content
      )}
      <Stack spacing={4} sx={{ my: 6, alignItems: 'center' }}>
        {ok && (
          <Button color="primary" size="large" onClick={press(ok)} sx={{ minWidth: 212, width: 'auto' }}>
            {ok.title}
          </Button>
        )}
        {cancel && (
          <Button variant="text" color="primary" onClick={press(cancel)}>
            {cancel.title}
          </Button>
        )}
      </Stack>
    </Panel>
  )
}
