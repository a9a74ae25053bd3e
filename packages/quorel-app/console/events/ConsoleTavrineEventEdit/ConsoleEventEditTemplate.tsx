import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleEventForm } from '../eventForm/ConsoleEventForm'
import type { useConsoleEventEdit } from './useConsoleEventEdit'

export function ConsoleEventEditTemplate({
  state: { eventId, event },
  onSubmit,
}: ViewProps<typeof useConsoleEventEdit>) {
  const { t } = useTranslator('consoleEventEdit')
  return (
    <ConsoleEventForm
      title={event.data?.title ?? ''}
      back={generatePath(routes.ConsoleTavrineEventDetail, { eventId })}
      event={event}
      success={t('updateEventSuccess')}
      onSubmit={onSubmit}
    />
  )
}
