import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { type ReactNode, useId } from 'react'
import { Dropzone } from '../controls/Dropzone.tsx'
import type { UploadType } from '../controls/uploadRules.ts'
import { useOwnRecord } from '../controls/useOwnRecord.ts'
import { MaterialArea } from '../displays/MaterialArea.tsx'
import { layerSx } from '../theme/layerSx.ts'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldTexts, RequiredMark } from './fieldTypes.ts'

export interface UploadResource {
  id?: string | null
  resourceName?: string | null
  imageUploadPath?: string | null
  imageUrl?: string | null
}

export interface FileUploadInfo {
  type: UploadType
  progress?: number
  description?: ReactNode
  /** Lets the user choose and uploads; yields what was uploaded or nothing. */
  onDrop: () => Promise<UploadResource | null | undefined> | Promise<void>
  onClose?: () => void
  /** Replaces the plain removal by a question of the screen. */
  onConfirmClose?: () => void
  /** The shown file can be exchanged but not removed. */
  onReplace?: () => unknown
}

export interface FileUploaderProps extends FieldTexts {
  variant?: 'horizontal' | 'vertical'
  content: { title: ReactNode; contentNode?: ReactNode }
  fileUploadInfo: FileUploadInfo
  resource?: UploadResource | null
  sx?: SxProps<Theme>
  shape?: string
  error?: boolean
  disabled?: boolean
  requireLabel?: RequiredMark
}

const imageSizes: Record<string, { width: number; height: number }> = {
  square: { width: 250, height: 250 },
  collection: { width: 280, height: 160 },
}
const cardSize = { width: 250, height: 400 }
const materialSize = { width: 280, height: 180 }

function identify(resource?: UploadResource | null) {
  if (!resource) return undefined
  const { id, resourceName, imageUploadPath, imageUrl } = resource
  // An address may be signed anew with every answer, so its query only counts without an id.
  return [id, resourceName, imageUploadPath, id ? imageUrl?.split('?')[0] : imageUrl].join('\n')
}

export function FileUploader({
  variant = 'horizontal',
  content: { title, contentNode },
  fileUploadInfo: { type, progress, description, onDrop, onClose, onConfirmClose, onReplace },
  resource = null,
  sx,
  shape = '',
  error = false,
  disabled = false,
  requireLabel,
  t,
}: FileUploaderProps) {
  const titleId = useId()
  const [shown, setShown] = useOwnRecord(resource, identify)
  const size = type === 'image' ? (imageSizes[shape] ?? cardSize) : materialSize

  const upload = async () => {
    try {
      const uploaded = await onDrop()
      if (uploaded) setShown(uploaded)
    } catch {
      // The screen has reported it.
    }
  }
  const remove = () => {
    onClose?.()
    setShown(null)
  }

  return (
    <Box
      role="group"
      aria-labelledby={titleId}
      sx={layerSx({ display: 'flex', flexDirection: 'column', py: 7 }, sx)}
    >
      <Box
        sx={{
          display: 'flex',
          alignItems: 'center',
          width: variant === 'vertical' ? '100%' : undefined,
          mb: 2,
        }}
      >
        <FieldTitle
          id={titleId}
          variant="h5"
          component="h3"
          color={disabled ? 'textDisabled' : 'textPrimary'}
          required={requireLabel}
          t={t}
        >
          {title}
        </FieldTitle>
      </Box>
      <Box sx={{ width: '100%' }}>
        {contentNode && <Box sx={{ mb: 2 }}>{contentNode}</Box>}
        {shown ? (
          <MaterialArea
            type={type}
            resource={shown}
            disabled={disabled}
            onClose={onConfirmClose ?? remove}
            onReplace={onReplace && { label: t('selectFile'), run: onReplace }}
            sx={size}
          />
        ) : (
          <Dropzone
            type={type}
            progress={progress}
            description={description}
            error={error}
            disabled={disabled}
            dropzoneProps={{ sx: { width: size.width, minHeight: size.height, maxWidth: '100%' } }}
            onDrop={upload}
            t={t}
          />
        )}
      </Box>
    </Box>
  )
}
