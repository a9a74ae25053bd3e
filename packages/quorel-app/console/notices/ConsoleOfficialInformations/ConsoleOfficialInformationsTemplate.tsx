import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import {
  ConsoleOfficialInformationCard,
  ConsoleOfficialInformationCardSkeleton,
} from './ConsoleOfficialInformationCard'
import type { useConsoleOfficialInformations } from './useConsoleOfficialInformations'

export function ConsoleOfficialInformationsTemplate({
  state,
  onDelete,
}: ViewProps<typeof useConsoleOfficialInformations>) {
  const { t } = useTranslator('consoleOfficialInformations')
  return (
    <ConsolePage back={routes.ConsoleDashboard} title={t('title')} margin>
      <ConsoleList
        list={state.officialInformations}
        heading={t('title')}
        spacing={6}
        skeleton={<ConsoleOfficialInformationCardSkeleton />}
        skeletonCount={5}
        emptyMessage={t('officialInformationEmptyMessage')}
        add={{ href: routes.ConsoleOfficialInformationCreate }}
      >
        {(notice) => (
          <ConsoleOfficialInformationCard
            key={notice.id}
            officialInformation={notice}
            onDelete={() => onDelete({ id: notice.id })}
          />
        )}
      </ConsoleList>
    </ConsolePage>
  )
}
