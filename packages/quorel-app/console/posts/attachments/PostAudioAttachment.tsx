import { FileUploader } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useRequiredMark, useValueField } from '#/components/forms/useFormField'
import { Stoppable } from '#/components/uploads/Stoppable'
import type { PostResource } from '../postForm/postValues'
import { useAttachmentUpload } from './useAttachmentUpload'

export function PostAudioAttachment() {
  const { field, t, error } = useValueField('resource')
  const required = useRequiredMark('resource', 'start')
  const sending = useAttachmentUpload('audio')
  const { onDrop, uploading } = sending
  const { uri, name }: PostResource = field.value

  async function upload() {
    const [sound] = await onDrop()
    if (sound) field.onChange({ uri: sound.fileUrl, name: sound.name })
  }

  return (
    <Stoppable upload={sending} sx={{ mb: 6 }}>
      <FileUploader
        t={t}
        content={{ title: t('audioUploaderTitle') }}
        requireLabel={required}
        resource={uri ? { imageUrl: uri, resourceName: name } : null}
        disabled={uploading}
        fileUploadInfo={{
          type: 'audio',
          description: t('audioUploaderDescription'),
          onDrop: upload,
          onClose: () => field.onChange({ uri: '' }),
        }}
        sx={{ py: 0 }}
      />
      <ErrorMessage error={error} />
    </Stoppable>
  )
}
