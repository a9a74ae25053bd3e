import { EventFilter } from '#/api/enumerations/events'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ConsoleViewAppButton } from '#/console/shared/ConsoleHeaderMenu'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ConsoleEventRow, ConsoleEventRowSkeleton } from './ConsoleEventRow'
import type { useConsoleEvents } from './useConsoleEvents'

const filters = [EventFilter.All, EventFilter.Ongoing, EventFilter.Upcoming, EventFilter.Finished]

export function ConsoleEventsTemplate({
  state,
  onFilter,
  ...rowActions
}: ViewProps<typeof useConsoleEvents>) {
  const { t } = useTranslator('consoleEvents')
  const options = filters.map((value) => ({ value, label: t(value) }))
  return (
    <ConsolePage menu margin actions={<ConsoleViewAppButton href={routes.TavrineEvents} />}>
      <ConsoleList
        list={state.events}
        heading={t('title')}
        action={<SortMenu options={options} value={state.filter} onChange={onFilter} />}
        skeleton={<ConsoleEventRowSkeleton />}
        skeletonCount={3}
        emptyMessage={t('eventEmptyMessage')}
        add={{ href: routes.ConsoleTavrineEventCreate }}
      >
        {(event) => (
          <ConsoleEventRow key={event.id} event={event} artistId={state.artistId} {...rowActions} />
        )}
      </ConsoleList>
    </ConsolePage>
  )
}
