import Box from '@mui/material/Box'
import MuiModal, { type ModalProps } from '@mui/material/Modal'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { layerSx } from '../theme/layerSx.ts'

export interface PanelProps
  extends Pick<ModalProps, 'open' | 'disableEnforceFocus' | 'disablePortal' | 'sx'> {
  onClose?: () => void
  labelledBy?: string
  panelSx?: SxProps<Theme>
  children: ReactNode
}

/** The small centred panel that the message, information and campaign dialogs share. */
export function Panel({ onClose, labelledBy, panelSx, children, ...props }: PanelProps) {
  return (
    <MuiModal {...props} onClose={() => onClose?.()}>
      <Box
        id="modal-inner"
        role="dialog"
        aria-modal
        aria-labelledby={labelledBy}
        tabIndex={-1}
        sx={layerSx(
          {
            position: 'absolute',
            top: '50%',
            left: '50%',
            transform: 'translate(-50%, -50%)',
            boxSizing: 'border-box',
            width: 280,
            maxHeight: 'calc(100dvh - 32px)',
            overflowY: 'auto',
            overflowWrap: 'anywhere',
            borderRadius: '12px',
            bgcolor: 'grey.100',
            outline: 'none',
          },
          panelSx,
        )}
      >
        {children}
      </Box>
    </MuiModal>
  )
}
