// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { drawLottery } from './resolvers/lotteryDraw.ts'
import { settlePayment } from './resolvers/payments.ts'
import { fanIds } from './seeds/artists.ts'
import { day } from './seeds/make.ts'
import { createTestService } from './testService.ts'

const { fan, newFan } = demoUids
let service: ReturnType<typeof createTestService>
beforeEach(() => {
  service = createTestService()
})
afterEach(() => void vi.useRealTimers())

async function ask(who: string, query: string) {
  const { data, errors } = await service.ask(query, who)
  return { ...data, refusal: errors?.[0].extensions.errorCode ?? errors?.[0].extensions.code }
}

const standing = 'lottery-standing'
const seat = 'sku1:lottery-seats'

const apply = (who: string, sale: string, choices: string[], counts: number[], method = 'credit_card') =>
  ask(
    who,
    `mutation { applyPreSaleLottery(inputs: { preSaleId: "${sale}", choices: ${JSON.stringify(choices)},
      purchaseCountChoices: [${counts}], paymentMethod: ${method} }) { id } }`,
  )

const pay = (who: string, sale: string) =>
  ask(who, `mutation { payPreSaleLottery(inputs: { preSaleId: "${sale}" }) { status } }`)

async function read(who: string, sale: string) {
  const fields = `status winChoiceNumber isPaymentError preSale { lottery { purchasableEndedAt } }
    order: cartTransactionOrder { totalAmount voucher: pendingPurchaseItem { id expiredAt } }`
  return (await ask(who, `{ it: preSaleLotteryApplicant(preSaleId: "${sale}") { ${fields} } }`)).it
}

const owned = async (who: string) =>
  (await ask(who, '{ item(id: "lottery-seats") { ownedCount } }')).item.ownedCount

test('applications that are refused', async () => {
  const cases: [Parameters<typeof apply>, string][] = [
    [[fan, 'lottery-before', [standing], [1]], 'PRE_SALE_CLOSED'],
    [[fan, 'lottery-after', [standing], [1]], 'PRE_SALE_CLOSED'],
    [[fan, 'lottery-single', [standing, seat], [1, 1]], 'INVALID_CHOICES'],
    [[fan, 'lottery-open', [seat, seat], [1, 2]], 'INVALID_CHOICES'],
    [[fan, 'lottery-open', [standing], [5]], 'ITEM_PURCHASE_LIMIT'],
    [[fan, 'lottery-open', ['lottery-seats'], [1]], 'NOT_FOUND'],
    [[newFan, 'lottery-open', [standing], [1]], 'NO_PAYMENT_SOURCE'],
    [[fan, 'lottery-members', [standing], [1]], 'NEED_PATRON'],
    [[fan, 'lottery-link', [standing], [1]], 'FORBIDDEN'],
  ]
  for (const [sent, code] of cases) expect((await apply(...sent)).refusal, String(sent)).toBe(code)
})

test('one draw: a card pays, a declined one waits and pays later, a voucher is issued, the rest lose', async () => {
  const [declined, loser] = fanIds.slice(1) as [string, string]
  const { store } = service
  const holder = Object.assign(store.get('User', declined)!, {
    credit: store.get('User', fan)?.credit,
    isCardDeclined: true,
  })
  const preSaleId = 'lottery-open'
  const before = { fan: await owned(fan), declined: await owned(declined) }
  for (const who of [fan, declined]) await apply(who, preSaleId, [standing, seat], [1, 2])
  for (const who of [newFan, loser]) await apply(who, preSaleId, [standing, seat], [1, 2], 'konbini')

  const winners = [fan, declined, newFan].map((userId) => ({ userId, wish: 2 }))
  expect(() => drawLottery({ preSaleId, winners: [...winners, { userId: loser, wish: 3 }] }, store)).toThrow()
  expect((await read(fan, preSaleId)).status).toBe('30_waiting_lottery')
  drawLottery({ preSaleId, winners }, store)

  expect(await read(fan, preSaleId)).toMatchObject({ status: '11_win_paid', order: { totalAmount: 18_700 } })
  expect(await owned(fan)).toBe(before.fan + 2)
  expect(await read(loser, preSaleId)).toMatchObject({ status: '40_lose', winChoiceNumber: null })

  expect(await read(declined, preSaleId)).toMatchObject({
    status: '20_waiting_payment',
    isPaymentError: true,
  })
  expect((await pay(declined, preSaleId)).refusal).toBe('STRIPE_CARD_ERROR')
  holder.isCardDeclined = false
  await pay(declined, preSaleId)
  expect((await pay(declined, preSaleId)).refusal).toBe('NOT_PAYABLE')
  expect(await owned(declined)).toBe(before.declined + 2)

  const { status, order, preSale } = await read(newFan, preSaleId)
  expect([status, order.totalAmount]).toEqual(['20_waiting_payment', 18_900])
  expect(order.voucher.expiredAt).toBe(preSale.lottery.purchasableEndedAt)
  expect((await pay(newFan, preSaleId)).refusal).toBe('NOT_PAYABLE')
  settlePayment(order.voucher.id, store)
  expect([(await read(newFan, preSaleId)).status, await owned(newFan)]).toEqual(['11_win_paid', 2])
})

test('a win that is not paid in its period is void', async () => {
  vi.setSystemTime(Date.now() + 7 * day)
  expect((await pay(fan, 'lottery-declined')).refusal).toBe('NOT_PAYABLE')
  const { status, order } = await read(fan, 'lottery-konbini')
  expect(status).toBe('50_invalid')
  expect(settlePayment(order.voucher.id, service.store)).toEqual({ isPaid: false })
  expect((await read(fan, 'lottery-paid')).status).toBe('11_win_paid')
})
