import { useMutation } from '@apollo/client/react'
import { useState } from 'react'
import { CreateResourceDocument } from '#/api/operations/console-items.generated'
import type { UploadKind } from '#/components/uploads/uploadKinds'
import { useUpload } from '#/components/uploads/useUpload'
import { useMessage } from '#/i18n/messages'
import { textsOf } from '#/i18n/translations'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { useItemForm } from './itemFormContext'

const useItemUpload = (kind: UploadKind) =>
  useUpload(kind, textsOf('consoleItemCreate'), { quietCancel: true })

export const useImageUpload = () => useItemUpload('image')

/** A new item names its files by resources, which are made here; an edited one by their uploads. */
export function useResourceUpload(kind: UploadKind) {
  const { stored } = useItemForm()
  const upload = useItemUpload(kind)
  const [createResource] = useMutation(CreateResourceDocument)
  const [registering, setRegistering] = useState(false)
  const { showError } = useMessage()
  if (stored) return upload

  async function choose() {
    const uploaded = await upload.choose()
    if (!uploaded) return
    setRegistering(true)
    try {
      const name = generateRandomHashId()
      const { data } = await createResource({ variables: { name, filePath: uploaded.tmpPath } })
      const { id, uri } = data?.createResource ?? {}
      return { ...uploaded, id: id ?? name, fileUrl: uri ?? uploaded.fileUrl }
    } catch (error) {
      showError(error)
    } finally {
      setRegistering(false)
    }
  }

  // Its registration can't be stopped any more.
  if (registering) return { choose, uploading: true, progress: 100 }
  return { ...upload, choose }
}
