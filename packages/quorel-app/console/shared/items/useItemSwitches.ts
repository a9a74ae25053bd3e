import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { SalesStatus } from '#/api/enumerations/items'
import {
  PublishItemDocument,
  StartSellingItemDocument,
  StopSellingItemDocument,
  UnpublishItemDocument,
} from '#/api/operations/console-items.generated'
import { useMessage } from '#/i18n/messages'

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
  const { showError } = useMessage()

  async function send(field: keyof typeof switches, id: string) {
    const { mutation, after } = switches[field]
    await client
      .mutate({
        mutation: mutation as TypedDocumentNode<object, { id: string }>,
        variables: { id },
        optimisticResponse: { [field]: { __typename: 'Item', id, ...after } },
      })
      .catch((error) => showError(error))
  }

  return {
    onToggleActive: (id: string, isPublished: boolean) =>
      send(isPublished ? 'unpublishItem' : 'publishItem', id),
    onToggleSelling: (id: string, isSelling: boolean) =>
      send(isSelling ? 'stopSellingItem' : 'startSellingItem', id),
  }
}
