// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'
import { expirePayment, settlePayment } from './resolvers/payments.ts'

/**
 * The token is simply the uid, so a test signs in by naming one. Everybody but the fan gets the
 * artist claim. All tests share this service and its store, which is why they compare with figures
 * read beforehand instead of fixed totals.
 */
const service = createGraphqlService({
  readToken: (uid = '') => ({
    uid,
    claims: { orgs: { organization: { artist: uid !== demoUids.fan } } },
    isAnonymous: false,
  }),
})
/**
 * The round trip through JSON gives the plain data that a client would receive, fit for toEqual.
 */
const ask = async (uid: string, query: string) =>
  JSON.parse(JSON.stringify(await service.answer({ query }, uid)))

/**
 * Reads an artist's figures from three queries at once. Of the two days asked for, the first is
 * yesterday and the second today; both are net of the fee, while the store and member totals are
 * gross. An artist without transactions gets no balance fields.
 */
async function figures(uid: string) {
  const { data } = await ask(
    uid,
    `{ salesReport { store { totalSales } subscription { totalSales } }
       dailySalesData(days: 2) { store { totalSalesWithoutFee } }
       transactions { edges { node { ... on Transaction { balance balanceInPayout } } } } }`,
  )
  const { store, subscription } = data.salesReport
  return {
    store: store.totalSales,
    members: subscription.totalSales,
    yesterday: data.dailySalesData[0].store.totalSalesWithoutFee,
    today: data.dailySalesData[1].store.totalSalesWithoutFee,
    ...data.transactions.edges[0]?.node,
  }
}

test('a purchase at a convenience store counts once, and only when it is paid', async () => {
  const artistId = otherArtistUids.mizuki
  // Places an order that still waits for payment and returns its id, which the helpers below
  // expire or settle.
  const buy = async () => {
    const inputs = 'itemId: "store-variants", skuId: "sku1:store-variants", count: 1, isKonbini: true'
    const query = `mutation { order: purchaseItemImmediately(inputs: { ${inputs}, price: 1400 }) { pendingPurchaseItem { id } } }`
    const { data, errors } = await ask(demoUids.fan, query)
    expect(errors).toBeUndefined()
    return data.order.pendingPurchaseItem.id
  }
  const before = await figures(artistId)
  // One order runs out and the next stays unpaid; neither may move a figure.
  expirePayment(await buy(), service.store)
  const id = await buy()
  expect(await figures(artistId)).toEqual(before)
  // Settled twice on purpose: the second call must not count the sale again.
  settlePayment(id, service.store)
  settlePayment(id, service.store)
  // The sale adds 1200 to the gross total and 1200 - 120 = 1080 to today's net sales and the
  // balance, a fee of one tenth.
  expect(await figures(artistId)).toEqual({
    ...before,
    store: before.store + 1200,
    today: before.today + 1080,
    balance: before.balance + 1080,
  })
})

test("a draw paid with points is a sale of the gacha's artist", async () => {
  const before = await figures(demoUids.artist)
  const gacha = service.store.find(
    'Gacha',
    ({ artistId, price }) => artistId === demoUids.artist && price === 300,
  )!
  const inputs = 'count: 1, gachaTicketId: "t", rollType: prepaid_point'
  await ask(
    demoUids.fan,
    `mutation { rollGacha(gachaId: "${gacha.id}", inputs: { ${inputs} }) { gachaOrder { id } } }`,
  )
  // Points count like money here: a draw for 300 leaves the artist 270 after the fee of 30.
  expect(await figures(demoUids.artist)).toEqual({
    ...before,
    store: before.store + 300,
    today: before.today + 270,
    balance: before.balance + 270,
  })
})

test("a membership's fee goes to its artist", async () => {
  const artistId = otherArtistUids.ryo_kanzaki
  const before = await figures(artistId)
  const plan = `artistId: "${artistId}", planId: "ryo_kanzaki-standard-month"`
  await ask(demoUids.fan, `mutation { startSubscription(${plan}) { id } }`)
  // A fee of 500 adds 450 to the balance. Today's figure stays, because it covers store sales
  // only.
  expect(await figures(artistId)).toEqual({
    ...before,
    members: before.members + 500,
    balance: before.balance + 450,
  })
})

test('a payout moves the balance, and is refused without one or for an artist who is not active', async () => {
  // Gives the error code of the attempt, or undefined when the payout went through.
  const payOut = async (uid: string) =>
    (await ask(uid, 'mutation { openPayout { id } }')).errors?.[0].extensions.errorCode
  const before = await figures(demoUids.artist)
  expect(await payOut(demoUids.artist)).toBeUndefined()
  // The whole balance moves, added to whatever was already in payout. The first payout needs a
  // balance above zero, and the second is refused because that one emptied it.
  const balanceInPayout = before.balanceInPayout + before.balance
  expect(await figures(demoUids.artist)).toEqual({ ...before, balance: 0, balanceInPayout })
  expect(await payOut(demoUids.artist)).toBe('NOTHING_TO_PAY_OUT')
  expect(await payOut(otherArtistUids.kuma_bakery)).toBe('ARTIST_NOT_ACTIVE')
})
