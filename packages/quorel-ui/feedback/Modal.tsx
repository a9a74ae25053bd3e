import Box from '@mui/material/Box'
import MuiModal, { type ModalProps as MuiModalProps } from '@mui/material/Modal'
import type { ReactNode } from 'react'
import { Close } from '../iconButtons/iconButtons.ts'
import { closeLabel } from '../theme/closeLabel.ts'

export interface ModalProps extends Omit<MuiModalProps, 'children' | 'onClose'> {
  onClose?: (event: object, reason: 'backdropClick' | 'escapeKeyDown' | 'closeButton') => void
  children?: ReactNode
}

export function Modal({
  children,
  onClose,
  'aria-label': label,
  'aria-labelledby': labelledBy,
  ...props
}: ModalProps) {
  return (
    <MuiModal {...props} onClose={onClose}>
      <Box
        role="dialog"
        aria-modal
        aria-label={label}
        aria-labelledby={labelledBy}
        tabIndex={-1}
        sx={{
          position: 'absolute',
          top: '50%',
          left: '50%',
          transform: 'translate(-50%, -50%)',
          boxSizing: 'border-box',
          width: 'max-content',
          maxWidth: 'calc(100vw - 32px)',
          maxHeight: 'calc(100dvh - 32px)',
          overflow: 'auto',
          borderRadius: 1,
          p: { xs: 6, md: 7 },
          bgcolor: 'background.default',
          // On a dark theme the page behind it is as dark.
          boxShadow: ({ palette }) => `0 0 0 1px ${palette.grey[100]}`,
          outline: 'none',
        }}
      >
        <Close
          aria-label={closeLabel()}
          sx={{ position: 'absolute', top: 8, right: 8 }}
          onClick={(event) => onClose?.(event, 'closeButton')}
        />
        {children}
      </Box>
    </MuiModal>
  )
}
