// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { shippingFee } from './resolvers/items.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { fan, newFan } = demoUids

async function ask(who: string, query: string) {
  const answer = await service.ask(query, who)
  return { ...answer.data, refusal: answer.errors?.[0].extensions.errorCode }
}

const owned = async (who: string, itemId: string) =>
  (await ask(who, `{ item(id: "${itemId}") { ownedCount } }`)).item.ownedCount

test('a quiz rewards its first right answer alone', async () => {
  const read = '{ user { gachaTicket(id: "organization:organization") { available } } }'
  const answer = (text: string) =>
    ask(
      fan,
      `mutation { answerQuizMission(missionId: "hinata-mission-1", answer: "${text}") { correct mission { isAccomplished } } }`,
    )
  const before = (await ask(fan, read)).user.gachaTicket.available
  expect((await answer('月')).answerQuizMission).toEqual({
    correct: false,
    mission: { isAccomplished: false },
  })
  expect((await answer(' 星 ')).answerQuizMission).toEqual({
    correct: true,
    mission: { isAccomplished: true },
  })
  expect((await answer('星')).refusal).toBe('MISSION_CLOSED')
  expect((await ask(fan, read)).user.gachaTicket.available).toBe(before + 1)
})

test('a collection mission names what is still missing', async () => {
  const { answerItemCollectMission: answer } = await ask(
    newFan,
    'mutation { answerItemCollectMission(missionId: "hinata-mission-2") { correct lackItems { itemId requiredCount } } }',
  )
  expect(answer.correct).toBe(false)
  expect(answer.lackItems).toContainEqual({ itemId: 'hinata-collection-1-item-4', requiredCount: 1 })
})

test('an accepted trade changes the owners, and nobody answers it twice', async () => {
  const [mine, theirs] = ['hinata-collection-1-item-1', 'hinata-collection-1-item-9']
  const { portfolio: give } = await ask(fan, `{ portfolio(id: "${mine}") { serials { serialId } } }`)
  const { item } = await ask(
    fan,
    `{ item(id: "${theirs}") { tradableUsers { edges { node { ... on TradableUser { user { id } serials { serialId } } } } } } }`,
  )
  const other = item.tradableUsers.edges[0].node
  const before = [await owned(fan, mine), await owned(fan, theirs)]
  const request = `mutation { createTradeRequest(inputs: {
    providableItems: [{ itemId: "${mine}", serialId: "${give.serials[0].serialId}" }]
    candidateUserId: "${other.user.id}"
    candidateItems: [{ itemId: "${theirs}", serialId: "${other.serials[0].serialId}" }]
    requestComment: { content: "交換しませんか?" }
  }) { id status candidates { id } comments { edges { node { ... on Comment { content } } } } } }`
  const { createTradeRequest: trade } = await ask(fan, request)
  expect(trade).toMatchObject({
    status: 'in_progress',
    comments: { edges: [{ node: { content: '交換しませんか?' } }] },
  })

  const decide = (field: string) =>
    `mutation { ${field}TradeRequest(inputs: { id: "${trade.id}", tradeCandidateId: "${trade.candidates[0].id}" }) { status } }`
  expect((await ask(fan, decide('accept'))).acceptTradeRequest).toBeNull()
  expect((await ask(other.user.id, decide('accept'))).acceptTradeRequest).toEqual({ status: 'agreed' })
  expect((await ask(fan, decide('cancel'))).refusal).toBe('TRADE_CLOSED')
  expect([await owned(fan, mine), await owned(fan, theirs)]).toEqual([before[0] - 1, before[1] + 1])
})

test('a shared ticket stays with its owner while its receiver uses it', async () => {
  const token = 'demo-ticket'
  const receive = `mutation { receiveTicketDistribution(inputs: { token: "${token}" }) { id } }`
  const { ticketDistributionLink: link } = await ask(
    newFan,
    `{ ticketDistributionLink(token: "${token}") { serialId item { id } serial { owner { id } } } }`,
  )
  const owner = link.serial.owner.id
  expect((await ask(owner, receive)).refusal).toBe('INVALID_TICKET_DISTRIBUTION')
  expect((await ask(newFan, receive)).refusal).toBeUndefined()
  expect((await ask(fan, receive)).refusal).toBe('INVALID_TICKET_DISTRIBUTION')

  const use = `mutation { useTickets(inputs: { items: [{ itemId: "${link.item.id}", serialIds: ["${link.serialId}"] }] }) { id } }`
  expect((await ask(owner, use)).useTickets).toBeNull()
  const cancel = `mutation { cancelTicketDistribution(inputs: { token: "${token}" }) { serialId } }`
  expect((await ask(newFan, cancel)).cancelTicketDistribution).toBeNull()
  expect((await ask(owner, cancel)).cancelTicketDistribution).toEqual({ serialId: link.serialId })
  expect(await owned(newFan, link.item.id)).toBe(0)
  expect((await ask(owner, use)).useTickets).toHaveLength(1)
})

test('a bought shirt waits until its owner asks for it', async () => {
  const shirt = 'mizuki-collection-2-item-8'
  const waiting = async () =>
    (
      await ask(
        fan,
        '{ deliveryItems(statusFilter: [unapplied], pageInput: { limit: 50 }) { edges { node { ... on DeliveryItem { id } } } } }',
      )
    ).deliveryItems.edges.map(({ node }: { node: { id: string } }) => node.id) as string[]
  const before = await waiting()
  const { item } = await ask(fan, `{ item(id: "${shirt}") { skuSettings { units { id price } } } }`)
  const [unit] = item.skuSettings.units
  await ask(
    fan,
    `mutation { purchaseItemImmediately(inputs: { itemId: "${shirt}", skuId: "${unit.id}", count: 1, price: ${unit.price + shippingFee().fee} }) { id } }`,
  )
  const [bought, ...others] = (await waiting()).filter((id) => !before.includes(id))
  expect(others).toEqual([])
  const apply = `mutation { applyMerchItemDelivery(ids: ["${bought}"]) { status deliveryInfo { fullName } } }`
  expect((await ask(newFan, apply)).applyMerchItemDelivery).toBeNull()
  expect((await ask(fan, apply)).applyMerchItemDelivery).toEqual([
    { status: 'arranging', deliveryInfo: { fullName: '山田 あかり' } },
  ])
  expect(await waiting()).toEqual(before)
})

test('a lottery takes one application a person, which can be withdrawn and sent again', async () => {
  const { preSale } = await ask(
    newFan,
    '{ preSale(id: "hinata-event-3-sale-1") { id items { skuSettings { units { id } } } } }',
  )
  const apply = `mutation { applyPreSaleLottery(inputs: { preSaleId: "${preSale.id}", choices: ["${preSale.items[0].skuSettings.units[0].id}"], purchaseCountChoices: [2], paymentMethod: konbini }) { status choiceItemDetails { count } } }`
  const waiting = { status: '30_waiting_lottery', choiceItemDetails: [{ count: 2 }] }
  expect((await ask(newFan, apply)).applyPreSaleLottery).toEqual(waiting)
  expect((await ask(newFan, apply)).refusal).toBe('ALREADY_APPLIED')
  const cancel = `mutation { cancelPreSaleLottery(inputs: { preSaleId: "${preSale.id}" }) { status } }`
  expect((await ask(newFan, cancel)).cancelPreSaleLottery).toEqual({ status: '60_canceled' })
  expect((await ask(newFan, apply)).applyPreSaleLottery).toEqual(waiting)
})
