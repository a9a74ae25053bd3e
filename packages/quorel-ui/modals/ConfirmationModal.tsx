import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import useMediaQuery from '@mui/material/useMediaQuery'
import { type ComponentProps, type ReactNode, useId } from 'react'
import { Button, type ButtonProps } from '../buttons/Button.ts'
import { ButtonSet } from '../buttons/ButtonSet.tsx'
import { Modal } from '../feedback/Modal.tsx'
import { layerSx } from '../theme/layerSx.ts'

interface ConfirmationModalProps
  extends Omit<ComponentProps<typeof Modal>, 'children' | 'title' | 'content'> {
  title: ReactNode
  content: ReactNode
  buttons: { ok: ButtonProps; cancel: ButtonProps }
}

const wide = ({ sx, ...props }: ButtonProps): ButtonProps => ({
  ...props,
  sx: layerSx({ width: '100%' }, sx),
})

export function ConfirmationModal({ title, content, buttons, ...props }: ConfirmationModalProps) {
  const titleId = useId()
  const size = useMediaQuery((theme) => theme.breakpoints.up('md')) ? 'large' : 'medium'

  return (
    <Modal aria-labelledby={titleId} {...props}>
      <Box
        sx={{
          boxSizing: 'border-box',
          width: { xs: 300, md: 432 },
          maxWidth: '100%',
          px: { xs: 0, md: 4 },
          py: { xs: 0, md: 5 },
        }}
      >
        <Typography
          id={titleId}
          variant="h3"
          component="h2"
          // A long title keeps clear of the close button.
          sx={{
            px: { xs: 5, md: 0 },
            mb: { xs: 2, md: 3 },
            lineHeight: '28px',
            textAlign: 'center',
            wordBreak: 'auto-phrase',
          }}
        >
          {title}
        </Typography>
        <Box sx={{ mb: { xs: 6, md: 7 } }}>{content}</Box>
        <ButtonSet
          variant="vertical"
          size="medium"
          primaryButton={<Button size={size} {...wide(buttons.ok)} />}
          secondaryButton={<Button size={size} variant="outlined" {...wide(buttons.cancel)} />}
        />
      </Box>
    </Modal>
  )
}
