import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type MissionValues, toMissionInput } from '../missionForm/missionValues'
import { CreateMissionDocument } from './ConsoleMissionCreate.generated'

export const useConsoleMissionCreate = createPageHook(() => {
  const { missionType } = useRouteNavigation().router.query
  const { charge } = useCharge(CreateMissionDocument, { keyed: false })
  return {
    state: { missionType },
    actions: { onSubmit: (values: MissionValues) => charge({ inputs: toMissionInput(values) }) },
  }
})
