import { useFragment } from '@apollo/client/react'
import { MissionBoxFragmentDoc } from '#/api/fragments/missions.generated'
import { useComments } from '#/components/comments/useComments'
import { useAreaWatch } from '#/components/location/useAreaWatch'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useMissionAnswers } from '../useMissionAnswers'
import { MissionDetailDocument, type MissionDetailQuery } from './MissionDetail.generated'

export type Mission = NonNullable<MissionDetailQuery['mission']>

const listPath = (artistId: string) =>
  runtimeConfig.applicationType === 'standalone'
    ? generatePath(routes.GlobalEvents, { tab: 'mission' })
    : generatePath(routes.ArtistMissions, { artistId })

export const useMissionDetail = createPageHook(() => {
  const { missionId = '' } = useRouteNavigation().router.query
  const track = useTrackWithKey()
  const list = usePagedList({
    query: MissionDetailDocument,
    variables: { missionId },
    list: (data) => data.mission?.comments,
    nextPage: (cursor) => ({ pageInput: { cursor, limit: 30 } }),
    refresh: 'inPlace',
  })
  const page = useLoaded(list, (data) => data.mission)
  // A mission from a list gives the page its title and colours before the answer comes.
  const { data: stored } = useFragment({
    fragment: MissionBoxFragmentDoc,
    fragmentName: 'MissionBox',
    from: { __typename: 'Mission', id: missionId },
  })
  const artistId = stored.artist?.id
  const watch = useAreaWatch(page.data?.gpsData)
  const { busy, result, answerQuiz, answerItems } = useMissionAnswers()
  const comments = useComments({
    type: 'missions',
    id: missionId,
    artistId: artistId ?? '',
    refetch: list.retry,
  })

  return {
    state: {
      page,
      title: stored.title ?? '',
      artistId,
      backPage: artistId && listPath(artistId),
      user: list.data?.user,
      watch,
      submittingAnswer: busy,
      result,
      comments: list.items,
      paging: list.paging,
    },
    actions: {
      ...comments,
      onSubmitAnswer({ answer }: { answer: string }) {
        track('click_answerMission', { missionId, artistId })
        return answerQuiz(missionId, answer)
      },
      onSubmitAnswerItem: () => answerItems(missionId),
    },
  }
})
