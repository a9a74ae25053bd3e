import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createCache } from './cache'
import { createCacheKeeper } from './storedCache'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

function device(copy?: string) {
  const kept = new Map(copy === undefined ? [] : [['dataCache', copy]])
  return {
    kept,
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: async (key: string, value?: string | null) => void kept.set(key, value ?? ''),
    removeItem: async (key: string) => void kept.delete(key),
  }
}

async function run(storage: ReturnType<typeof device>) {
  const cache = createCache()
  const keeper = createCacheKeeper(cache, storage)
  await keeper.restore()
  return { cache, keeper }
}

const user = { __typename: 'User', id: 'me', displayName: 'Mio' }
const write = (cache: ReturnType<typeof createCache>) =>
  cache.restore({
    ...cache.extract(),
    'User:me': user,
    ROOT_QUERY: { __typename: 'Query', user: { __ref: 'User:me' } },
  })

test('the next run starts with what was seen last', async () => {
  const storage = device()
  const { cache } = await run(storage)
  write(cache)
  cache.modify({ fields: { user: (value) => value }, broadcast: true })
  await vi.runAllTimersAsync()
  expect((await run(storage)).cache.extract()['User:me']).toEqual(user)
})

test('a write to come is dropped at sign-out', async () => {
  const storage = device()
  const { cache, keeper } = await run(storage)
  write(cache)
  cache.modify({ fields: { user: (value) => value } })
  await keeper.cancel()
  await vi.runAllTimersAsync()
  expect(storage.kept.size).toBe(0)
})

const mio = { uid: 'me', isAnonymous: false }

test.each([
  ['a sign-out', mio, null],
  ['a sign-in', null, JSON.stringify({ owner: mio, objects: {} })],
])('after %s in another window nothing is written any more', async (_case, owner, newValue) => {
  const storage = device()
  const { cache, keeper } = await run(storage)
  await keeper.assign(owner)
  storage.kept.clear()
  write(cache)
  dispatchEvent(new StorageEvent('storage', { key: 'CapacitorStorage.dataCache', newValue }))
  cache.modify({ fields: { user: (value) => value } })
  await vi.runAllTimersAsync()
  expect(storage.kept.size).toBe(0)
})

test('the owner is known even where the copy is too large or of another build', async () => {
  const storage = device()
  const { cache, keeper } = await run(storage)
  cache.restore({ 'User:me': { ...user, displayName: 'o'.repeat(2_000_000) } })
  await keeper.assign(mio)
  for (const next of [await run(storage), await run(device(JSON.stringify({ owner: mio, schema: 'old' })))]) {
    expect(next.keeper.owner()).toEqual(mio)
    expect(next.cache.extract()).toEqual({})
  }
})

test('a copy that is too large loses its oldest lists, never what is needed at a door', async () => {
  const storage = device()
  const { cache, keeper } = await run(storage)
  await keeper.assign(mio)
  const text = 'o'.repeat(500_000)
  const list = (id: string) => ({ edges: [{ node: { __ref: id } }] })
  const item = (id: string) => ({ [id]: { __typename: 'Item', id, text } })
  cache.restore({
    ...item('Item:ticket'),
    ...item('Item:old'),
    ...item('Item:older'),
    ...item('Item:new'),
    'User:me': { ...user, organizationPortfolios: list('Item:ticket') },
    ROOT_QUERY: {
      __typename: 'Query',
      user: { __ref: 'User:me' },
      'items({"artistId":"1"})': list('Item:older'),
      'items({"artistId":"2"})': list('Item:old'),
      'items({"artistId":"3"})': list('Item:new'),
    },
  })
  cache.modify({ fields: {} })
  await vi.runAllTimersAsync()
  await vi.dynamicImportSettled()
  const { objects } = JSON.parse(storage.kept.get('dataCache')!)
  expect(Object.keys(objects)).toEqual(expect.arrayContaining(['User:me', 'Item:ticket', 'Item:new']))
  expect(objects).not.toHaveProperty('Item:older')
  expect(objects.ROOT_QUERY).not.toHaveProperty(['items({"artistId":"1"})'])
})

test.each(['{"schema', '""', '{"schema":"of another build","objects":{"User:me":{}}}', '[]'])(
  'a copy that reads %s is dropped',
  async (copy) => {
    const storage = device(copy)
    const { cache } = await run(storage)
    expect(cache.extract()).toEqual({})
    expect(storage.kept.size).toBe(copy === '""' ? 1 : 0)
  },
)

test('nothing secret reaches the device', async () => {
  const storage = device()
  const { cache } = await run(storage)
  cache.restore({
    ROOT_QUERY: {
      __typename: 'Query',
      'ticketDistributionLink({"token":"secret"})': null,
      'artistCustomers:{"searchTerm":"secret"}': { edges: [] },
      'validateAccount({"inputs":{"email":"secret"}})': null,
      'shortLink({"id":"secret"})': { __typename: 'ShortLink', redirectUrl: 'secret' },
      artistExportCustomersCsv: { csvUrl: 'secret' },
    },
    'TicketDistributionLink:secret': { __typename: 'TicketDistributionLink', id: 'secret' },
    'ItemSerial:a': {
      __typename: 'ItemSerial',
      id: 'a',
      ticketDistributionLink: { __ref: 'TicketDistributionLink:secret' },
    },
    'LiveStream:s': { __typename: 'LiveStream', id: 's', token: 'secret' },
    ROOT_MUTATION: { __typename: 'Mutation', signupAsUser: 'secret' },
  })
  cache.modify({ fields: {} })
  await vi.runAllTimersAsync()
  expect(storage.kept.get('dataCache')).toContain('LiveStream:s')
  expect(storage.kept.get('dataCache')).not.toContain('secret')
})
