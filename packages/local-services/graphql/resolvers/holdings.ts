/*
 * Turns the copies a user holds or still owns into one holding per item, with a count, dates and
 * protection flags. One path groups all of a user's copies and another takes a single item; both
 * end in toHolding, which passes each copy to ownedSerial. New copies are numbered by how many the
 * item already has in the store.
 */
import { tokenIdOf, tokenOf } from '../nftTokens.ts'
import { printOf } from '../prints.ts'
import { issueSerial } from '../seeds/items.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { lockedSerialIds } from './tradeStates.ts'

type Serial = Row<'ItemSerial'>

// Whoever hands on a ticket still owns it.
const isHeldBy = (userId: string) => (serial: Serial) => serial.userId === userId || serial.ownerId === userId

const ownedSerial = (store: Store, serial: Serial, isLocked: boolean) => ({
  __typename: 'UserItemSerial' as const,
  id: serial.id,
  serialId: serial.id,
  itemId: serial.itemId,
  isProtected: isLocked || !!printOf(serial),
  formattedSerialNumber: serial.formattedSerialNumber,
  isUsed: serial.ticketStatus?.isUsed ?? false,
  isNft: serial.isNft,
  tokenId: tokenIdOf(serial, store),
  nftToken: tokenOf(serial, store),
  obtainedDate: serial.obtainedDate,
  serial,
})

/** The avatar and the background in use can't be traded. */
export function isOnProfile(store: Store, userId: string, itemId?: string | null) {
  const { avatarItem, wallpaperItem } = store.get('User', userId)?.customProfile ?? {}
  // Without the check for an id, a missing itemId would match an avatar or wallpaper that isn't
  // set, as both are undefined.
  return !!itemId && [avatarItem?.id, wallpaperItem?.id].includes(itemId)
}

/**
 * Expects at least one serial, all of the same item: the item is read from the first, and Math.max
 * of nothing would be -Infinity. A caller with many items passes `locked`, so that the set isn't
 * worked out again for each.
 */
const toHolding = (store: Store, userId: string, serials: Serial[], locked = lockedSerialIds(store)) => {
  const item = store.get('Item', serials[0]?.itemId)
  return {
    __typename: 'UserItem' as const,
    // The holding bears the id of its item; with its user it is unique.
    id: item?.id ?? '',
    userId,
    item,
    number: serials.length,
    type: item?.type,
    isSystemProtected: isOnProfile(store, userId, item?.id),
    isUserProtected: store.marks.has(`protect ${userId} ${item?.id}`),
    isUsed: serials.every(({ ticketStatus }) => ticketStatus?.isUsed),
    createdAt: Math.max(...serials.map(({ obtainedDate }) => obtainedDate ?? 0)),
    serials: serials.map((serial) => ownedSerial(store, serial, locked.has(serial.id))),
  }
}

/** What a user owns, by item. */
export function holdings(store: Store, userId: string | null) {
  if (!userId) return []
  const byItem = new Map<string, Serial[]>()
  for (const serial of store.filter('ItemSerial', isHeldBy(userId))) {
    // Serials without an item share the key '' and end up in one holding.
    const itemId = serial.itemId ?? ''
    byItem.set(itemId, [...(byItem.get(itemId) ?? []), serial])
  }
  const locked = lockedSerialIds(store)
  return [...byItem.values()].map((serials) => toHolding(store, userId, serials, locked))
}

export const serialsOf = (store: Store, itemId: string, userId: string | null) =>
  userId ? store.by('ItemSerial', 'itemId', itemId).filter(isHeldBy(userId)) : []

export function holding(store: Store, itemId: string, userId: string | null) {
  const serials = serialsOf(store, itemId, userId)
  // No user or no copies gives null, where holdings gives an empty list.
  return userId && serials.length ? toHolding(store, userId, serials) : null
}

/** A new copy of the item for the user, with the next number. */
export function giveItem(store: Store, item: Row<'Item'>, userId: string, skuId?: string) {
  // Counted before the new serial exists. With 2 copies issued the next gets 1003, and with a
  // prefix and a start of 100 its assigned number ends in 102.
  const issued = store.by('ItemSerial', 'itemId', item.id).length
  const serial = issueSerial(store, item, userId, issued + 1001, skuId, Date.now())
  const { assignedNumberPrefix: prefix, startAssignedNumber: start } = item.metadata?.ticket ?? {}
  serial.formattedAssignedNumber = prefix ? `${prefix}${(start ?? 1) + issued}` : null
  return serial
}

export const userItemReferences: Resolvers = {
  PickupUser: {
    // The empty array makes flatMap drop an item of which the user has no copy.
    userItems: ({ userItemIds, userId }, _, { store }) =>
      userItemIds?.flatMap((id) => holding(store, id, userId ?? null) ?? []),
  },
}
