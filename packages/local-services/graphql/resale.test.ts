// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const { fan, cardMember: buyer, konbiniMember: cardless } = demoUids
let service: ReturnType<typeof createTestService>
beforeEach(() => {
  service = createTestService()
})
afterEach(() => vi.useRealTimers())

async function ask(who: string, query: string) {
  const answer = await service.ask(query, who)
  const { errorCode, code } = answer.errors?.[0].extensions ?? {}
  return { ...answer.data?.it, refusal: errorCode ?? code }
}

const send = (who: string, field: string, inputs: object) =>
  ask(who, `mutation { it: ${field}(inputs: ${JSON.stringify(inputs).replace(/"(\w+)":/g, '$1:')}) { id } }`)

const itemId = 'resale-pair'
const serials = (id: string, numbers: number[]) => numbers.map((number) => `${id}-serial-${number}`)
const list = (numbers: number[], id = itemId, skuId?: string) =>
  send(fan, 'createResaleItem', { itemId: id, serialIds: serials(id, numbers), skuId })
const apply = (who: string, itemCount: number, id = itemId, skuId?: string) =>
  send(who, 'applyResaleItemRaffle', { itemId: id, itemCount, skuId })
const pay = (resaleRaffleId: string) => send(buyer, 'purchaseResaleItem', { itemId, resaleRaffleId })
const raffle = (id = itemId) => service.graphql.control!.raffle!({ itemId: id } as never)
const decline = (isCardDeclined: boolean) =>
  Object.assign(service.store.get('User', buyer)!, { isCardDeclined })

const listingOf = (id: string, who = fan) => ask(who, `{ it: resaleItem(id: "${id}") { status } }`)
const entryOf = (id: string, who = buyer, item = itemId) =>
  ask(who, `{ it: itemResaleRaffleUser(raffleId: "${id}", itemId: "${item}") { status } }`)
const held = async (who: string) =>
  (await ask(who, `{ it: item(id: "${itemId}") { ownedCount } }`)).ownedCount

test.each<[string, Parameters<typeof list>, string]>([
  ['a used ticket', [[1, 3]], 'INVALID_RESALE_TICKET'],
  ['one ticket twice', [[1, 1]], 'INVALID_RESALE_TICKET'],
  ["somebody else's ticket", [[3], 'resale-seats'], 'INVALID_RESALE_TICKET'],
  ['a ticket as the dearer type', [[2], 'resale-types', 'sku1:resale-types'], 'INVALID_RESALE_TICKET'],
  ['a ticket that is being handed on', [[1], 'ticket-link-expired'], 'INVALID_RESALE_TICKET'],
  ['a listed ticket', [[1], 'resale-listed', 'sku2:resale-listed'], 'TICKET_LISTED'],
  ['a ticket after the period', [[3], 'resale-closed'], 'RESALE_CLOSED'],
])('%s is not listed', async (_, listing, refusal) => {
  expect((await list(...listing)).refusal).toBe(refusal)
})

test('an entry needs a card, the period, and no other active entry', async () => {
  expect((await apply(cardless, 1)).refusal).toBe('NO_PAYMENT_SOURCE')
  expect((await apply(buyer, 1, 'resale-closed')).refusal).toBe('RESALE_CLOSED')
  expect((await apply(fan, 1, 'resale-won')).refusal).toBe('ALREADY_APPLIED')
  const { id } = await apply(buyer, 1)
  expect((await apply(buyer, 1)).refusal).toBe('ALREADY_APPLIED')
  await send(buyer, 'cancelResaleItemRaffle', { itemId, resaleRaffleId: id })
  expect((await apply(buyer, 1)).refusal).toBeUndefined()
})

test('a listed ticket is neither used nor handed on until its listing is cancelled', async () => {
  const serialIds = serials(itemId, [1])
  const use = () => send(fan, 'useTickets', { items: [{ itemId, serialIds }] })
  const { id: resaleId } = await list([1])
  expect((await use()).refusal).toBe('TICKET_LISTED')
  const link = await send(fan, 'generateTicketDistributionLink', { itemId, serialId: serialIds[0] })
  expect(link.refusal).toBe('TICKET_LISTED')
  await send(fan, 'cancelResaleItem', { resaleId })
  expect((await use()).refusal).toBeUndefined()
})

test('a ticket is never in a listing and in a trade at once', async () => {
  const offer = (number: number) =>
    send(fan, 'createTradeRequest', {
      providableItems: [{ itemId, serialId: `${itemId}-serial-${number}` }],
      candidateUserId: demoUids.trader,
      candidateItems: [{ itemId: 'trade-circle', serialId: 'trade-circle-serial-1' }],
    })
  await list([1])
  expect((await offer(1)).refusal).toBe('ITEM_NOT_TRADABLE')
  expect((await offer(2)).refusal).toBeUndefined()
  expect((await list([2])).refusal).toBe('INVALID_RESALE_TICKET')
})

test("nobody reads or changes another's listing or entry", async () => {
  expect(await listingOf('listing-open', buyer)).toEqual({})
  expect(await entryOf('entry-win', buyer, 'resale-won')).toEqual({})
  expect((await send(buyer, 'cancelResaleItem', { resaleId: 'listing-open' })).refusal).toBe('NOT_FOUND')
  expect((await pay('entry-win')).refusal).toBe('NOT_FOUND')
})

test("a draw fills an entry from whole listings of its type that aren't the applicant's own", async () => {
  await list([1])
  await list([2])
  const [ownEntry, entry] = [await apply(fan, 1), await apply(buyer, 2)]
  const otherType = await apply(buyer, 2, 'resale-types', 'sku1:resale-types')
  raffle()
  raffle('resale-types')
  expect((await entryOf(ownEntry.id, fan)).status).toBe('20_applied')
  expect((await entryOf(otherType.id, buyer, 'resale-types')).status).toBe('20_applied')
  expect((await entryOf(entry.id)).status).toBe('60_purchased')
  expect([await held(fan), await held(buyer)]).toEqual([1, 2])
})

async function winUnpaid() {
  const [listing, entry] = [await list([1, 2]), await apply(buyer, 2)]
  decline(true)
  raffle()
  const statuses = async () => [(await listingOf(listing.id)).status, (await entryOf(entry.id)).status]
  expect(await statuses()).toEqual(['20_matched', '10_win'])
  return { entry, statuses }
}

test('a declined win is paid by hand, once', async () => {
  const { entry, statuses } = await winUnpaid()
  expect((await pay(entry.id)).refusal).toBe('STRIPE_CARD_ERROR')
  expect(await held(buyer)).toBe(0)
  decline(false)
  await pay(entry.id)
  expect(await statuses()).toEqual(['40_sold', '60_purchased'])
  expect((await pay(entry.id)).refusal).toBe('RESALE_CLOSED')
})

test('an unpaid win lapses with its day, and the listing with the period', async () => {
  const { entry, statuses } = await winUnpaid()
  decline(false)
  vi.setSystemTime(Date.now() + 86_400_000)
  expect((await pay(entry.id)).refusal).toBe('RESALE_CLOSED')
  expect(await statuses()).toEqual(['10_open', '30_invalid'])
  vi.setSystemTime(Date.now() + 41 * 86_400_000)
  expect(await statuses()).toEqual(['30_no_match', '30_invalid'])
})
