import {
  type AvatarUploadFieldProps,
  type FileUploaderProps,
  type FileUploadInfo,
  AvatarUploadField as KitAvatarField,
  FileUploader as KitFileUploader,
  ThumbnailUploadField as KitThumbnailField,
  type ThumbnailUploadFieldProps,
  type UploadResource,
} from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type ReactNode, useEffect, useRef } from 'react'
import { Stoppable } from '#/components/uploads/Stoppable'
import type { Upload } from '#/components/uploads/useStorageUpload'
import { lastingMap } from '#/shell/navigation/reloadGuard'
import { FieldName } from './FieldName'
import { useFormWaitsFor } from './Form'
import { useRequiredMark, useValueField } from './useFormField'

interface Uploading {
  name: string
  /** What `useUpload` gives, or an editor that ends in an upload. The form's value is its `id`, else its path. */
  upload: {
    choose: () => Promise<(Upload & { id?: string; file?: File }) | undefined>
    progress?: number
    uploading?: boolean
    stalled?: boolean
    cancel?: () => void
  }
}

// By the form's value, so that a field which is drawn anew or moved shows the file that will be sent.
export const previews = lastingMap<UploadResource>('previews')

export function useUploadField({ name, upload }: Uploading) {
  const { field, ...rest } = useValueField(name)
  const { uploading } = upload
  useFormWaitsFor(uploading)

  // A row may be moved or removed while its file is on the way.
  const place = useRef<typeof field>(undefined)
  useEffect(() => {
    place.current = field
    return () => {
      place.current = undefined
    }
  })

  return {
    ...rest,
    value: field.value as string | null | undefined,
    uploaded: previews.get(field.value),
    uploading,
    choose: async () => {
      // Of two uploads at once, the slower one would stay.
      if (uploading) return
      const chosen = await upload.choose()
      if (!chosen) return
      const value = chosen.id ?? chosen.tmpPath
      previews.set(value, { imageUrl: chosen.fileUrl, resourceName: chosen.file?.name })
      place.current?.onChange(value)
      return chosen
    },
    remove: () => field.onChange(''),
    restore: () => field.onChange(undefined),
  }
}

type FileFieldProps = Uploading &
  Pick<FileUploaderProps, 'resource' | 'shape' | 'disabled' | 'requireLabel' | 'error' | 'sx'> &
  Pick<FileUploadInfo, 'type' | 'description'> & {
    title?: ReactNode
    /** The service can replace the stored file but not remove it: taking a new one off brings `resource` back. */
    staysStored?: boolean
  }

export function FileField({
  name,
  upload,
  type,
  title,
  description,
  resource,
  staysStored,
  disabled,
  sx,
  ...props
}: FileFieldProps) {
  const required = useRequiredMark(name, '')
  const { t, error, uploaded, uploading, choose, remove, restore } = useUploadField({
    name,
    upload,
  })
  return (
    <Stoppable upload={upload} sx={{ pb: 7 }}>
      <KitFileUploader
        t={t}
        error={!!error}
        requireLabel={title === '' ? undefined : required}
        disabled={disabled || uploading}
        sx={layerSx({ pb: 0 }, sx)}
        resource={uploaded ?? resource}
        content={{ title: title ?? <FieldName name={name} />, contentNode: t(`${name}ContentNode`) }}
        fileUploadInfo={{
          type,
          description: description ?? t(`${name}Description`),
          onDrop: async () => void (await choose()),
          onClose: remove,
          ...(staysStored && (uploaded ? { onConfirmClose: restore } : { onReplace: choose })),
        }}
        {...props}
      />
      <ErrorMessage error={error} />
    </Stoppable>
  )
}

export function AvatarField({
  name,
  upload,
  avatarProps,
  sx,
  ...props
}: Uploading & Pick<AvatarUploadFieldProps, 'avatarProps' | 'titleProps' | 'sx'>) {
  const { t, error, uploaded, choose } = useUploadField({ name, upload })
  const src = uploaded?.imageUrl ?? avatarProps?.src
  return (
    <Stoppable upload={upload} sx={layerSx({ width: 'fit-content' }, sx)}>
      <KitAvatarField
        name={name}
        t={t}
        error={error}
        onClick={choose}
        avatarProps={{ ...avatarProps, src }}
        {...props}
      />
    </Stoppable>
  )
}

type ThumbnailFieldProps = Uploading &
  Pick<ThumbnailUploadFieldProps, 'readOnly' | 'shape'> & {
    /** Makes the picture a button, in place of the one that removes it. */
    open?: { label: string; onClick: (src: string) => void }
  }

/** A stored picture stands in the form as its address. */
export function ThumbnailField({ name, upload, open, ...props }: ThumbnailFieldProps) {
  const { t, error, value, uploaded, choose, remove } = useUploadField({ name, upload })
  const src = uploaded?.imageUrl ?? value ?? ''
  const asButton = open && {
    component: 'button',
    type: 'button',
    'aria-label': open.label,
    onClick: () => open.onClick(src),
    sx: { p: 0, border: 0 },
  }
  return (
    <Stoppable upload={upload}>
      <KitThumbnailField
        t={t}
        error={error}
        thumbnailProps={{ src, ...(asButton as object) }}
        fileUploadInfo={{ type: 'image', onDrop: choose }}
        onClose={open ? undefined : remove}
        {...props}
      />
    </Stoppable>
  )
}
