import type { Sent } from '#/shell/data/claims'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { TicketMovementsDocument } from './ticketMovements.generated'

interface Movement {
  orderType: string | null
  count: number | null
  gachaId: string | null
}

/** For `recover`: the tickets that have come or gone with a charge. */
export async function findTickets(ask: Ask, { ownOf }: Sent, isLike: (movement: Movement) => boolean) {
  const { gachaTicketOrders } = await ask(TicketMovementsDocument, { pageInput: { limit: 30 } })
  return ownOf(itemsOf(gachaTicketOrders).filter(isLike))
}
