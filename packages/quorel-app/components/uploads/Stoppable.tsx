import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { NoAnswerError } from '#/shell/data/serviceFailure'

const noLine = new NoAnswerError()

interface Props {
  /** What `useUpload` gives. */
  upload: { uploading?: boolean; stalled?: boolean; cancel?: () => void }
  sx?: SxProps<Theme>
  children: ReactNode
}

/** Around a field: a cross stops its upload, and a line says that there is no connection. */
export function Stoppable({ upload: { uploading, stalled, cancel }, sx, children }: Props) {
  const { t } = useTranslator('frame')
  return (
    <Box sx={[{ position: 'relative' }, ...(Array.isArray(sx) ? sx : [sx])]}>
      {children}
      {uploading && stalled && <FailureLine error={noLine} />}
      {uploading && cancel && (
        <IconButton.Close
          size="small"
          aria-label={t('stopUpload')}
          bgcolor="grey.50"
          onClick={cancel}
          sx={{ position: 'absolute', top: 0, right: 0, zIndex: 1 }}
        />
      )}
    </Box>
  )
}
