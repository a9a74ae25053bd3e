import Box, { type BoxProps } from '@mui/material/Box'
import LinearProgress from '@mui/material/LinearProgress'
import Typography from '@mui/material/Typography'
import { type ReactNode, useRef } from 'react'
import { Button } from '../buttons/Button.ts'
import { Drop } from '../icons/icons.ts'
import { layerSx } from '../theme/layerSx.ts'
import { dropTarget } from './dropTarget.ts'
import { acceptMimeTypes, firstAcceptedFile, type UploadType } from './uploadRules.ts'

interface DropzoneProps {
  /** Gets the file in drop mode; without it the caller picks the file itself. */
  onDrop?: (file?: File) => unknown
  type: UploadType
  progress?: number
  description?: ReactNode
  error?: boolean
  dropzone?: boolean
  disabled?: boolean
  dropzoneProps?: BoxProps
  t(key: string): string
}

export function Dropzone({
  onDrop,
  type,
  progress = 0,
  description,
  error = false,
  dropzone = false,
  disabled = false,
  dropzoneProps,
  t,
}: DropzoneProps) {
  const chooser = useRef<HTMLInputElement>(null)
  const takesFiles = dropzone && !disabled

  return (
    <Box
      data-picture
      {...dropTarget(type, takesFiles ? onDrop : undefined)}
      onClick={takesFiles ? () => chooser.current?.click() : undefined}
      {...dropzoneProps}
      sx={layerSx(
        {
          position: 'relative',
          boxSizing: 'border-box',
          display: 'flex',
          flexDirection: 'column',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 3,
          width: '80%',
          mx: 'auto',
          p: 7,
          border: '2px dashed',
          borderColor: error ? 'error.main' : 'grey.300',
          borderRadius: 1,
          cursor: takesFiles ? 'pointer' : undefined,
        },
        dropzoneProps?.sx,
      )}
    >
      {progress !== 0 && (
        <LinearProgress
          variant="determinate"
          value={progress}
          sx={{ position: 'absolute', top: 0, left: 0, right: 0 }}
        />
      )}
      <Drop sx={{ width: 56, height: 46, color: disabled ? 'grey.200' : 'grey.400' }} />
      {error ? (
        <Box role="alert" sx={{ textAlign: 'center' }}>
          <Typography variant="h5" component="p" color="error">
            アップロードエラー
          </Typography>
          <Typography variant="subtitle2" component="p" color="error">
            エラーメッセージを確認し、再度アップロードしてください
          </Typography>
        </Box>
      ) : (
        description && (
          <Typography component="div" align="center" color={disabled ? 'textDisabled' : 'textSecondary'}>
            {description}
          </Typography>
        )
      )}
      <Button
        variant="outlined"
        size="medium"
        disabled={disabled}
        onClick={dropzone ? undefined : () => onDrop?.()}
        sx={{ maxWidth: '100%' }}
      >
        {t('selectFile')}
      </Button>
      {dropzone && (
        <input
          ref={chooser}
          type="file"
          hidden
          accept={acceptMimeTypes[type].join()}
          onClick={(event) => event.stopPropagation()}
          onChange={({ target }) => {
            const file = firstAcceptedFile(target.files, type)
            // The same file can be chosen again after a failed upload.
            target.value = ''
            if (file) onDrop?.(file)
          }}
        />
      )}
    </Box>
  )
}
