import { useRehearsedQuery } from '#/shell/data/useRehearsedQuery'
import { ArtistStoreItemDetailTemplate } from './ArtistStoreItemDetailTemplate'
import { purchaseState } from './purchaseState'
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail'
import { type ShownItem, useItemDocument } from './useStoreItem'

const data = { id: '#', type: 'image', price: 1, issuedNumber: 2, salesStatus: 'active' } as ShownItem

/** The page while it waits and with an item, for its rehearsal. */
export default function StoreItemStandIn() {
  const { state, actions } = useArtistStoreItemDetail()
  useRehearsedQuery(useItemDocument())
  const purchase = purchaseState(data, undefined, null)
  return (
    <>
      <ArtistStoreItemDetailTemplate {...actions} state={state} />
      <ArtistStoreItemDetailTemplate
        {...actions}
        state={{ ...state, purchase, page: { status: 'ready', data } }}
      />
    </>
  )
}
