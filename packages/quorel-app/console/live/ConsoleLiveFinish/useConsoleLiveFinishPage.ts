import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleLiveFinishDocument } from './ConsoleLiveFinish.generated'

export const useConsoleLiveFinishPage = createPageHook(() => {
  const { router } = useRouteNavigation()
  const query = useQuery(ConsoleLiveFinishDocument, { variables: { id: router.query.liveStreamId ?? '' } })
  const { data, error } = useLoaded(query, ({ liveStream }) => liveStream)
  return {
    state: { artistId: useConsoleArtistId(), data, error },
    actions: { onClose: () => router.replace(routes.ConsoleDashboard) },
  }
})
