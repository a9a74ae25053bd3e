import { useState } from 'react'
import { loadBackendStorage } from '#/shell/services/backend'
import { toExtension, toMimeType } from './fileTypes'

export type Upload = { tmpPath: string; fileUrl: string }

/** A file as some phone plugins hand it over. */
type Base64File = { data: string; mimeType: string }

const toBlob = async ({ data, mimeType }: Base64File) =>
  (await fetch(`data:${mimeType};base64,${data}`)).blob()

/** Writes files into the temporary folder, where a mutation that gets `tmpPath` takes them over. */
export function useStorageUpload() {
  const [progress, setProgress] = useState(0)
  const [uploading, setUploading] = useState(false)

  async function upload(file: Blob | Base64File, { withExtension = false } = {}): Promise<Upload> {
    setUploading(true)
    try {
      const content = 'data' in file ? await toBlob(file) : file
      const contentType = toMimeType('data' in file ? file.mimeType : file.type)
      const name = Math.round(Math.random() * 1e9) + (withExtension ? `.${toExtension(contentType)}` : '')
      const { storage, ref, uploadBytesResumable, getDownloadURL } = await loadBackendStorage()
      const task = uploadBytesResumable(ref(storage, `/tmp/${name}`), content, {
        contentType: contentType || undefined,
      })
      task.on('state_changed', ({ bytesTransferred, totalBytes }) =>
        setProgress(Math.min(100, (bytesTransferred / Math.max(1, totalBytes)) * 100)),
      )
      const { ref: stored } = await task
      setProgress(0)
      return { tmpPath: stored.fullPath, fileUrl: await getDownloadURL(stored) }
    } finally {
      setUploading(false)
    }
  }

  return { upload, progress, uploading }
}
