import { useMutation, useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { useVenue } from '#/components/events/useVenue'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useDelete } from '#/console/shared/useDelete'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useEventActions } from '../useEventActions'
import {
  ArtistAddCollectionsToEventDocument,
  ArtistRemoveCollectionFromEventDocument,
  ConsoleEventDetailDocument,
} from './ConsoleTavrineEventDetail.generated'

export const useConsoleEventDetail = createPageHook(() => {
  const { t } = useTranslator('consoleEventDetail')
  const { eventId = '' } = useRouteNavigation().router.query
  const artistId = useConsoleArtistId()
  const [updatedAt] = useState(DateFormatter.now)
  const [tab, setTab] = useVisitState('tab', 0)

  const variables = { id: eventId, idString: eventId }
  const query = useQuery(ConsoleEventDetailDocument, { variables })
  const event = useLoaded(query, (data) => data.event)
  const collections = itemsOf(event.data?.eventCollections).filter(
    ({ collection }) => collection?.artistId === artistId,
  )
  const venue = useVenue(event.data?.location, { eventId, type: 'consoleEventDetail' })

  const [add] = useMutation(ArtistAddCollectionsToEventDocument)
  const remove = useDelete(ArtistRemoveCollectionFromEventDocument, {
    question: {
      title: t('deleteCollectionModalTitle'),
      content: t('deleteCollectionModalDesc'),
      okText: t('deleteCollectionBtn'),
      cancelText: t('close'),
    },
    success: t('removeCollectionSuccess'),
    async exists({ inputs }, ask) {
      const { event } = await ask(ConsoleEventDetailDocument, variables)
      return itemsOf(event?.eventCollections).some(({ collectionId }) => collectionId === inputs.collectionId)
    },
  })

  return {
    state: {
      eventId,
      event,
      collections,
      preSales: itemsOf(query.data?.artistPreSales),
      updatedAt,
      tab,
      venue,
    },
    actions: {
      ...useEventActions(routes.ConsoleTavrineEvents),
      onChangeTab: setTab,
      onAddCollectionsToEvent: (collectionIds: string[]) =>
        add({ variables: { inputs: { eventId, collectionIds } } }),
      onRemoveCollectionFromEvent: (collectionId: string) => remove({ inputs: { eventId, collectionId } }),
    },
  }
})
