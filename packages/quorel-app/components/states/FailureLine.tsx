import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { useMemo } from 'react'
import { errorToMessage } from '#/i18n/errorToMessage'
import { useTranslator } from '#/i18n/useTranslator'

/** Says why something could not be fetched; nothing without an error. */
export const FailureLine = ({ error, sx }: { error: unknown; sx?: SxProps<Theme> }) =>
  error ? <Line error={error} sx={sx} /> : null

function Line({ error, sx }: { error: unknown; sx?: SxProps<Theme> }) {
  const { t } = useTranslator('firebase')
  // Putting it into words also reports it.
  const message = useMemo(() => errorToMessage(t, error), [t, error])
  return (
    <Typography
      role="alert"
      variant="body2"
      color="error"
      align="center"
      sx={[{ px: 5, py: 3 }, ...(Array.isArray(sx) ? sx : [sx])]}
    >
      {message}
    </Typography>
  )
}
