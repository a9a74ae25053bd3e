import { failure } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { giveItem, holding } from './holdings.ts'
import { balanceOf, movePoints, moveTickets } from './points.ts'
import { missing, requireUser } from './shared.ts'

/** One prize, drawn by its weight; prizes of a limited gacha run out. */
function draw(gacha: Row<'Gacha'>) {
  const prizes = (gacha.items ?? []).filter(({ count }) => count == null || count > 0)
  if (!prizes.length) throw failure('There is no item set available.')
  const total = prizes.reduce((sum, { weight }) => sum + (weight ?? 0), 0)
  const point = Math.random() * total
  let passed = 0
  const prize =
    prizes.find(({ weight }) => {
      passed += weight ?? 0
      return point <= passed
    }) ?? prizes[0]!
  if (prize.count != null) {
    prize.count -= 1
    gacha.remainingLimitedItemCount = Math.max(0, (gacha.remainingLimitedItemCount ?? 0) - 1)
  }
  return prize.itemId!
}

function buyTickets(gachaTicketId: string, count: number, price: number, context: Context) {
  if (balanceOf(context) < price) {
    throw failure('Not enough points.', {
      errorCode: 'INSUFFICIENT_PREPAID_POINT_BALANCE',
      userMessage: 'ポイントが足りません',
    })
  }
  movePoints(context, 'consume:gacha', -price)
  return moveTickets(context, count > 1 ? 'purchase:bulk' : 'purchase', count, gachaTicketId)
}

export const ticketPrice = 300

export const draws: Resolvers = {
  Mutation: {
    rollGacha(_, { gachaId, inputs: { count, rollType, gachaTicketId } }, context) {
      const user = requireUser(context)
      const { store } = context
      const gacha = store.get('Gacha', gachaId)
      if (!gacha) throw missing('Gacha')
      const price = (gacha.price ?? 0) * count
      const isLimited = gacha.rollAlgorithm === 'limited'
      if (isLimited && (gacha.remainingLimitedItemCount ?? 0) < count)
        throw failure('There is no item set available.')
      if (rollType === 'gacha_ticket') {
        if ((user.gachaTickets ?? 0) < count)
          throw failure('Not enough tickets.', { errorCode: 'INSUFFICIENT_GACHA_TICKET' })
        moveTickets(context, 'gacha:roll', -count, gachaTicketId, gachaId)
      } else {
        if (balanceOf(context) < price) {
          throw failure('Not enough points.', {
            errorCode: 'INSUFFICIENT_PREPAID_POINT_BALANCE',
            userMessage: 'ポイントが足りません',
          })
        }
        movePoints(context, 'consume:gacha', -price)
      }
      const serials = Array.from({ length: count }, () =>
        giveItem(store, store.get('Item', draw(gacha))!, user.id),
      )
      const itemIds = [...new Set(serials.map(({ itemId }) => itemId!))]
      const media = gacha.rewardAnimations?.[count > 1 ? 'bulk' : 'single']?.animation?.normal
      const gachaOrder = store.insert('GachaOrder', {
        gachaId,
        rewardAnimation: media ?? null,
        rewardItems: itemIds.map((itemId) => {
          const won = serials.filter((serial) => serial.itemId === itemId).map(({ id }) => id)
          const owned = holding(store, itemId, user.id)
          return {
            itemId,
            count: won.length,
            userItem: owned as never,
            obtainedUserItemSerials: (owned?.serials.filter(({ id }) => won.includes(id)) ?? []) as never,
          }
        }),
      })
      return { gachaOrder }
    },
    purchaseGachaTicketByPoint: (_, { gachaTicketId, inputs }, context) =>
      buyTickets(gachaTicketId, inputs.count, inputs.point, context),
    purchaseGachaTicketByPointInBulk: (_, { gachaTicketId, inputs }, context) =>
      buyTickets(gachaTicketId, Math.round(inputs.point / ticketPrice), inputs.point, context),
  },
}
