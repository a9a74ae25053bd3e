import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { findMovements, knownMovements } from '../points/movements'
import { GachaPrizesDocument, TicketMovementsDocument } from './traces.generated'

/** What a draw or a purchase of tickets leaves behind, as it was before one. */
export interface Traces {
  points: readonly string[]
  tickets: readonly string[]
  cards: number
}

const pageInput = { limit: 30 }

const askTickets = async (ask: Ask) =>
  itemsOf((await ask(TicketMovementsDocument, { pageInput })).gachaTicketOrders)

export const knownTickets = async (ask: Ask) => (await askTickets(ask)).map(({ id }) => id)

/** Whether just so many tickets have come or gone since; `gachaId` names the gacha for which they were spent. */
export async function haveMoved(ask: Ask, known: readonly string[], count: number, gachaId?: string) {
  const tickets = await askTickets(ask)
  return tickets.some(
    (entry) => !known.includes(entry.id) && entry.count === count && (!gachaId || entry.gachaId === gachaId),
  )
}

/** How many of a gacha's prizes the user owns. */
async function countCards(ask: Ask, gachaId: string) {
  const { gacha } = await ask(GachaPrizesDocument, { gachaId })
  return (gacha?.items ?? []).reduce((sum, { item }) => sum + (item?.ownedCount ?? 0), 0)
}

export async function readTraces(ask: Ask, gachaId?: string): Promise<Traces> {
  const [points, tickets, cards] = await Promise.all([
    knownMovements(ask),
    knownTickets(ask),
    gachaId ? countCards(ask, gachaId) : 0,
  ])
  return { points, tickets, cards }
}

export type DrawnFor = { gachaId: string; count: number; points?: number }

/** Points may go elsewhere: only with its cards has a draw been made. */
export async function hasDrawn(ask: Ask, before: Traces, { gachaId, count, points }: DrawnFor) {
  if (points === undefined) return haveMoved(ask, before.tickets, -count, gachaId)
  const [spent, cards] = await Promise.all([
    findMovements(ask, before.points, -points),
    countCards(ask, gachaId),
  ])
  return spent.length > 0 && cards - before.cards >= count
}

export async function hasBoughtTickets(ask: Ask, before: Traces, pack: { count: number; points: number }) {
  const [spent, hasCome] = await Promise.all([
    findMovements(ask, before.points, -pack.points),
    haveMoved(ask, before.tickets, pack.count),
  ])
  return spent.length > 0 && hasCome
}
