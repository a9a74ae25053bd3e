import Avatar, { type AvatarProps } from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import LinearProgress from '@mui/material/LinearProgress'
import Typography from '@mui/material/Typography'
import { dropTarget } from '../controls/dropTarget.ts'
import type { UploadType } from '../controls/uploadRules.ts'
import { Close } from '../iconButtons/iconButtons.ts'
import { Image } from '../icons/icons.ts'
import { closeLabel } from '../theme/closeLabel.ts'
import { layerSx } from '../theme/layerSx.ts'
import { ErrorMessage } from './FieldMessage.tsx'
import type { FieldError, FieldTexts } from './fieldTypes.ts'

export interface ThumbnailUploadFieldProps extends FieldTexts {
  error?: FieldError
  readOnly?: boolean
  fileUploadInfo: { onDrop?: (file?: File) => unknown; progress?: number; type: UploadType }
  shape?: string
  onClose?: () => void
  thumbnailProps?: AvatarProps
}

export function ThumbnailUploadField({
  error,
  readOnly = false,
  fileUploadInfo: { onDrop, progress = 0, type },
  t,
  shape,
  onClose,
  thumbnailProps,
}: ThumbnailUploadFieldProps) {
  const size = shape === 'square' ? { width: 96, height: 96 } : { width: 64, height: 104 }

  return (
    <div>
      {thumbnailProps?.src ? (
        <Box data-picture sx={{ position: 'relative', ...size }}>
          <Avatar
            variant="square"
            {...thumbnailProps}
            sx={layerSx({ ...size, cursor: 'pointer' }, thumbnailProps.sx)}
          />
          {onClose && (
            <Close
              size="small"
              bgcolor="grey.50"
              aria-label={closeLabel()}
              onClick={onClose}
              sx={{
                position: 'absolute',
                top: 4,
                right: 4,
                zIndex: 1,
                bgcolor: 'grey.50',
                '&:hover': { bgcolor: 'grey.100' },
              }}
            />
          )}
        </Box>
      ) : (
        <ButtonBase
          data-picture
          disabled={readOnly}
          aria-label={readOnly ? t('addImage') : undefined}
          onClick={() => onDrop?.()}
          {...dropTarget(type, readOnly ? undefined : onDrop)}
          sx={{
            ...size,
            position: 'relative',
            flexDirection: 'column',
            gap: 1,
            overflow: 'hidden',
            border: '1px dashed',
            borderColor: 'grey.200',
            borderRadius: '4px',
            '&.Mui-focusVisible': { outline: '2px solid', outlineColor: 'secondary.main' },
          }}
        >
          {progress > 0 && (
            <LinearProgress
              variant="determinate"
              value={progress}
              sx={{ position: 'absolute', top: 0, left: 0, right: 0 }}
            />
          )}
          {!readOnly && (
            <>
              <Image fontSize="small" sx={{ color: 'grey.600' }} />
              <Typography variant="overline" component="span" sx={{ lineHeight: 1.4 }}>
                {t('addImage')}
              </Typography>
            </>
          )}
        </ButtonBase>
      )}
      <ErrorMessage error={error} />
    </div>
  )
}
