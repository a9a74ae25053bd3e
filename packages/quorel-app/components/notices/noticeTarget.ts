import type { NotificationBoxFragment } from '#/api/fragments/organization.generated'
import { linkTo } from '#/shell/navigation/openLink'
import { generatePath } from '#/shell/navigation/routes'

/** A notice leads where its link says, else to its own page. */
export function noticeTarget({ id, link }: Pick<NotificationBoxFragment, 'id' | 'link'>, ownPage: string) {
  const target = linkTo(link)
  return target.href ? target : { href: generatePath(ownPage, { notificationId: id }) }
}
