import { useQuery } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { useRef } from 'react'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type MissionValues, toMissionInput, toMissionValues } from '../missionForm/missionValues'
import { ConsoleMissionEditDocument, UpdateMissionDocument } from './ConsoleMissionEdit.generated'

export const useConsoleMissionEdit = createPageHook(() => {
  const { t } = useTranslator('consoleMissionEdit')
  const { showMessage } = useMessage()
  const { missionId: id = '' } = useRouteNavigation().router.query
  const artistId = useConsoleArtistId()
  // Another artist's mission is answered too, as fans see it.
  const mission = useLoaded(useQuery(ConsoleMissionEditDocument, { variables: { id } }), (data) =>
    data.mission?.artist?.id === artistId ? data.mission : null,
  )
  const { charge } = useCharge(UpdateMissionDocument, { keyed: false })
  // After a lost answer the service may hold something else than what was loaded.
  const hasSent = useRef(false)

  async function onSubmit(values: MissionValues) {
    const inputs = toMissionInput(values)
    const loaded = mission.data && toMissionInput(toMissionValues(mission.data))
    if (!hasSent.current && canonicalStringify(inputs) === canonicalStringify(loaded)) return
    hasSent.current = true
    return charge({ id, inputs }, () => showMessage(t('editMissionComplete')))
  }

  return { state: { mission }, actions: { onSubmit } }
})
