import { messageRef } from '#/i18n/messages'

export const toldKey = 'toldBeforeReload'

/** Nobody has had the time to read what was said just before a reload. */
export function tellAgain() {
  const told = sessionStorage.getItem(toldKey)
  if (!told) return
  sessionStorage.removeItem(toldKey)
  messageRef.current?.showMessage(told)
}
