import type { Store } from '../store.ts'
import type { Context, Row } from '../types.ts'
import type { Line } from './cartLines.ts'
import { feesOf, placeOrder } from './orders.ts'
import { expirePayment } from './payments.ts'
import { missing } from './shared.ts'

type Application = Row<'PreSaleLotteryApplicant'>

/** `wish` counts from 1. */
export type Winner = { userId: string; wish: number }

const paymentEndOf = ({ preSaleId }: Application, store: Store) =>
  store.get('PreSale', preSaleId)?.lottery?.purchasableEndedAt ?? Infinity

/** What a wish asks for, and the fees that come with it for this way of paying. */
export function wishOf({ choiceItemDetails, paymentMethod }: Application, wish: number, store: Store) {
  const { itemId, skuId, count } = choiceItemDetails?.[wish - 1] ?? {}
  const item = store.get('Item', itemId)
  if (!item) throw missing('Wish')
  const line: Line = { item, skuId: skuId ?? undefined, count: count ?? 1 }
  return { line, fees: feesOf([line], store, { isKonbini: paymentMethod === 'konbini' }) }
}

/** Read this, never the stored status: an unpaid win follows its voucher and the payment period. */
export function statusOf(application: Application, store: Store) {
  const { status, cartTransactionOrder } = application
  if (status !== '10_win' && status !== '20_waiting_payment') return status
  const voucher = cartTransactionOrder?.pendingPurchaseItem
  if (voucher?.status === 'completed') return '11_win_paid'
  if (voucher?.status !== 'failed' && Date.now() <= paymentEndOf(application, store)) return status
  if (voucher?.id) expirePayment(voucher.id, store)
  return '50_invalid'
}

/** Orders the wish that has won. It throws, with nothing changed, when the card can't pay. */
export function orderWin(application: Application, store: Store) {
  const { line, fees } = wishOf(application, application.winChoiceNumber ?? 0, store)
  const isKonbini = application.paymentMethod === 'konbini'
  const asWinner = { store, viewer: { id: application.userId } } as Context
  const order = placeOrder([line], undefined, isKonbini, asWinner, fees, 'cash')
  const end = paymentEndOf(application, store)
  if (order.pendingPurchaseItem && Number.isFinite(end)) order.pendingPurchaseItem.expiredAt = end
  return Object.assign(application, {
    status: isKonbini ? '20_waiting_payment' : '11_win_paid',
    isPaymentError: false,
    cartTransactionOrder: order,
  })
}

function win(application: Application, wish: number, store: Store) {
  Object.assign(application, { status: '10_win', winChoiceNumber: wish })
  try {
    orderWin(application, store)
  } catch {
    // One winner's card must not stop the draw.
    if (application.paymentMethod !== 'konbini')
      Object.assign(application, { status: '20_waiting_payment', isPaymentError: true })
  }
}

/** Decides every waiting application of a lottery. A winner who isn't among them refuses the whole draw. */
export function drawLottery(
  { preSaleId, winners = [] }: { preSaleId: string; winners?: Winner[] },
  store: Store,
) {
  const lottery = store.get('PreSale', preSaleId)?.lottery
  if (!lottery) throw missing('Lottery')
  const waiting = store.filter(
    'PreSaleLotteryApplicant',
    (application) => application.preSaleId === preSaleId && application.status === '30_waiting_lottery',
  )
  const wishes = new Map(winners.map(({ userId, wish }) => [userId, wish]))
  for (const [userId, wish] of wishes) {
    const application = store.get('PreSaleLotteryApplicant', `${preSaleId}-${userId}`)
    if (application?.status !== '30_waiting_lottery') throw missing('Applicant')
    wishOf(application, wish, store)
  }

  for (const application of waiting) {
    const wish = wishes.get(application.userId ?? '')
    if (wish) win(application, wish, store)
    else application.status = '40_lose'
  }
  lottery.resultNoticeStatus = 'done'
  return { winners: wishes.size, losers: waiting.length - wishes.size }
}
