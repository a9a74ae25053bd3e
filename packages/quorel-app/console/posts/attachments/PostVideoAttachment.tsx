import { Icons } from 'quorel-ui'
import { useState } from 'react'
import { useValueField } from '#/components/forms/useFormField'
import { PopupMenu } from '#/components/menus/PopupMenu'
import { YouTubePlayer } from '#/components/posts/YouTubePlayer'
import { FileOnItsWay } from '#/components/uploads/Stoppable'
import type { PostResource } from '../postForm/postValues'
import { AddButton, AttachmentSection, Preview } from './attachmentPieces'
import { useAttachmentUpload } from './useAttachmentUpload'
import { YoutubeUrlModal } from './YoutubeUrlModal'

export function PostVideoAttachment() {
  const { field, t, error } = useValueField('resource')
  const sending = useAttachmentUpload('video')
  const { onDrop, uploading } = sending
  const { videoId, fileUrl }: PostResource = field.value
  const [address, setAddress] = useState('')
  const [open, setOpen] = useState(false)

  async function upload() {
    const [video] = await onDrop()
    if (video) field.onChange(video)
  }

  function remove() {
    field.onChange({ videoId: '' })
    setAddress('')
  }

  const entries = [
    { label: t('uploadVideo'), onClick: upload },
    { label: t('embedYoutubeVideo'), onClick: () => setOpen(true) },
  ]
  return (
    <AttachmentSection
      icon={<Icons.Video />}
      title={t('attacheVideo')}
      field="resource"
      action={
        <PopupMenu entries={entries}>{(opener) => <AddButton {...opener} disabled={uploading} />}</PopupMenu>
      }
      error={error}
    >
      {uploading && <FileOnItsWay upload={sending} sx={{ height: 168 }} />}
      {!uploading && (videoId || fileUrl) && (
        <Preview onRemove={remove}>
          {videoId ? (
            <YouTubePlayer videoId={videoId} />
          ) : (
            // biome-ignore lint/a11y/useMediaCaption: artists upload no captions
            <video src={fileUrl} controls playsInline preload="metadata" />
          )}
        </Preview>
      )}
      <YoutubeUrlModal
        open={open}
        address={address}
        onAddress={setAddress}
        onAdd={(added) => {
          field.onChange({ videoId: added })
          setOpen(false)
        }}
        onClose={() => {
          if (!videoId) setAddress('')
          setOpen(false)
        }}
      />
    </AttachmentSection>
  )
}
