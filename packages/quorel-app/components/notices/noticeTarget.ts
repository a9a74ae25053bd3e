import { linkTo } from '#/shell/navigation/openLink'
import { generatePath } from '#/shell/navigation/routes'

/** A notice leads where its link says, else to its own page. */
export function noticeTarget({ id = '', link }: { id?: string; link?: string | null }, ownPage: string) {
  const target = linkTo(link)
  return target.href ? target : { href: generatePath(ownPage, { notificationId: id }) }
}
