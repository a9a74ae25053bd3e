// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService('artist')
const ask = (query: string, uid: string = demoUids.artist) => service.ask(query, uid)

type Customer = { userId: string; purchaseCount: number; lastPurchasedAt: number | null }

async function customers(args = ''): Promise<Customer[]> {
  const { data } = await ask(`{ list: artistCustomers(pageInput: { limit: 500 } ${args}) { edges { node {
    ... on ArtistCustomer { userId purchaseCount lastPurchasedAt } } } } }`)
  return data.list.edges.map(({ node }: { node: Customer }) => node)
}

const unusedOfFan = async (artistId?: string) =>
  (await ask(`{ artistCustomer(userId: "${demoUids.fan}") { ticketUnusedCount } }`, artistId)).data
    .artistCustomer.ticketUnusedCount

const use = (lines: string, uid?: string) =>
  ask(`mutation { artistUseTickets(inputs: { items: [${lines}] }) { id } }`, uid)
const line = (itemId: string) => `{ itemId: "${itemId}", serialIds: ["${itemId}-serial-1"] }`

test.each(['山田あかり', '090-1234-5678', '０９０１２３４'])('%s finds the fan', async (term) => {
  expect((await customers(`searchTerm: "${term}"`)).map(({ userId }) => userId)).toEqual([demoUids.fan])
})

test('who never bought has no date and comes last; a stranger is no customer', async () => {
  for (const order of ['asc', 'desc']) {
    const all = await customers(`orderBy: ${order}`)
    expect(all.length).toBeGreaterThan(40)
    expect(all.at(-1)).toMatchObject({ purchaseCount: 0, lastPurchasedAt: null })
  }
  const { data } = await ask(`{ artistCustomer(userId: "${demoUids.newFan}") { id } }`)
  expect(data.artistCustomer).toBeNull()
})

test('a ticket on resale is not marked: its buyer would get a used one', async () => {
  const { errors } = await use(line('resale-listed'), otherArtistUids.mizuki)
  expect(errors[0].extensions.errorCode).toBe('TICKET_LISTED')
})

test('an artist counts and marks their own tickets alone, and a refusal changes none', async () => {
  const counts = async () => [await unusedOfFan(), await unusedOfFan(otherArtistUids.mizuki)]
  const [own, others] = await counts()
  const { errors } = await use(`${line('customer-seats')}, ${line('ticket-pair')}`)
  expect(errors[0].extensions.code).toBe('FORBIDDEN')
  expect(await counts()).toEqual([own, others])
  await use(line('customer-seats'))
  expect(await counts()).toEqual([own - 1, others])
})
