// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { expirePayment, settlePayment } from './resolvers/payments.ts'
import { createTestService } from './testService.ts'

let uid = ''
const service = createTestService()

async function ask(userId: string, query: string) {
  uid = userId
  const { data, errors } = await service.ask(query, uid)
  return errors?.[0].extensions.errorCode ?? Object.values(data)[0]
}

const { cardMember, konbiniMember, newFan, artist: hinata } = demoUids
const { kaze_theater: kaze, mizuki, ryo_kanzaki: ryo } = otherArtistUids
const step = (field: string, artistId: string, planId: string, more = '') =>
  `mutation { ${field}(artistId: "${artistId}", planId: "${planId}" ${more}) { ... on Node { id } } }`

test.each([
  [cardMember, step('startSubscription', hinata, 'hinata-premium-month'), 'ALREADY_PATRON'],
  [newFan, step('startSubscription', kaze, 'kaze_theater-backstage-month'), 'PLAN_WITHDRAWN'],
  [cardMember, step('startPendinggSubscription', hinata, 'hinata-premium-year'), 'ALREADY_PATRON'],
  [cardMember, step('upgradeSubscriptionPlan', ryo, 'ryo_kanzaki-premium-month'), 'MANAGED_BY_STORE'],
  [cardMember, step('downgradeSubscriptionPlan', hinata, 'hinata-premium-year'), 'INVALID_PLAN_CHANGE'],
  [konbiniMember, step('upgradeSubscriptionPlan', hinata, 'hinata-premium-year'), 'CARD_PAYMENT_REQUIRED'],
  [
    konbiniMember,
    step('downgradeSubscriptionPlan', hinata, 'hinata-standard-year', 'paymentMethod: credit_card'),
    'NO_PAYMENT_SOURCE',
  ],
])('%s is refused %s', async (userId, mutation, errorCode) => {
  expect(await ask(userId, mutation)).toBe(errorCode)
})

test('one payment waits at a time; an expired one frees the way, and a paid one makes the member', async () => {
  const start = () => ask(newFan, step('startPendinggSubscription', mizuki, 'mizuki-standard-year'))
  const isWaiting = async () =>
    (await ask(newFan, '{ user { hasWaitingPaymentItems } }')).hasWaitingPaymentItems
  const { id } = await start()
  expect([await start(), await isWaiting()]).toEqual(['PAYMENT_PENDING', true])
  expirePayment(id, service.store)
  service.store.get('PendingPurchaseItem', id)!.createdAt! -= 1
  settlePayment((await start()).id, service.store)
  expect(await isWaiting()).toBe(false)
  expect(
    await ask(
      newFan,
      `{ artist(id: "${mizuki}") { pendingPurchasePatron { id } patron { type paymentMethod } } }`,
    ),
  ).toEqual({
    pendingPurchasePatron: null,
    patron: { type: 'stripe', paymentMethod: 'konbini' },
  })
})

test("a purchase key is one user's, and makes one patron", async () => {
  const lock = (userId: string) => ask(userId, 'mutation { tryPaymentLock(uuid: "key") { success } }')
  const record = () =>
    ask(
      newFan,
      `mutation { createIapSubscription(productId: "hinata.standard.month", uuid: "key", artistId: "${hinata}") { id } }`,
    )
  expect(await record()).toBe('PAYMENT_NOT_LOCKED')
  expect([await lock(newFan), await lock(cardMember)]).toEqual([{ success: true }, { success: false }])
  const patron = await record()
  expect(await record()).toEqual({ id: patron.id })
})
