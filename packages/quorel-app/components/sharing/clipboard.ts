import { Clipboard } from '@capacitor/clipboard'
import { messageRef } from '#/i18n/messages'
import { i18n } from '#/i18n/translations'

/** Copies a text and tells the user what happened: `copied` if given, or that it didn't work. */
export async function copyText(text: string, copied?: string) {
  try {
    await Clipboard.write({ string: text })
    if (copied) messageRef.current?.showMessage(copied)
  } catch {
    messageRef.current?.showError(i18n.t('frame:copyFailed'))
  }
}
