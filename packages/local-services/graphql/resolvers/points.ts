import { failure, words } from '../failures.ts'
import type { Context } from '../types.ts'
import { newest, requireUser } from './shared.ts'

/** The viewer's movements of points, the newest first. */
export const pointMovements = ({ store, viewer }: Context) =>
  store
    .filter('PrepaidPointTransaction', ({ userId }) => !!viewer.id && userId === viewer.id)
    .sort(newest('createdAt'))

export const balanceOf = (context: Context) => pointMovements(context)[0]?.prepaidPointBalance ?? 0

export function requirePoints(context: Context, points: number) {
  if (balanceOf(context) >= points) return
  throw failure('Not enough points.', {
    errorCode: 'INSUFFICIENT_PREPAID_POINT_BALANCE',
    userMessage: words('ポイントが足りません', 'Not enough points.'),
  })
}

/** Puts a movement of points on the user's account. */
export function movePoints(context: Context, type: string, points: number) {
  const { id: userId } = requireUser(context)
  const [last] = pointMovements(context)
  const before = last?.prepaidPointBalance ?? 0
  return context.store.insert('PrepaidPointTransaction', {
    userId,
    type,
    prepaidPointId: 'point',
    transactionPrepaidPoint: points,
    prepaidPointBalanceBefore: before,
    prepaidPointBalance: before + points,
    expiredPrepaidPoint: 0,
    // Two movements of one millisecond keep their order.
    createdAt: Math.max(Date.now(), (last?.createdAt ?? 0) + 1),
  })
}

/** Puts a movement of gacha tickets on the user's account. */
export function moveTickets(
  context: Context,
  orderType: string,
  count: number,
  gachaTicketId: string,
  gachaId: string | null = null,
) {
  const user = requireUser(context)
  user.gachaTickets = (user.gachaTickets ?? 0) + count
  return context.store.insert('GachaTicketOrder', {
    userId: user.id,
    orderType,
    count,
    gachaTicketId,
    gachaId,
    createdAt: Date.now(),
  })
}
