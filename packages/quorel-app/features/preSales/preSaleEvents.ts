import { currentPlatform } from '#/shell/device/platform'
import { analyticsItemCategory } from '#/shell/services/analyticsItems'
import type { Ticket } from './tickets'

/** How the analytics events of a sale name their list. */
export const preSaleListOf = (preSaleId: string) => ({
  item_list_id: `preSale_list_${preSaleId}`,
  item_list_name: 'PreSale Items',
})

/** `detail` differs from event to event: a page, a screen's name or the chosen type. */
export const ticketEntry = (preSaleId: string, ticket: Ticket, detail?: string | number) => ({
  item_id: ticket.id,
  item_name: ticket.title,
  item_category: analyticsItemCategory.preSaleItem,
  item_category2: ticket.type,
  item_category3: currentPlatform(),
  item_category4: detail,
  item_category5: preSaleId,
  price: ticket.price,
})
