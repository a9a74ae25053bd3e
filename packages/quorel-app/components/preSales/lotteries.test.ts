import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import en from '#/i18n/en/lotteryApplicationDetail.json'
import ja from '#/i18n/ja/lotteryApplicationDetail.json'
import { applicationStatuses, applicationView, wishStatus } from './applicationStatuses'
import { type AppliedChoice, appliedChoiceBill, asOrdered, wonChoiceOf } from './appliedChoice'

const blocks = ['hasDeadline', 'hasVoucher', 'hasCard', 'hasTotals'] as const

test.each([
  ['10_win', 'credit_card', 'check hasCard hasTotals'],
  ['10_win', 'konbini', 'check hasTotals'],
  ['11_win_paid', 'credit_card', 'check hasCard hasTotals openTicket'],
  ['11_win_paid', 'konbini', 'check hasTotals openTicket'],
  ['20_waiting_payment', 'credit_card', 'error hasCard hasTotals pay'],
  ['20_waiting_payment', 'konbini', 'check hasDeadline hasVoucher hasTotals'],
  ['30_waiting_lottery', 'credit_card', 'check hasCard hasTotals cancel'],
  ['30_waiting_lottery', 'konbini', 'check hasTotals cancel'],
  ['40_lose', 'credit_card', 'check'],
  ['50_invalid', 'konbini', 'error'],
  ['60_canceled', 'credit_card', 'withdrawn'],
  ['70_unheard_of', 'credit_card', 'check'],
] as const)('%s by %s shows: %s', (status, paymentMethod, shown) => {
  const view = applicationView({ status, paymentMethod }, false)
  expect([view.icon, ...blocks.filter((block) => view[block]), view.action].join(' ').trim()).toBe(shown)
})

test('a failed charge brings the deadline, only while the payment is open', () => {
  const withDeadline = applicationStatuses.filter(
    (status) => applicationView({ status, paymentMethod: 'credit_card', isPaymentError: true }).hasDeadline,
  )
  expect(withDeadline).toEqual(['20_waiting_payment'])
})

test('a tenant without cancelling keeps the other actions', () => {
  const actions = applicationStatuses.flatMap((status) => applicationView({ status }, true).action ?? [])
  expect(actions).toEqual(['openTicket', 'pay'])
})

test('every status has its texts in both languages', () => {
  for (const status of applicationStatuses)
    for (const paymentMethod of ['credit_card', 'konbini'] as const) {
      const { title, description, action, actionLabel } = applicationView({ status, paymentMethod }, false)
      const keys = [title, description, ...(action ? [actionLabel] : [])]
      for (const texts of [ja, en]) expect(Object.keys(texts)).toEqual(expect.arrayContaining(keys))
    }
})

test.each([
  ['11_win_paid', true, '11_win_paid'],
  ['11_win_paid', false, '40_lose'],
  ['20_waiting_payment', false, '40_lose'],
  ['30_waiting_lottery', false, '30_waiting_lottery'],
  ['50_invalid', false, '50_invalid'],
  [null, true, '40_lose'],
])('a wish of an application in %s (won: %s) reads %s', (status, hasWon, shown) => {
  expect(wishStatus(status, hasWon).status).toBe(shown)
})

const item = { price: 500 }
const fees = {
  collections: [{ fee: 300, per: 'item' }, null],
  konbini: { fee: 150 },
  shipping: { fee: 600 },
}

test.each([
  ['every fee has a line and counts once', { item, count: 2, fees }, [1000, 300, 150, 600]],
  ['a type has its own price', { item, count: 2, skuUnit: { price: 800 } }, [1600]],
  ['a type at 0 is free', { item, count: 2, skuUnit: { price: 0 } }, [0]],
  ["a type without a price has the ticket's", { item, count: 2, skuUnit: { price: null } }, [1000]],
])('%s', (_, choice, amounts) => {
  expect(
    appliedChoiceBill(fixture<AppliedChoice>(choice as object), '').lines.map(({ amount }) => amount),
  ).toEqual(amounts)
})

test.each([
  ['is not ordered yet', '10_win', undefined, 1600],
  ['is sold for another price by now', '11_win_paid', 1400, 1400],
  ['was free', '11_win_paid', 0, 0],
  ['is still to be paid, and counts nothing', '20_waiting_payment', 0, 1600],
])('a won wish has the price of its order: one that %s', (_, status, amount, total) => {
  const choice = fixture<AppliedChoice>({ item, count: 2, skuUnit: { price: 800 } })
  const cartTransactionOrder = { items: amount === undefined ? [] : [{ count: 2, amount }] }
  const application = { status, winChoiceNumber: 1, choiceItemDetails: [choice], cartTransactionOrder }
  expect(appliedChoiceBill(asOrdered(application).choiceItemDetails[0], '').total).toBe(total)
})

test('the number of the won wish counts from 1', () => {
  const won = (winChoiceNumber: number | null) =>
    wonChoiceOf({ winChoiceNumber, choiceItemDetails: ['a', 'b'] })
  expect([won(null), won(1), won(2)]).toEqual([undefined, 'a', 'b'])
})
