import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { type FieldError, IconButton } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type ComponentProps, type ReactNode, useId } from 'react'
import { FieldMark } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'

interface SectionProps {
  icon: ReactNode
  title: string
  /** What it fills in the form. */
  field: string
  /** At the right of the title. */
  action: ReactNode
  error?: FieldError
  children: ReactNode
}

export function AttachmentSection({ icon, title, field, action, error, children }: SectionProps) {
  const id = useId()
  return (
    <Stack role="group" aria-labelledby={id} sx={{ gap: 2, mb: 5 }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
        {icon}
        <Typography id={id} variant="h5" component="h2">
          {title}
        </Typography>
        <FieldMark name={field} />
        <Box sx={{ ml: 'auto' }}>{action}</Box>
      </Stack>
      {children}
      <ErrorMessage error={error} />
    </Stack>
  )
}

export function AddButton(props: ComponentProps<typeof IconButton.Plus>) {
  const { t } = useTranslator('frame')
  return <IconButton.Plus size="medium" aria-label={t('add')} {...props} />
}

interface PreviewProps {
  sx?: SxProps<Theme>
  onRemove?: () => void
  children: ReactNode
}

/** The grey box of a picture or a film. */
export function Preview({ sx, onRemove, children }: PreviewProps) {
  const { t } = useTranslator('frame')
  return (
    <Box
      sx={layerSx(
        {
          position: 'relative',
          flexShrink: 0,
          display: 'flex',
          alignItems: 'center',
          justifyContent: 'center',
          height: 168,
          overflow: 'hidden',
          borderRadius: 1,
          bgcolor: 'grey.100',
          '& > video': { width: 1, height: 1 },
        },
        sx,
      )}
    >
      {children}
      {onRemove && (
        <IconButton.Close
          size="small"
          aria-label={t('delete')}
          bgcolor="grey.50"
          onClick={onRemove}
          sx={{ position: 'absolute', top: 6, right: 6 }}
        />
      )}
    </Box>
  )
}
