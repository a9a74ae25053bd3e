/*
 * Redeems scanned codes for an item, gacha tickets or a bundle of items. Each mutation asks for a
 * user, looks up the code and passes it to claim with a function that finds its seal. claim
 * refuses a code that is unknown, used or expired and stamps any other. Goods are handed over only
 * after the stamp, so a refused code gives nothing.
 */
import { refusal, words } from '../failures.ts'
import type { Store } from '../store.ts'
import type { Resolvers } from '../types.ts'
import { giveItem } from './holdings.ts'
import { moveTickets } from './points.ts'
import { requireUser } from './shared.ts'

/**
 * The seal is a code's authentication, or the bundle itself, which carries both fields directly.
 */
type Seal = { authenticatedAt?: number | null; expiredAt?: number | null }

/**
 * Without expiredAt a code stays valid for good; at the very millisecond of expiredAt it still
 * passes.
 */
const isExpired = ({ expiredAt }: Seal) => !!expiredAt && expiredAt < Date.now()

/** Spends a code, which is good once. */
function claim<Code>(code: Code | null | undefined, sealOf: (code: Code) => Seal | null | undefined) {
  // A code without a seal is treated like one that doesn't exist.
  const seal = code && sealOf(code)
  if (!code || !seal)
    throw refusal('SERIAL_NOT_FOUND', words('このQRコードは無効です', 'This QR code is invalid.'))
  // Tested before the expiry, so a spent code that has also expired is reported as used.
  if (seal.authenticatedAt)
    throw refusal(
      'SERIAL_USED',
      words('このQRコードはすでに使用されています', 'This QR code has already been used.'),
    )
  if (isExpired(seal))
    throw refusal(
      'SERIAL_EXPIRED',
      words('このQRコードは有効期限が切れています', 'This QR code has expired.'),
    )
  // The stamp is written into the object that sealOf returned, so that must be the record's own
  // seal and not a copy.
  seal.authenticatedAt = Date.now()
  return code
}

/**
 * Both ids must match: a code scanned for another ticket isn't found.
 */
const ticketCode = (store: Store, gachaTicketId: string, id: string) =>
  store.find('Serial', (code) => code.id === id && code.gachaTicketId === gachaTicketId)

/** Codes that are scanned for an item, a bundle of items or gacha tickets. */
export const claims: Resolvers = {
  Query: {
    multiItemSerials: (_, { id }, { store }) => store.get('MultiItemSerial', id) ?? null,
  },

  GachaTicket: {
    serial: (ticket, { id }, { store }) => ticketCode(store, ticket.id, id) ?? null,
  },

  MultiItemSerial: {
    // Asks what claim would ask, but stamps nothing.
    canBeObtain: (bundle) => !bundle.authenticatedAt && !isExpired(bundle),
  },

  ItemSerialCount: {
    sku: ({ itemId, itemSkuId }, _, { store }) =>
      store.get('Item', itemId)?.skuSettings?.units?.find(({ id }) => id === itemSkuId) ?? null,
  },

  Mutation: {
    obtainSerial(_, { itemId, serialId }, context) {
      const { id: userId } = requireUser(context)
      const found = context.store.by('ItemSerial', 'itemId', itemId).find(({ id }) => id === serialId)
      const serial = claim(found, (code) => code.authentication)
      Object.assign(serial, { userId, ownerId: userId, obtainedDate: Date.now() })
      return context.store.get('Item', itemId)
    },
    obtainGachaTicketSerial(_, { gachaTicketId, serialId }, context) {
      requireUser(context)
      const { issueCount } = claim(
        ticketCode(context.store, gachaTicketId, serialId),
        (code) => code.authentication,
      )
      return moveTickets(context, 'serial', issueCount ?? 1, gachaTicketId)
    },
    obtainMultiItemSerials(_, { id }, context) {
      const { store } = context
      const user = requireUser(context)
      const bundle = claim(store.get('MultiItemSerial', id), (code) => code)
      for (const { itemId, itemSkuId, count } of bundle.items ?? []) {
        const item = store.get('Item', itemId)
        // giveItem runs once for each piece, so a count of 3 calls it three times. A missing count
        // means one, and an entry whose item is gone is skipped.
        for (let given = 0; item && given < (count ?? 1); given += 1)
          giveItem(store, item, user.id, itemSkuId ?? undefined)
      }
      return bundle
    },
  },
}
