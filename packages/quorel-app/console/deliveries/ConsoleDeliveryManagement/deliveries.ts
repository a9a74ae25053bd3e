import type { ApolloClient } from '@apollo/client'
import { DeliveryStatus } from '#/api/enumerations/owned-items'
import type { ConsoleDeliveryItemBoxFragment } from '#/api/fragments/owned-items.generated'
import { itemsOf } from '#/shell/data/connection'
import { askerOf } from '#/shell/data/sendCharge'
import {
  ConsoleDeliveryManagementDocument,
  DeliveryProgressFragmentDoc,
} from './ConsoleDeliveryManagement.generated'

export type Delivery = ConsoleDeliveryItemBoxFragment

const { Arranging, Shipped } = DeliveryStatus

/** In the order of the menu. */
export const statusFilters = { all: [Arranging, Shipped], shipped: [Shipped], arranging: [Arranging] }
export type StatusFilter = keyof typeof statusFilters

const progressOf = ({ cache }: ApolloClient, id: string) => ({
  id: cache.identify({ __typename: 'DeliveryItem', id }),
  fragment: DeliveryProgressFragmentDoc,
})

/** Those that are not known to be shipped. */
export const unshipped = (client: ApolloClient, ids: readonly string[]) =>
  ids.filter((id) => client.readFragment(progressOf(client, id))?.status !== Shipped)

/** Stores the true status of these parcels, on whichever page they stand. The list keeps its rows. */
export async function readStatuses(client: ApolloClient, ids: readonly string[]) {
  const unseen = new Set(ids)
  let cursor: string | undefined
  do {
    const { artistDeliveryItems: list } = await askerOf(client, true)(ConsoleDeliveryManagementDocument, {
      deliveryItemsStatusFilter: statusFilters.all,
      pageInput: { cursor, limit: 100 },
    })
    for (const data of itemsOf(list))
      if (unseen.delete(data.id)) client.writeFragment({ ...progressOf(client, data.id), data })
    const { hasNextPage, endCursor } = list?.pageInfo ?? {}
    cursor = hasNextPage && endCursor && endCursor !== cursor ? endCursor : undefined
  } while (cursor && unseen.size)
}
