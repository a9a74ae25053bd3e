/*
 * Marks ticket serials as used or unused, for the user who holds them or the artist who issued the
 * item. Each mutation gathers and checks the serials of its inputs before the first one is
 * written, so a refusal leaves the store as it was. A holder's own use runs a stricter pass first,
 * which also looks at the day, earlier use and expiry. The write ends in one function that keeps a
 * serial's status and its item's count of used tickets in step.
 */
import type { TicketItemInput } from '../../../quorel-app/schema/types.generated.ts'
import { failure, refusal, words } from '../failures.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { isOnResale } from './resaleMarket.ts'
import { requireUser } from './shared.ts'

type Args = { inputs: { items: TicketItemInput[] } }

/** Marks a ticket, or the named day of a through ticket, as used or not. That is used once all its days are. */
export function markSerial(serial: Row<'ItemSerial'>, isUsed: boolean, store: Store, day?: string | null) {
  const status = serial.ticketStatus ?? { isUsed: false, usedAt: null, expiredAt: null, throughTicket: [] }
  const used = { isUsed, usedAt: isUsed ? Date.now() : null }
  // Without a day all parts change; a day that matches no part changes none.
  const parts = status.throughTicket?.map((part) => (!day || part.name === day ? { ...part, ...used } : part))
  const isWholeUsed = parts?.length ? parts.every((part) => part.isUsed) : isUsed
  // The change is 1, 0 or -1. With two days, marking the first gives 0 - 0 = 0 and the count
  // stays; marking the second gives 1 - 0 = 1.
  const change = Number(isWholeUsed) - Number(!!status.isUsed)
  // A change of 0 spreads nothing, so the whole ticket keeps its earlier time of use.
  serial.ticketStatus = { ...status, ...(change && used), throughTicket: parts }
  const item = store.get('Item', serial.itemId)
  if (item) item.usedNumber = (item.usedNumber ?? 0) + change
  return serial
}

/** One serial that may not be changed refuses them all. */
const mark =
  (isUsed: boolean, mayMark: (serial: Row<'ItemSerial'>, context: Context) => boolean) =>
  (_: unknown, { inputs }: Args, context: Context) =>
    inputs.items
      .flatMap(({ itemId, serialIds, throughTicketName }) =>
        serialIds.map((id) => {
          const serial = context.store.get('ItemSerial', id)
          if (serial?.itemId !== itemId || !serial.ticketStatus || !mayMark(serial, context)) {
            throw failure('The ticket cannot be changed.', { code: 'FORBIDDEN' })
          }
          // Only use is barred by a resale listing; taking a use back is not.
          if (isUsed && isOnResale(id, context.store))
            throw refusal(
              'TICKET_LISTED',
              words('リセール出品中のチケットは使用できません', 'A ticket that is on resale cannot be used.'),
            )
          return { serial, throughTicketName }
        }),
      )
      .map(({ serial, throughTicketName }) => markSerial(serial, isUsed, context.store, throughTicketName))

const isHolder = (serial: Row<'ItemSerial'>, context: Context) => serial.userId === requireUser(context).id
const isIssuer = ({ itemId }: Row<'ItemSerial'>, context: Context) =>
  context.store.get('Item', itemId)?.issuedArtistId === currentArtist(context).id

function checkUse(id: string, { itemId, throughTicketName }: TicketItemInput, context: Context) {
  const serial = context.store.get('ItemSerial', id)
  const status = serial?.ticketStatus
  if (serial?.itemId !== itemId || !status || !isHolder(serial, context))
    throw failure('The ticket is not held.', {
      code: 'FORBIDDEN',
      userMessage: words('このチケットは使用できません', 'This ticket cannot be used.'),
    })
  const days = status.throughTicket
  // A through ticket is judged by its named day alone, so one used day does not bar the next. A
  // plain ticket is judged by its own status.
  const record = days?.length ? days.find(({ name }) => name === throughTicketName) : status
  if (!record)
    throw refusal(
      'TICKET_DAY_UNKNOWN',
      words('使用する日を選んでください', 'Please choose the day on which it is used.'),
    )
  if (record.isUsed)
    throw refusal(
      'TICKET_USED',
      words('このチケットはすでに使用済みです', 'This ticket has already been used.'),
    )
  // A ticket without an expiry time does not expire.
  if (status.expiredAt && status.expiredAt < Date.now())
    throw refusal('TICKET_EXPIRED', words('このチケットは有効期限が切れています', 'This ticket has expired.'))
}

export const tickets: Resolvers = {
  Mutation: {
    useTickets(source, args, context) {
      for (const item of args.inputs.items) for (const id of item.serialIds) checkUse(id, item, context)
      return mark(true, isHolder)(source, args, context)
    },
    artistUseTickets: mark(true, isIssuer),
    artistUnuseTickets: mark(false, isIssuer),
  },
}
