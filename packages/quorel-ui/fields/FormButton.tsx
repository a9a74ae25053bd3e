import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '../buttons/Button.ts'

interface FormButtonProps {
  content: { title: ReactNode; description?: ReactNode; buttonText: ReactNode }
  buttonProps?: ButtonProps
  buttonAreaOptionNode?: ReactNode
}

export function FormButton({
  content: { title, description, buttonText },
  buttonProps,
  buttonAreaOptionNode,
}: FormButtonProps) {
  return (
    <Box sx={{ display: 'flex', flexDirection: { xs: 'column', md: 'row' }, px: 2, py: 7 }}>
      <Typography
        variant="h5"
        component="h3"
        sx={{
          display: 'flex',
          alignItems: 'center',
          flexShrink: 0,
          boxSizing: 'border-box',
          width: { xs: '100%', md: 200 },
          pr: { md: 6 },
          pl: { md: 2 },
          lineHeight: '28px',
        }}
      >
        {title}
      </Typography>
      <Box
        sx={{
          display: 'flex',
          flexDirection: 'column',
          alignItems: { xs: 'center', md: 'flex-start' },
          gap: 4,
        }}
      >
        {description && (
          <Typography variant="body2" sx={{ pt: 2, color: 'grey.900', alignSelf: 'flex-start' }}>
            {description}
          </Typography>
        )}
        <Button color="secondary" {...buttonProps}>
          {buttonText}
        </Button>
        {buttonAreaOptionNode}
      </Box>
    </Box>
  )
}
