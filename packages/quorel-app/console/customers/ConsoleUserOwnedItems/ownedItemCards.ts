/*
 * Turns owned items into flat cards for display, and tells whether a card matches a use status.
 * Items are first split by variant, then by day where the ticket has days, and each piece becomes
 * a card with its own counts and link. The filter works on the finished card's `unused` count.
 */
import type { ConsoleUserOwnedItemsPortfolioDetailFragment as OwnedItem } from '#/api/fragments/owned-items.generated'
import { expandOwnedItemEdgesBySku, toSkuUrlId } from '#/components/items/sku'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { serialUse } from '../serialUse'

export type UseStatus = 'unused' | 'used' | null

/**
 * Gives an empty array for an entry without an item, which `flatMap` in the caller then drops.
 */
function toCard({ id, item, serials, number }: OwnedItem, userId: string, day?: number) {
  if (!item) return []
  const held = number ?? 0
  // Day 0 is a real day, so `day` is compared with `undefined` and not tested for truth.
  const used = (serials ?? []).filter((entry) => (day === undefined ? entry : serialUse(entry, day)).isUsed)
  const query = { skuId: item.sku ? toSkuUrlId(item.sku.id) : undefined, throughTicketIndex: day?.toString() }
  // The key keeps cards of one item apart: `pass:a:x-1:0` and `pass:a:x-1:1` for two days of a
  // variant.
  return {
    key: [id, item.sku?.id, day].join(':'),
    item,
    dayName: day === undefined ? undefined : item.metadata?.ticket?.throughTicket?.[day]?.name,
    held,
    unused: held - used.length,
    href: generateQueryPath(routes.ConsoleUserOwnedItemDetail, { userId, itemId: item.id }, query),
  }
}

/** One card for each variant that is held, and for each day of a through ticket. */
export function ownedItemCards(items: readonly OwnedItem[], userId: string) {
  const entries = expandOwnedItemEdgesBySku({ edges: items.map((node) => ({ node })) })?.edges ?? []
  return entries.flatMap(({ node }) => {
    const days = node.item?.metadata?.ticket?.throughTicket
    return days?.length ? days.flatMap((_, day) => toCard(node, userId, day)) : toCard(node, userId)
  })
}

export type OwnedItemCard = ReturnType<typeof ownedItemCards>[number]

/**
 * One unused ticket is enough to make a card unused: 1 of 2 counts as `unused`, 0 of 2 as `used`.
 */
export const hasStatus = ({ unused }: OwnedItemCard, status: UseStatus) =>
  !status || status === (unused ? 'unused' : 'used')
