import { useState } from 'react'
import { useFormFrame } from '#/components/forms/Form'
import { pickImageFiles, pickMediaFile } from '#/components/uploads/pickFiles'
import { checkUpload, uploadKinds } from '#/components/uploads/uploadKinds'
import { useStorageUpload } from '#/components/uploads/useStorageUpload'
import { useUploadAttempt } from '#/components/uploads/useUpload'
import type { Attachment } from '../postForm/postValues'

/** Picks and uploads a section's files. The progress stays in the section, so that it doesn't redraw the form. */
export function useAttachmentUpload(kind: 'image' | 'video' | 'audio') {
  const { upload, progress, stalled, cancel } = useStorageUpload()
  const { countUploads } = useFormFrame()
  const attempt = useUploadAttempt()
  const [uploading, setUploading] = useState(false)

  async function uploadAll(files: File[]) {
    setUploading(true)
    countUploads(1)
    try {
      return await Promise.all(
        files.map(async (file) => ({ ...(await upload(file, { withExtension: true })), name: file.name })),
      )
    } finally {
      setUploading(false)
      countUploads(-1)
    }
  }

  /** All files of one pick, or none: the artist is then told why. */
  async function onDrop(limit?: number): Promise<Attachment[]> {
    const { mimeTypes } = uploadKinds[kind]
    const uploaded = await attempt(async () => {
      const files =
        kind === 'image' ? await pickImageFiles(mimeTypes, limit) : [await pickMediaFile(mimeTypes)]
      for (const file of files) await checkUpload(kind, file)
      return uploadAll(files)
    })
    return uploaded ?? []
  }

  return { onDrop, uploading, progress: uploading ? progress : 0, stalled, cancel }
}
