import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ConsoleEventForm } from '../eventForm/ConsoleEventForm'
import type { useConsoleEventCreate } from './useConsoleEventCreate'

export function ConsoleEventCreateTemplate({ onSubmit }: ViewProps<typeof useConsoleEventCreate>) {
  const { t } = useTranslator('consoleEventCreate')
  return (
    <ConsoleEventForm
      title={t('title')}
      back={routes.ConsoleTavrineEvents}
      success={t('createEventSuccess')}
      onSubmit={onSubmit}
    />
  )
}
