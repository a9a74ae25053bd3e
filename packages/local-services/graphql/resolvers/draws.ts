import { failure, words } from '../failures.ts'
import { ticketPacks } from '../seeds/gachas.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { giveItem, holding } from './holdings.ts'
import { deposit } from './ledger.ts'
import { movePoints, moveTickets, requirePoints } from './points.ts'
import { isAccessible, missing, requireUser } from './shared.ts'

const remainderOf = ({ items }: Row<'Gacha'>) =>
  (items ?? []).reduce((sum, { count }) => sum + (count ?? 0), 0)

/** One prize: the one that a test has named, else one by its weight. Prizes of a limited gacha run out. */
function draw(gacha: Row<'Gacha'>, { switches }: Context) {
  const prizes = (gacha.items ?? []).filter(({ count }) => count == null || count > 0)
  const named = switches.nextPrize()
  let point = Math.random() * prizes.reduce((sum, { weight }) => sum + (weight ?? 0), 0)
  const prize =
    prizes.find(({ itemId }) => itemId === named) ??
    prizes.find(({ weight }) => {
      point -= weight ?? 0
      return point <= 0
    }) ??
    prizes[0]!
  if (prize.count != null) prize.count -= 1
  return prize.itemId!
}

function payPoints(points: number, context: Context) {
  requirePoints(context, points)
  movePoints(context, 'consume:gacha', -points)
}

function buyTickets(
  gachaTicketId: string,
  { point, count }: { point: number; count?: number },
  context: Context,
) {
  requireUser(context)
  const pack = ticketPacks.find(
    (pack) => pack.prepaidPoints === point && pack.count === (count ?? pack.count),
  )
  if (!pack)
    throw failure('No such pack.', {
      userMessage: words('このチケットは購入できません', 'This ticket cannot be bought.'),
    })
  payPoints(point, context)
  return moveTickets(context, pack.count > 1 ? 'purchase:bulk' : 'purchase', pack.count, gachaTicketId)
}

function requireDrawable(gacha: Row<'Gacha'>, count: number, byPoints: boolean, context: Context) {
  if (!isAccessible(gacha, context)) throw failure('For members only.', { errorCode: 'NEED_PATRON' })
  if ((gacha.endAt ?? Infinity) <= Date.now())
    throw failure('The gacha has ended.', {
      userMessage: words('このガチャは終了しました', 'This gacha has ended.'),
    })
  if (count !== 1 && count !== 10) throw failure('A roll is of one or ten draws.')
  if (byPoints ? !gacha.price : gacha.gachaRollType === 'prepaid_point')
    throw failure('The gacha is not drawn that way.')
  if (gacha.rollAlgorithm === 'limited' && remainderOf(gacha) < count)
    throw failure('There is no item set available.')
}

export const draws: Resolvers = {
  Query: {
    purchasableGachaTickets: () => ticketPacks,
  },

  Gacha: {
    isAccessible: (gacha, _, context) => isAccessible(gacha, context),
    remainingLimitedItemCount: remainderOf,
  },

  GachaRewardItem: {
    userItem: ({ itemId }, _, { store, viewer }) => holding(store, itemId ?? '', viewer.id),
  },

  Mutation: {
    rollGacha(_, { gachaId, inputs: { count, rollType, gachaTicketId } }, context) {
      const user = requireUser(context)
      const { store } = context
      const gacha = store.get('Gacha', gachaId)
      if (!gacha) throw missing('Gacha')
      const byPoints = rollType === 'prepaid_point'
      requireDrawable(gacha, count, byPoints, context)
      if (byPoints) {
        const sales = gacha.price! * count
        payPoints(sales, context)
        deposit({ artistId: gacha.artistId, source: 'store', sales }, store)
      } else if ((user.gachaTickets ?? 0) < count)
        throw failure('Not enough tickets.', { errorCode: 'INSUFFICIENT_GACHA_TICKET' })
      else moveTickets(context, 'gacha:roll', -count, gachaTicketId, gachaId)

      const serials = Array.from({ length: count }, () =>
        giveItem(store, store.get('Item', draw(gacha, context))!, user.id),
      )
      const itemIds = [...new Set(serials.map(({ itemId }) => itemId!))]
      const media = gacha.rewardAnimations?.[count > 1 ? 'bulk' : 'single']?.animation?.normal
      const gachaOrder = store.insert('GachaOrder', {
        userId: user.id,
        gachaId,
        rewardAnimation: media ?? null,
        rewardItems: itemIds.map((itemId) => {
          const won = serials.filter((serial) => serial.itemId === itemId).map(({ id }) => id)
          const owned = holding(store, itemId, user.id)?.serials ?? []
          return {
            itemId,
            count: won.length,
            obtainedUserItemSerials: owned.filter(({ id }) => won.includes(id)) as never,
          }
        }),
      })
      return { gachaOrder }
    },
    purchaseGachaTicketByPoint: (_, { gachaTicketId, inputs }, context) =>
      buyTickets(gachaTicketId, inputs, context),
    purchaseGachaTicketByPointInBulk: (_, { gachaTicketId, inputs }, context) =>
      buyTickets(gachaTicketId, inputs, context),
  },
}
