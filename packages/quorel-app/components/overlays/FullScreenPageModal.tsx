import Box from '@mui/material/Box'
import Modal, { type ModalProps } from '@mui/material/Modal'
import type { ReactNode } from 'react'
import { useCover } from '#/shell/navigation/covers'

type Props = Omit<ModalProps, 'children' | 'onClose'> & {
  onClose?: () => void
  /** It has sent something: a step back leaves the page under it too, as it leaves a form that is sent. */
  busy?: boolean
  children: ReactNode
}

/**
 * A whole page over the current one, which a step back closes if it can be closed. Its content is made on opening and gone after closing,
 * unless `keepMounted` only hides it.
 */
export function FullScreenPageModal({ open, onClose, busy, children, ...props }: Props) {
  useCover(open && !!onClose && !busy, () => onClose?.())
  if (!open && !props.keepMounted) return null
  return (
    <Modal {...props} data-page-layer open={open} hidden={!open} onClose={() => onClose?.()}>
      <Box
        sx={{
          height: '100dvh',
          color: 'text.primary',
          bgcolor: 'background.default',
          outline: 'none',
          '& .BaseLayout': { height: '100dvh', overflowY: 'auto' },
        }}
      >
        {children}
      </Box>
    </Modal>
  )
}
