import { useCollectionShop } from '#/components/collections/useCollectionShop'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  StoreCollectionDetailsDocument,
  StoreCollectionDetailsForGuestDocument,
} from './StoreCollectionDetail.generated'

export const useStoreCollectionDetail = createPageHook(() => {
  const { collectionId = '', artistId: routeArtistId } = useRouteNavigation().router.query
  const artistId = useArtistId()
  const listId = `collection_store_list_${collectionId}`
  const { state, actions } = useCollectionShop({
    query: useAudienceDocument(StoreCollectionDetailsDocument, StoreCollectionDetailsForGuestDocument, {
      allowAnonymous: true,
    }),
    variables: { collectionId },
    reportsItems: true,
    share: { path: generatePath(routes.StoreCollectionDetail, { artistId, collectionId }) },
    events: (collection) => ({
      listName: 'Collection Store Items',
      viewed: { id: listId, artistId: routeArtistId },
      selected: { id: listId, artistId: collection.artistId },
      share: { artistId, name: 'collectionStore', methodName: 'storeCollectionDetail' },
    }),
  })
  return { state: { ...state, storePath: generatePath(routes.ArtistStore, { artistId }) }, actions }
})
