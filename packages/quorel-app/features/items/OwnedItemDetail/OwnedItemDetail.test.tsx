import { ApolloProvider } from '@apollo/client/react'
import { act, cleanup, renderHook, screen, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { PortfolioDocument } from '#/api/operations/owned-items.generated'
import { useOwnedItemActions } from '#/components/ownedItems/useOwnedItemActions'
import { MessageProvider } from '#/i18n/messages'
import { createCache } from '#/shell/data/cache'
import { buildClient } from '#/shell/data/client'
import { buildGraphQLLink } from '#/shell/data/link'
import { AnalyticsClient, AnalyticsProvider } from '#/shell/services/analytics'
import { getAccessToken } from '#/shell/session/accessToken'
import { demoUids } from '../../../../local-services/accounts.ts'
import { createGraphqlService } from '../../../../local-services/graphql/graphqlService.ts'
import { useStoryPurchase } from './useStoryPurchase'

beforeAll(async () => void (await getAccessToken()), 60_000)
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

/** `lost`: done, but the answer never comes. `away`: never reaches the service. */
type Mishap = 'lost' | 'away' | { errorCode: string }

async function open(id: string, mishaps: Record<string, Mishap> = {}) {
  const service = createGraphqlService({
    readToken: () => ({ uid: demoUids.fan, claims: {}, isAnonymous: false }),
  })
  let coming: typeof mishaps = {}
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    const request = JSON.parse(body as string)
    const mishap = coming[request.operationName]
    if (typeof mishap === 'object') return Response.json({ errors: [{ message: 'No.', extensions: mishap }] })
    const answer = mishap !== 'away' && (await service.answer(request))
    if (mishap) throw new TypeError('Failed to fetch')
    return Response.json(answer)
  })
  const client = buildClient(buildGraphQLLink(), createCache())
  const portfolio = (await client.query({ query: PortfolioDocument, variables: { id } })).data!.portfolio!
  coming = mishaps
  const analytics = new AnalyticsClient({ app: 'test', version: '1', plugins: [] })
  const events = { track: vi.spyOn(analytics, 'track'), ecommerce: vi.spyOn(analytics, 'ecommerce') }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>
      <MessageProvider>
        <AnalyticsProvider analytics={analytics}>{children}</AnalyticsProvider>
      </MessageProvider>
    </ApolloProvider>
  )
  const { result } = renderHook(
    () => ({
      ...useOwnedItemActions({ portfolio, sharePath: '/' }),
      ...useStoryPurchase(portfolio.item),
    }),
    { wrapper },
  )
  return { ...result.current, ...events, portfolio, store: service.store }
}

const message = () => screen.getByRole('alert').textContent
const used = 'チケットを使用済みにしました'
const unconfirmed = '結果を確認できませんでした。画面の内容をご確認のうえ、必要ならもう一度お試しください。'

test.each<[string, string, string | undefined, Record<string, Mishap>, string]>([
  [
    'a used ticket, though the page can not be read again',
    'owned-ticket',
    undefined,
    { portfolio: 'away' },
    used,
  ],
  ['a lost answer', 'owned-ticket', undefined, { UseTickets: 'lost' }, used],
  ['a lost answer for one day of two', 'hinata-collection-1-item-15', '昼公演', { UseTickets: 'lost' }, used],
  ['a use that never arrived', 'owned-ticket', undefined, { UseTickets: 'away' }, unconfirmed],
  ['the same for one that was used before', 'resale-pair', undefined, { UseTickets: 'away' }, unconfirmed],
])('%s is told as the service has it', async (_, id, day, mishaps, told) => {
  const { onUseTicket, portfolio } = await open(id, mishaps)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  const using = onUseTicket([portfolio.serials!.at(-1)!.serialId!], day)
  // All the time in which a lost answer is looked for.
  await act(() => vi.advanceTimersByTimeAsync(40_000))
  vi.useRealTimers()
  await act(() => using)
  await waitFor(() => expect(message()).toBe(told))
})

const magazine = 'hinata-collection-2-item-4'
const story = 'hinata-collection-2-item-2'

test('a double press buys the next story once, and only one press may open it', async () => {
  const { onBuyItem, ecommerce, store } = await open(magazine)
  const { price, title } = store.get('Item', story)!
  const buy = () => onBuyItem(story, price!, title!)
  const presses = await act(() => Promise.allSettled([buy(), buy()]))
  expect(presses.map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
  expect(ecommerce.mock.calls).toMatchObject([
    [{ type: 'prepaid_point', items: [{ item_id: story, item_name: title, price, quantity: 1 }] }],
  ])

  // As from another window, which doesn't know of it yet.
  const orders = store.all('ItemOrder').length
  await act(buy)
  expect(store.all('ItemOrder')).toHaveLength(orders)
})

test.each<[Mishap, string]>([
  [{ errorCode: 'NEED_PATRON' }, 'メンバーシップ限定のアイテムです'],
  ['away', '結果を確認できませんでした。履歴をご確認ください。確認する'],
])('after %j the story is not opened', async (mishap, told) => {
  const { onBuyItem, ecommerce, track } = await open(magazine, { PurchaseItemImmediately: mishap })
  await act(() => expect(onBuyItem(story, 1000, '')).rejects.toThrow())
  expect(message()).toBe(told)
  expect(ecommerce).not.toHaveBeenCalled()
  expect(track.mock.calls.map(([event]) => event)).toEqual(['error_cart_checkout'])
})
