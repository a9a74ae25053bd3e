import { useEffect, useState } from 'react'
import { ImageEditModal } from './ImageEditModal'
import { pickUploadFile } from './pickFiles'
import { type Upload, useStorageUpload } from './useStorageUpload'
import { useUploadAttempt } from './useUpload'

type Options = {
  /** Gets what was uploaded; the editor closes when it has finished. */
  callback: (uploaded: Upload) => unknown
  /** Address of the picture chosen before. */
  initialPath?: string
}

/** Lets the user choose a picture, cut it out and upload it: draw `<ImageEditModal {...ModalProps} />`. */
export function useImageEdit({ callback, initialPath = '' }: Options) {
  const sending = useStorageUpload()
  const attempt = useUploadAttempt()
  const [open, setOpen] = useState(false)
  const [src, setSrc] = useState('')
  const [filePathAfterCrop, setFilePathAfterCrop] = useState(initialPath)

  useEffect(() => setFilePathAfterCrop(initialPath), [initialPath])
  useEffect(() => () => URL.revokeObjectURL(src), [src])

  const handleChoseFile = () =>
    attempt(async () => {
      const file = await pickUploadFile('image')
      if (!file) return
      setSrc(URL.createObjectURL(file))
      setOpen(true)
    })

  async function onSave(uploaded: Upload) {
    setFilePathAfterCrop(uploaded.fileUrl)
    await callback(uploaded)
    setOpen(false)
  }

  return {
    ImageEditModal,
    ModalProps: { open, src, onClose: () => setOpen(false), onUploadFile: sending.upload, sending, onSave },
    handleChoseFile,
    filePathAfterCrop,
  }
}
