import { failure, refusal, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { serialsOf } from './holdings.ts'
import { isOnResale } from './resaleMarket.ts'
import { missing, requireUser } from './shared.ts'

const threeDays = 72 * 3_600_000

const newAddress = () => ({ token: crypto.randomUUID(), expiredAt: Date.now() + threeDays })

const findLink = (token: string | null | undefined, { store }: Context) =>
  store.find('TicketDistributionLink', (link) => !!token && link.token === token)

function ownSerial(id: string | null | undefined, context: Context) {
  const { id: userId } = requireUser(context)
  const serial = context.store.get('ItemSerial', id)
  if (serial?.ownerId !== userId) throw missing('Ticket')
  if (serial.ticketStatus?.isUsed) {
    throw failure('The ticket is used.', {
      errorCode: 'TICKET_USED',
      userMessage: words('使用済みのチケットは分配できません', 'A used ticket cannot be distributed.'),
    })
  }
  if (isOnResale(serial.id, context.store)) {
    throw failure('The ticket is listed.', {
      errorCode: 'TICKET_LISTED',
      userMessage: words(
        'リセール出品中のチケットは分配できません',
        'A ticket that is on resale cannot be distributed.',
      ),
    })
  }
  return serial
}

function ownLink(token: string | null | undefined, context: Context) {
  const link = findLink(token, context)
  if (!link) throw missing('Link')
  return { link, serial: ownSerial(link.serialId, context) }
}

const refuse = (userMessage: string) => refusal('INVALID_TICKET_DISTRIBUTION', userMessage)

export const ticketSharing: Resolvers = {
  Query: {
    ticketDistributionLink: (_, { token }, context) => findLink(token, context) ?? null,
  },

  Mutation: {
    generateTicketDistributionLink(_, { inputs: { itemId, serialId } }, context) {
      const serial = ownSerial(serialId, context)
      const item = context.store.get('Item', itemId)
      if (serial.itemId !== itemId || !item?.metadata?.ticket?.distributionEnabled) throw missing('Ticket')
      if (serial.ticketDistributionLink)
        throw refuse(words('このチケットはすでに分配中です', 'This ticket is already being distributed.'))
      const link = context.store.insert('TicketDistributionLink', {
        ...newAddress(),
        distributionId: crypto.randomUUID(),
        itemId,
        serialId,
        userId: null,
      })
      serial.ticketDistributionLink = link as Row<'ItemSerial'>['ticketDistributionLink']
      return link
    },
    regenerateTicketDistributionLink(_, { inputs }, context) {
      const { link } = ownLink(inputs.token, context)
      if (link.userId)
        throw refuse(
          words('このチケットはすでに受け取られています', 'This ticket has already been received.'),
        )
      return Object.assign(link, newAddress())
    },
    cancelTicketDistribution(_, { inputs }, context) {
      const { link, serial } = ownLink(inputs.token, context)
      serial.ticketDistributionLink = null
      serial.userId = serial.ownerId
      context.store.remove('TicketDistributionLink', link.id)
      return link
    },
    receiveTicketDistribution(_, { inputs }, context) {
      const user = requireUser(context)
      const link = findLink(inputs.token, context)
      const serial = context.store.get('ItemSerial', link?.serialId)
      if (context.viewer.role === 'guest') throw missing('Link')
      if (!link || !serial)
        throw refuse(
          words(
            '分配URLが無効のため受け取りできません',
            'This ticket cannot be received, as its URL is invalid.',
          ),
        )
      if (link.userId)
        throw refuse(
          words('このチケットはすでに受け取られています', 'This ticket has already been received.'),
        )
      if ((link.expiredAt ?? 0) < Date.now())
        throw refuse(words('分配URLの有効期限が切れています', 'The distribution URL has expired.'))
      if (serialsOf(context.store, serial.itemId ?? '', user.id).length) {
        throw refuse(words('すでに所持しているチケットは受け取れません', 'You already have this ticket.'))
      }
      // The ticket stays with its owner, while only its receiver can use it.
      link.userId = user.id
      serial.userId = user.id
      return link
    },
  },
}
