import type { PushData } from '#/shell/device/pushService'
import { isHttpUrl } from '#/shell/navigation/links'
import { openLink } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { toAppPath } from '#/shell/navigation/toAppPath'

/** Where a tapped notification leads. Only an official notice may lead out of the application. */
export function pushTapTarget({ type, link, id }: PushData) {
  const isOfficial = type === 'official'
  if (!link) {
    const detail = isOfficial ? routes.OfficialInformationDetail : routes.NotificationDetail
    return generatePath<string>(detail, { notificationId: String(id ?? '') })
  }
  const address = String(link)
  return isOfficial && isHttpUrl(address) ? address : (toAppPath(address) ?? routes.GlobalHome)
}

export const routePushNotificationTap = (data: PushData) => openLink(pushTapTarget(data))
