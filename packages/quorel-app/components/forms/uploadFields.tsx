import Box from '@mui/material/Box'
import {
  type AvatarUploadFieldProps,
  type FileUploaderProps,
  type FileUploadInfo,
  AvatarUploadField as KitAvatarField,
  FileUploader as KitFileUploader,
  ThumbnailUploadField as KitThumbnailField,
  type ThumbnailUploadFieldProps,
} from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { useEffect, useState } from 'react'
import type { Upload } from '#/components/uploads/useStorageUpload'
import { FieldName } from './FieldName'
import { useFormFrame } from './Form'
import { useValueField } from './useFormField'

interface Uploading {
  name: string
  /** What `useUpload` gives, or an editor that ends in an upload. The form's value is the upload's path. */
  upload: { choose: () => Promise<Upload | undefined>; progress?: number; uploading?: boolean }
}

function useUploadField({ name, upload }: Uploading) {
  const { field, ...rest } = useValueField(name)
  const { countUploads } = useFormFrame()
  const { uploading } = upload
  useEffect(() => {
    if (!uploading) return
    countUploads(1)
    return () => countUploads(-1)
  }, [uploading, countUploads])

  return {
    ...rest,
    // An upload that failed leaves its last progress behind.
    progress: uploading === false ? 0 : upload.progress,
    uploading,
    choose: async () => {
      // Of two uploads at once, the slower one would stay.
      if (uploading) return
      const chosen = await upload.choose()
      if (chosen) field.onChange(chosen.tmpPath)
      return chosen
    },
    remove: () => field.onChange(''),
  }
}

type FileFieldProps = Uploading &
  Pick<FileUploaderProps, 'resource' | 'shape' | 'disabled' | 'requireLabel' | 'sx'> &
  Pick<FileUploadInfo, 'type'>

export function FileField({ name, upload, type, disabled, sx, ...props }: FileFieldProps) {
  const { t, error, progress, uploading, choose, remove } = useUploadField({ name, upload })
  return (
    <Box sx={{ pb: 7 }}>
      <KitFileUploader
        t={t}
        error={!!error}
        disabled={disabled || uploading}
        sx={layerSx({ pb: 0 }, sx)}
        content={{ title: <FieldName name={name} />, contentNode: t(`${name}ContentNode`) }}
        fileUploadInfo={{
          type,
          progress,
          description: t(`${name}Description`),
          onDrop: async () => {
            const chosen = await choose()
            return chosen && { imageUrl: chosen.fileUrl, resourceName: chosen.tmpPath.split('/').pop() }
          },
          onClose: remove,
        }}
        {...props}
      />
      <ErrorMessage error={error} />
    </Box>
  )
}

export function AvatarField({
  name,
  upload,
  ...props
}: Uploading & Pick<AvatarUploadFieldProps, 'avatarProps' | 'titleProps' | 'sx'>) {
  const { t, error, choose } = useUploadField({ name, upload })
  return <KitAvatarField name={name} t={t} error={error} onClick={choose} {...props} />
}

export function ThumbnailField({
  name,
  upload,
  src,
  ...props
}: Uploading & Pick<ThumbnailUploadFieldProps, 'readOnly' | 'shape'> & { src?: string }) {
  const { t, error, progress, choose, remove } = useUploadField({ name, upload })
  const [shown, setShown] = useState(src)
  return (
    <KitThumbnailField
      t={t}
      error={error}
      thumbnailProps={{ src: shown }}
      fileUploadInfo={{
        type: 'image',
        progress,
        onDrop: async () => {
          const chosen = await choose()
          if (chosen) setShown(chosen.fileUrl)
        },
      }}
      onClose={() => {
        remove()
        setShown(undefined)
      }}
      {...props}
    />
  )
}
