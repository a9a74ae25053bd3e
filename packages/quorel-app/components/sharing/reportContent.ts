import { messageRef } from '#/i18n/messages'
import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { writeToSupport } from '#/shell/services/supportChat'

type ContentReport = {
  email: string
  /** What is reported, such as "thread", "thread-comments" or "post-replies". */
  contentType: string
  contentId: string
  userId: string
  accountId: string
}

/** Opens a message to the support that names the content; the user adds the reason and sends it. */
export async function reportContent(report: ContentReport) {
  if (runtimeConfig.intercomAppId) writeToSupport(i18n.t('frame:reportMessage', report))
  else messageRef.current?.showError(i18n.t('frame:reportFailed'))
}
