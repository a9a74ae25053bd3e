import { useCollectionShop } from '#/components/collections/useCollectionShop'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import {
  EventCollectionDetailDocument,
  EventCollectionDetailForGuestDocument,
} from './TavrineEventCollectionDetail.generated'

const name = 'eventCollectionDetail'

export const useEventCollectionDetail = createPageHook(() => {
  const { eventId = '', collectionId = '' } = useRouteNavigation().router.query
  const { t } = useTranslator()
  const { user } = useCurrentUser()
  const { state, actions } = useCollectionShop({
    query: useAudienceDocument(EventCollectionDetailDocument, EventCollectionDetailForGuestDocument, {
      allowAnonymous: true,
    }),
    variables: user ? { collectionId, publishedOnly: true } : { collectionId },
    share: {
      path: generatePath(routes.TavrineEventCollectionDetail, { eventId, collectionId }),
      titleSuffix: t('metaTitle'),
    },
    events: ({ artistId }) => ({
      listName: 'Event Store Items',
      viewed: { id: 'event_store_list', artistId },
      selected: { id: `event_store_list_${artistId}`, artistId },
      share: { artistId, name, methodName: name },
    }),
  })
  return { state: { ...state, eventId }, actions }
})
