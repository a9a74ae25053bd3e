import { EventStatus } from '#/api/enumerations/events'
import type { ConsoleEventListFragment } from '#/api/fragments/events.generated'
import type { MenuEntry } from '#/components/menus/PopupMenu'
import { usePublicLink } from '#/console/shared/usePublicLink'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { EventActions } from './useEventActions'

/** The entries of an event's menu, in its row and on its page. */
export function useEventMenu(
  { id: eventId, status }: Pick<ConsoleEventListFragment, 'id' | 'status'>,
  { onChangeEventStatus, onDeleteEvent }: EventActions,
): MenuEntry[] {
  const { t } = useTranslator('consoleEvents')
  const publicLink = usePublicLink(generatePath(routes.TavrineEventDetail, { eventId }), {
    texts: { copy: t('copyLink'), copied: t('copyURLSuccess'), open: t('exploreApps') },
  })
  return [
    status === EventStatus.Published
      ? { label: t('makePrivate'), onClick: () => onChangeEventStatus(eventId, EventStatus.Unpublished) }
      : { label: t('makePublished'), onClick: () => onChangeEventStatus(eventId, EventStatus.Published) },
    ...publicLink,
    { label: t('edit'), href: generatePath(routes.ConsoleTavrineEventEdit, { eventId }) },
    { label: t('delete'), onClick: () => onDeleteEvent(eventId) },
  ]
}
