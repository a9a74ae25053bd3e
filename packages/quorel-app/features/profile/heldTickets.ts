import type { EventTicketCardFragment } from '#/api/fragments/events.generated'
import { applySkuToItem } from '#/components/items/sku'

export const hasTickets = (event: EventTicketCardFragment) => !!event.myPreSaleItems?.length

/** One for each card: every item and variant that is held for each event. */
export const heldTickets = (events: readonly EventTicketCardFragment[]) =>
  events.flatMap((event) =>
    (event.myPreSaleItems ?? []).map(({ itemId, skuId, item }) => ({
      key: `${event.id} ${itemId} ${skuId}`,
      ticket: { event, skuId, item: applySkuToItem(item, skuId) },
    })),
  )

export type HeldTicket = ReturnType<typeof heldTickets>[number]
