import { useOwnMessages } from '#/i18n/messages'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { pickUploadFile } from './pickFiles'
import type { UploadKind } from './uploadKinds'
import { type Upload, useStorageUpload } from './useStorageUpload'

/**
 * Runs a choice and its upload; when it fails, the user is told why and it gives undefined. The message of a refused
 * file is the key of its text. The next attempt withdraws it, so that nobody takes it for the new file's.
 */
export function useUploadAttempt(namespace: Namespace = 'common') {
  const { t } = useTranslator(namespace)
  const { showError, withdraw } = useOwnMessages()
  return async <Result>(run: () => Promise<Result>): Promise<Result | undefined> => {
    withdraw()
    try {
      return await run()
    } catch (error) {
      if (error instanceof NothingToTell) return
      showError(new Error(t([error instanceof Error ? error.message : '', 'interruptedUpload'])))
    }
  }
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
  const storage = useStorageUpload()
  const attempt = useUploadAttempt(namespace)

  const choose = () =>
    attempt(async (): Promise<(Upload & { file: File }) | undefined> => {
      const file = await pickUploadFile(kind, { quietCancel })
      return file && { ...(await storage.upload(file, { withExtension })), file }
    })

  return { ...storage, choose }
}
