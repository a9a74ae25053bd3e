import { OrderBy } from '#/api/enumerations/common'
import { createPageHook } from '#/components/page'
import { useCreation } from '#/console/shared/useCreation'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleMissionsDocument } from '../ConsoleMissions/ConsoleMissions.generated'
import { type MissionValues, toMissionInput } from '../missionForm/missionValues'
import { CreateMissionDocument } from './ConsoleMissionCreate.generated'

const newestMissions = async (ask: Ask) =>
  itemsOf((await ask(ConsoleMissionsDocument, { orderBy: OrderBy.Desc })).artistMissions)

export const useConsoleMissionCreate = createPageHook(() => {
  const { missionType } = useRouteNavigation().router.query
  const create = useCreation(CreateMissionDocument, {
    newest: newestMissions,
    matches: ({ title }, { inputs }) => title === inputs.title,
  })
  return {
    state: { missionType },
    actions: { onSubmit: (values: MissionValues) => create({ inputs: toMissionInput(values) }) },
  }
})
