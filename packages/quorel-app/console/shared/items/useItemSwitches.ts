import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { SalesStatus } from '#/api/enumerations/items'
import {
  PublishItemDocument,
  StartSellingItemDocument,
  StopSellingItemDocument,
  UnpublishItemDocument,
} from '#/api/operations/console-items.generated'
import { useOwnMessages } from '#/i18n/messages'
import { ItemSwitchesDocument } from './useItemSwitches.generated'

const switches = {
  publishItem: { mutation: PublishItemDocument, after: { isPublished: true } },
  unpublishItem: { mutation: UnpublishItemDocument, after: { isPublished: false } },
  startSellingItem: { mutation: StartSellingItemDocument, after: { salesStatus: SalesStatus.Active } },
  stopSellingItem: { mutation: StopSellingItemDocument, after: { salesStatus: SalesStatus.Stopped } },
}

export type ItemSwitches = ReturnType<typeof useItemSwitches>

/** Both take the item's present state. The change shows at once, and goes back with the reason when refused. */
export function useItemSwitches() {
  const client = useApolloClient()
  const { showError, withdraw } = useOwnMessages()

  /** A change whose answer was lost has been made; what is shown then follows the service. */
  async function isSwitched(id: string, after: object) {
    const query = { query: ItemSwitchesDocument, variables: { id }, fetchPolicy: 'network-only' } as const
    const item = await client.query(query).then(
      ({ data }) => data?.item,
      () => null,
    )
    return !!item && Object.entries(after).every(([name, value]) => item[name as keyof typeof item] === value)
  }

  async function send(field: keyof typeof switches, id: string) {
    const { mutation, after } = switches[field]
    withdraw()
    await client
      .mutate({
        mutation: mutation as TypedDocumentNode<object, { id: string }>,
        variables: { id },
        optimisticResponse: { [field]: { __typename: 'Item', id, ...after } },
      })
      .catch(async (error) => {
        if (!(await isSwitched(id, after))) showError(error)
      })
  }

  return {
    onToggleActive: (id: string, isPublished: boolean) =>
      send(isPublished ? 'unpublishItem' : 'publishItem', id),
    onToggleSelling: (id: string, isSelling: boolean) =>
      send(isSelling ? 'stopSellingItem' : 'startSellingItem', id),
  }
}
