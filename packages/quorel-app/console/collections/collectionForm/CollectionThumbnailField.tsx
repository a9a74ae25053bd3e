import { FileUploader } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { previews } from '#/components/forms/uploadFields'
import { useRequiredMark, useValueField } from '#/components/forms/useFormField'
import { iosMaxPixels } from '#/components/uploads/cropImageToJpeg'
import { useImageEdit } from '#/components/uploads/useImageEdit'
import { ImageEditToolbar } from './ImageEditToolbar'

export function CollectionThumbnailField() {
  const { field, t, error } = useValueField('thumbnailPath')
  const required = useRequiredMark('thumbnailPath', '')
  const { ImageEditModal, ModalProps, handleChoseFile } = useImageEdit({
    callback({ tmpPath, fileUrl }) {
      previews.set(tmpPath, { imageUrl: fileUrl })
      field.onChange(tmpPath)
    },
  })

  return (
    <div>
      <FileUploader
        t={t}
        shape="collection"
        error={!!error}
        requireLabel={required}
        resource={previews.get(field.value) ?? (field.value ? { imageUrl: field.value } : null)}
        content={{ title: t('thumbnailPathTitle'), contentNode: t('thumbnailPathContentNode') }}
        fileUploadInfo={{
          type: 'image',
          description: t('thumbnailPathDescription'),
          onDrop: handleChoseFile,
          onClose: () => field.onChange(''),
        }}
        sx={{ py: 0, typography: 'caption', color: 'text.secondary' }}
      />
      <ErrorMessage error={error} />
      <ImageEditModal {...ModalProps} Toolbar={ImageEditToolbar} maxPixels={iosMaxPixels} />
    </div>
  )
}
