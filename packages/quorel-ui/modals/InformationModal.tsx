import Button from '@mui/material/Button'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import type { ButtonProps } from '../buttons/Button.ts'
import { layerSx } from '../theme/layerSx.ts'
import { Panel, type PanelProps } from './Panel.tsx'

export interface InformationModalProps
  extends Pick<PanelProps, 'open' | 'onClose' | 'disableEnforceFocus' | 'disablePortal' | 'sx'> {
  title?: ReactNode
  content?: ReactNode
  buttons?: ReactNode
  cancelText?: ReactNode
  innerSx?: SxProps<Theme>
}

export function InformationModal({
  title,
  content,
  buttons,
  cancelText,
  sx,
  innerSx,
  onClose,
  ...props
}: InformationModalProps) {
  const titleId = useId()

  return (
    <Panel
      {...props}
      onClose={onClose}
      sx={sx}
      labelledBy={titleId}
      panelSx={layerSx(
        layerSx({ px: 5, py: 7, textAlign: 'center', textWrap: 'balance', wordBreak: 'auto-phrase' }, sx),
        innerSx,
      )}
    >
      <div id={titleId}>
        {typeof title === 'string' ? (
          <Typography variant="h5" component="h2" sx={{ mx: '-10px', mb: 3 }}>
            {title}
          </Typography>
        ) : (
          title
        )}
      </div>
      {typeof content === 'string' ? (
        <Typography variant="body2" sx={{ mb: 7 }}>
          {content}
        </Typography>
      ) : (
        content
      )}
      <Stack spacing={4} sx={{ alignItems: 'center' }}>
        {buttons}
        {cancelText && (
          <Button variant="text" color="primary" onClick={() => onClose?.()}>
            {cancelText}
          </Button>
        )}
      </Stack>
    </Panel>
  )
}

/** The main one of its `buttons`. */
export const DialogButton = (props: Omit<ButtonProps, 'sx'>) => (
  <Button size="large" {...props} sx={{ minWidth: 212 }} />
)
