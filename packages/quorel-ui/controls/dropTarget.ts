import type { DragEvent } from 'react'
import { firstAcceptedFile, type UploadType } from './uploadRules.ts'

/** Without these handlers the browser would leave the page to open a dropped file. */
export const dropTarget = (type: UploadType, onFile?: (file: File) => void) => ({
  onDragOver: (event: DragEvent) => event.preventDefault(),
  onDrop: (event: DragEvent) => {
    event.preventDefault()
    const file = firstAcceptedFile(event.dataTransfer.files, type)
    if (file) onFile?.(file)
  },
})
