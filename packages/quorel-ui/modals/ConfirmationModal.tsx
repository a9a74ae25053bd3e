import Box from '@mui/material/Box'
import MuiModal, { type ModalProps } from '@mui/material/Modal'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '../buttons/Button.ts'
import { ButtonSet } from '../buttons/ButtonSet.tsx'

export interface ConfirmationModalProps extends Omit<ModalProps, 'children' | 'title' | 'content'> {
  title: ReactNode
  content: ReactNode
  buttons: { ok: ButtonProps; cancel: ButtonProps }
}

export function ConfirmationModal({ title, content, buttons, ...props }: ConfirmationModalProps) {
  return (
    <MuiModal {...props}>
      <Box sx={{ width: 300, bgcolor: 'background.default' }}>
        <Typography variant="h3">{title}</Typography>
        {content}
        <ButtonSet
          variant="vertical"
          size="medium"
          primaryButton={<Button {...buttons.ok} />}
          secondaryButton={<Button variant="outlined" {...buttons.cancel} />}
        />
      </Box>
    </MuiModal>
  )
}
