import { MissionType } from '#/api/enumerations/missions'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { MissionHeading, MissionSections } from '../missionForm/MissionSections'
import { consoleMissionSchema } from '../missionForm/missionSchema'
import { newMission } from '../missionForm/missionValues'
import type { useConsoleMissionCreate } from './useConsoleMissionCreate'

export function ConsoleMissionCreateTemplate({ state, onSubmit }: ViewProps<typeof useConsoleMissionCreate>) {
  const { t } = useTranslator('consoleMissionCreate')
  if (state.missionType !== MissionType.Quiz) return <NotFoundPage />
  return (
    <ConsolePage back={routes.ConsoleMissions} title={t('title')} margin>
      <MissionHeading>{t('quizMissionCreation')}</MissionHeading>
      <ConsoleForm
        namespace="consoleMissionCreate"
        schema={consoleMissionSchema}
        defaultValues={newMission}
        onSave={onSubmit}
        success={t('createMissionSuccess')}
        submit={{ validOnly: true, children: t('create'), sx: { mb: 6 } }}
      >
        <MissionSections />
      </ConsoleForm>
    </ConsolePage>
  )
}
