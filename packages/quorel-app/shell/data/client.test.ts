import { ApolloLink, gql, Observable } from '@apollo/client'
import { afterEach, expect, test, vi } from 'vitest'
import { i18n } from '#/i18n/translations'
import { setRedirectAfterLogin, setStoredItem, setStoredLanguage } from '#/shell/device/preferences'
import { createCache } from './cache'
import { buildClient, clearSession, createGraphQLClient, handOverDevice } from './client'

afterEach(() => vi.useRealTimers())

test('after the sign-out nothing of the user is in memory or on the device', async () => {
  // Test files share their storage.
  localStorage.clear()
  vi.useFakeTimers()
  const client = await createGraphQLClient()
  const write = (displayName: string) =>
    client.writeQuery({
      query: gql`query { user { id displayName } }`,
      data: { user: { __typename: 'User', id: 'me', displayName } },
    })
  write('Mio')
  await vi.advanceTimersByTimeAsync(2000)
  expect(JSON.stringify({ ...localStorage })).toContain('Mio')

  write('Mio Aoki')
  await clearSession()
  await vi.advanceTimersByTimeAsync(2000)
  expect(client.extract()).toEqual({})
  expect(Object.keys(localStorage)).toEqual([])
})

const member = (uid: string) => ({ uid, isAnonymous: false })
const guest = { uid: 'guest', isAnonymous: true }

test.each([
  ['the same user', member('mio'), member('mio'), { cache: true, draft: true }],
  ['a visitor who signs in', null, member('mio'), { cache: true, draft: true }],
  ['another user', member('mio'), member('ren'), { cache: false, draft: false }],
  ['nobody after a user', member('mio'), null, { cache: false, draft: false }],
  ['a guest after a user', member('mio'), guest, { cache: false, draft: false }],
  ['a guest who becomes a member', guest, member('mio'), { cache: false, draft: true }],
  ['nobody after a guest', guest, null, { cache: false, draft: false }],
])('what %s finds on the device', async (_case, former, next, finds) => {
  vi.useFakeTimers()
  const client = await createGraphQLClient()
  await handOverDevice(former)
  client.writeQuery({
    query: gql`query { user { id displayName } }`,
    data: { user: { __typename: 'User', id: 'me', displayName: 'Mio Aoki' } },
  })
  await setStoredItem('rootAuthInfo', { clientId: 'draft', token: 'secret' })
  await setStoredLanguage('en-US')
  await setRedirectAfterLogin('/wallet')
  await vi.advanceTimersByTimeAsync(2000)

  await handOverDevice(next)
  const stored = JSON.stringify([{ ...localStorage }, { ...sessionStorage }])
  expect({ cache: stored.includes('Mio Aoki'), draft: /draft|secret/.test(stored) }).toEqual(finds)
  expect('User:me' in (client.extract() as object)).toBe(finds.cache)
  expect(stored).toContain('en-US')
  expect(stored).toContain('/wallet')
  await clearSession()
})

test('texts of the cache follow the time and the language', async () => {
  vi.useFakeTimers()
  await i18n.changeLanguage('ja')
  const client = await createGraphQLClient()
  const query = gql`query { post(id: "p") { id createdAt formattedCreatedAt @client } }`
  const post = { __typename: 'Post', id: 'p', createdAt: Date.now() - 30 * 60_000 }
  client.writeQuery({ query, data: { post } })
  const text = () =>
    client.readQuery<{ post: { formattedCreatedAt: string } }>({ query })?.post.formattedCreatedAt
  expect(text()).toBe('30分前')
  await vi.advanceTimersByTimeAsync(5 * 60_000)
  expect(text()).toBe('35分前')
  await i18n.changeLanguage('en')
  expect(text()).toBe('35 minutes ago')
  await i18n.changeLanguage('ja')
  await clearSession()
})

test('a sale opens and closes on the second', async () => {
  vi.useFakeTimers()
  const client = await createGraphQLClient()
  const query = gql`query { preSale(id: "s") {
    id type isSoldOut preSaleStatus @client
    firstComeFirstServed { purchasableStartedAt purchasableEndedAt }
  } }`
  const firstComeFirstServed = {
    __typename: 'PreSaleFirstComeFirstServed',
    purchasableStartedAt: Date.now() + 7_000,
    purchasableEndedAt: Date.now() + 200_000,
  }
  const sale = { __typename: 'PreSale', id: 's', type: 'firstComeFirstServed', isSoldOut: false }
  client.writeQuery({ query, data: { preSale: { ...sale, firstComeFirstServed } } })
  const shown = new Set<unknown>()
  const screen = client
    .watchQuery<{ preSale: { preSaleStatus: string } }>({ query, fetchPolicy: 'cache-only' })
    .subscribe(({ data }) => shown.add(data?.preSale?.preSaleStatus))
  const counts = []
  for (const wait of [6_900, 200, 192_800, 200]) {
    await vi.advanceTimersByTimeAsync(wait)
    counts.push(shown.size)
  }
  expect(counts).toEqual([1, 2, 2, 3])
  screen.unsubscribe()
  await clearSession()
})

test('the balance and the tickets on screen follow a purchase without another query', async () => {
  const answers: Record<string, object> = {
    Wallet: {
      user: { __typename: 'User', id: 'me', gachaTicket: { __typename: 'UserGachaTicket', available: 2 } },
      prepaidPointBalance: { __typename: 'PrepaidPointBalance', prepaidPointId: 'p', balance: 1000 },
    },
    Buy: { purchaseGachaTicketByPoint: { __typename: 'GachaTicketPurchase', gachaTicketId: 't', count: 1 } },
  }
  const sent: (string | undefined)[] = []
  const link = new ApolloLink(({ operationName = '' }) => {
    sent.push(operationName)
    return new Observable((observer) => {
      observer.next({ data: answers[operationName] })
      observer.complete()
    })
  })
  const client = buildClient(link, createCache())
  const shown: string[] = []
  const query = gql`query Wallet {
    user { id gachaTicket(id: "t") { available formattedAvailable @client } }
    prepaidPointBalance { prepaidPointId balance formattedPrepaidPointBarance @client }
  }`
  const screen = client
    .watchQuery<Record<string, Record<string, unknown>>>({ query })
    .subscribe(({ data }) => {
      const ticket = data?.user?.gachaTicket as { formattedAvailable?: string } | undefined
      if (ticket)
        shown.push(`${data?.prepaidPointBalance?.formattedPrepaidPointBarance} ${ticket.formattedAvailable}`)
    })
  await expect.poll(() => shown).toEqual(['1,000 2'])
  await client.mutate({
    mutation: gql`mutation Buy {
      purchaseGachaTicketByPoint(gachaTicketId: "t", inputs: { count: 1, point: 300 }) { gachaTicketId count }
    }`,
  })
  await expect.poll(() => shown).toEqual(['1,000 2', '700 3'])
  expect(sent).toEqual(['Wallet', 'Buy'])
  screen.unsubscribe()
})
