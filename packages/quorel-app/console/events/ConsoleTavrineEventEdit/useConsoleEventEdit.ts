import { useMutation, useQuery } from '@apollo/client/react'
import { ArtistUpdateEventDocument } from '#/api/operations/console-events.generated'
import { createPageHook } from '#/components/page'
import { useOwnRecord } from '#/console/shared/useConsoleArtistId'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type EventValues, toEventUpdateInput } from '../eventForm/eventValues'
import { ConsoleEventEditDocument } from './ConsoleTavrineEventEdit.generated'

export const useConsoleEventEdit = createPageHook(() => {
  const { eventId: id = '' } = useRouteNavigation().router.query
  const own = useOwnRecord()
  const event = useLoaded(useQuery(ConsoleEventEditDocument, { variables: { id } }), (data) =>
    own(data.event),
  )
  const [update] = useMutation(ArtistUpdateEventDocument)
  return {
    state: { eventId: id, event },
    actions: {
      onSubmit: (values: EventValues) =>
        update({ variables: { id, input: toEventUpdateInput(values, event.data?.thumbnail?.mediumUri) } }),
    },
  }
})
