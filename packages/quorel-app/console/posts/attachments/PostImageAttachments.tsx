import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useFormContext } from 'react-hook-form'
import { useValueField } from '#/components/forms/useFormField'
import { styleMixins } from '#/components/layout/styleMixins'
import { FileOnItsWay } from '#/components/uploads/Stoppable'
import type { Attachment, PostFormValues } from '../postForm/postValues'
import { AddButton, AttachmentSection, Preview } from './attachmentPieces'
import { useAttachmentUpload } from './useAttachmentUpload'

export const maxImages = 10

const size = { width: 280, height: 200 }
const badge = {
  position: 'absolute',
  right: 6,
  bottom: 6,
  px: 2,
  borderRadius: 3,
  bgcolor: 'grey.50',
  opacity: 0.9,
}

// The pictures before it may fill the row.
const intoView = (place: HTMLElement | null) => place?.scrollIntoView({ block: 'nearest', inline: 'nearest' })

export function PostImageAttachments() {
  const { getValues } = useFormContext<PostFormValues>()
  const { field, t, error } = useValueField('resources')
  const sending = useAttachmentUpload('image')
  const { onDrop, uploading } = sending
  const images: Attachment[] = field.value

  async function add() {
    const added = await onDrop(maxImages - images.length)
    // Pictures may have been removed meanwhile.
    if (added.length) field.onChange([...getValues('resources'), ...added])
  }

  return (
    <AttachmentSection
      icon={<Icons.Image />}
      title={t('imageUploaderTitle')}
      field="resources"
      action={<AddButton disabled={uploading || images.length >= maxImages} onClick={add} />}
      error={error}
    >
      {(images.length > 0 || uploading) && (
        <Stack direction="row" sx={{ gap: 3, overflowX: 'auto', ...styleMixins.hideScrollbar }}>
          {images.map(({ tmpPath, fileUrl, name }, index) => (
            <Preview key={tmpPath} sx={size} onRemove={() => field.onChange(images.toSpliced(index, 1))}>
              <Box component="img" src={fileUrl} alt={name} sx={{ ...size, objectFit: 'contain' }} />
              <Typography variant="caption" sx={badge}>
                {index + 1}/{images.length}
              </Typography>
            </Preview>
          ))}
          {uploading && (
            <div ref={intoView}>
              <FileOnItsWay upload={sending} sx={size} />
            </div>
          )}
        </Stack>
      )}
    </AttachmentSection>
  )
}
