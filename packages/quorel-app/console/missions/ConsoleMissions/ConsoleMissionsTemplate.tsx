import { Icons } from 'quorel-ui'
import { OrderBy } from '#/api/enumerations/common'
import { MissionType } from '#/api/enumerations/missions'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { CreateButton, type SheetProps, TypeSelectModal } from '#/console/shared/TypeSelectModal'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleMissionCard, ConsoleMissionCardSkeleton } from './ConsoleMissionCard'
import type { useConsoleMissions } from './useConsoleMissions'

export function ConsoleMissionsTemplate({ state, onOrder, onDelete }: ViewProps<typeof useConsoleMissions>) {
  const { t } = useTranslator('consoleMissions')
  const orders = [
    { value: OrderBy.Desc, label: t('newestOrder') },
    { value: OrderBy.Asc, label: t('oldestOrder') },
  ]
  return (
    <ConsolePage menu margin>
      <ConsoleList
        list={state.missions}
        heading={t('title')}
        action={<SortMenu options={orders} value={state.orderBy} onChange={onOrder} />}
        skeleton={<ConsoleMissionCardSkeleton />}
        emptyMessage={t('emptyMission')}
      >
        {(mission) => (
          <ConsoleMissionCard
            key={mission.id}
            mission={mission}
            onDelete={() => onDelete({ id: mission.id })}
          />
        )}
      </ConsoleList>
      <CreateButton Sheet={MissionTypeSelectModal} />
    </ConsolePage>
  )
}

function MissionTypeSelectModal(sheet: SheetProps) {
  const { t } = useTranslator('consoleMissions')
  const href = generatePath(routes.ConsoleMissionCreate, { missionType: MissionType.Quiz })
  return (
    <TypeSelectModal
      {...sheet}
      title={t('selectMissionType')}
      cancelText={t('cancel')}
      types={[{ label: t('quiz'), Icon: Icons.Help, href }]}
    />
  )
}
