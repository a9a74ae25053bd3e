import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient, useQuery } from '@apollo/client/react'
import { useDeferredValue, useEffect } from 'react'
import { useMessage } from '#/i18n/messages'
import { useAskAhead } from '#/shell/data/useAskAhead'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { useCurrentUser } from '#/shell/session/session'
import {
  ArtistStoreItemDetailDocument,
  ArtistStoreItemDetailForGuestDocument,
  type ArtistStoreItemDetailForGuestQuery,
  type ArtistStoreItemDetailQuery,
  ArtistStoreItemDetailWithSkuDocument,
  ViewStoreItemDocument,
} from './ArtistStoreItemDetail.generated'

type SignedItem = NonNullable<ArtistStoreItemDetailQuery['item']>
export type ShownItem = NonNullable<ArtistStoreItemDetailForGuestQuery['item']> & Partial<SignedItem>
type Answer = Partial<Omit<ArtistStoreItemDetailQuery, 'item'>> & { item: ShownItem | null }

export const useItemDocument = () =>
  useAudienceDocument(
    ArtistStoreItemDetailDocument,
    ArtistStoreItemDetailForGuestDocument,
  ) as TypedDocumentNode<Answer, OperationVariables>

/** The item for whoever is looking, with the resale counts of the chosen variant. A signed user's view is recorded. */
export function useStoreItem(id: string, skuId?: string) {
  const client = useApolloClient()
  const { showError } = useMessage()
  const isSigned = !!useCurrentUser().user?.isSigned

  const document = useItemDocument()
  // A balance or a card that can't be read must not hide the item.
  const query = useQuery(document, {
    variables: { id },
    errorPolicy: 'all',
  })
  const { error, loading, refetch } = query
  useAskAhead(document, { id }, loading && !query.data)
  // With that policy a request that fails takes the stored answer with it.
  const data = query.data ?? (error && query.previousData)
  const ofUnit = useQuery(ArtistStoreItemDetailWithSkuDocument, {
    variables: { id, skuId },
    skip: !isSigned || !skuId,
  })
  const page = useLoaded(
    { data: error && !data?.item ? undefined : data, error, loading },
    ({ item }): ShownItem | null => (skuId && ofUnit.data?.item) || item,
  )

  useEffect(() => {
    if (ofUnit.error) showError(ofUnit.error)
  }, [ofUnit.error, showError])

  // The item is drawn first.
  const viewedId = useDeferredValue(isSigned && data?.item?.id)
  useEffect(() => {
    if (!viewedId) return
    // A view that isn't recorded is no loss to tell of.
    client
      .mutate({ mutation: ViewStoreItemDocument, variables: { inputs: { itemId: viewedId } } })
      .catch(() => {})
  }, [client, viewedId])

  // Whoever never had points has no balance. Neither does an answer that lacks it.
  const hasNoPoints = data?.prepaidPointBalance === null && !error
  return {
    page,
    user: data?.user,
    point: hasNoPoints ? 0 : data?.prepaidPointBalance?.balance,
    paymentSource: data?.paymentSource,
    loadingItemWithSku: ofUnit.loading,
    refresh: () => void refetch().catch(() => {}),
  }
}
