import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { MissionHeading, MissionSections } from '../missionForm/MissionSections'
import { consoleMissionEditSchema } from '../missionForm/missionSchema'
import { togetherInMission, toMissionValues } from '../missionForm/missionValues'
import type { useConsoleMissionEdit } from './useConsoleMissionEdit'

export function ConsoleMissionEditTemplate({ state, onSubmit }: ViewProps<typeof useConsoleMissionEdit>) {
  const { t } = useTranslator('consoleMissionEdit')
  return (
    <ConsolePage back={routes.ConsoleMissions} title={t('title')} margin>
      <PageState of={state.mission} keeps>
        {(mission) => (
          <>
            <MissionHeading>{t(`${mission.type}MissionEdit` as string, t('title'))}</MissionHeading>
            <ConsoleForm
              namespace="consoleMissionCreate"
              schema={consoleMissionEditSchema(mission)}
              edit={{ of: state.mission, toValues: toMissionValues }}
              whole={togetherInMission}
              onSave={onSubmit}
              submit={{ validOnly: true, children: t('edit'), sx: { mb: 6 } }}
            >
              <MissionSections stored={mission} />
            </ConsoleForm>
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}
