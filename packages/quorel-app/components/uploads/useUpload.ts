import { useMessage } from '#/i18n/messages'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { pickUploadFile } from './pickFiles'
import type { UploadKind } from './uploadKinds'
import { type Upload, useStorageUpload } from './useStorageUpload'

/** Shows a failed choice or upload. The message of a refused file is the key of its text. */
export function useUploadFailure(namespace: Namespace = 'common') {
  const { t } = useTranslator(namespace)
  const { showError } = useMessage()
  return (error: unknown) =>
    showError(new Error(t([error instanceof Error ? error.message : '', 'interruptedUpload'])))
}

/**
 * Lets the user choose a file of a kind and uploads it: `const uploaded = await choose()` is undefined when
 * nothing came of it, and the user knows why. A namespace may word the refusals its own way.
 * A cancelled choice is told too, unless `quietCancel`.
 */
export function useUpload(
  kind: UploadKind,
  namespace?: Namespace,
  { withExtension = true, quietCancel = false } = {},
) {
  const { upload, progress, uploading } = useStorageUpload()
  const showFailure = useUploadFailure(namespace)

  async function choose(): Promise<(Upload & { file: File }) | undefined> {
    try {
      const file = await pickUploadFile(kind, { quietCancel })
      return file && { ...(await upload(file, { withExtension })), file }
    } catch (error) {
      showFailure(error)
    }
  }

  return { choose, upload, progress, uploading }
}
