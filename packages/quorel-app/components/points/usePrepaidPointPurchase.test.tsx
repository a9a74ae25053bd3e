import { ApolloProvider } from '@apollo/client/react'
import { act, cleanup, renderHook, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { PrepaidPointBalanceDocument } from '#/api/operations/balance.generated'
import { MessageProvider } from '#/i18n/messages'
import { createCache } from '#/shell/data/cache'
import { buildClient } from '#/shell/data/client'
import { forgetFormerUser } from '#/shell/data/formerUser'
import { buildGraphQLLink } from '#/shell/data/link'
import type { Platform } from '#/shell/device/platform'
import { quickCiphers } from '#/shell/device/quickCiphers'
import { AnalyticsClient, AnalyticsProvider } from '#/shell/services/analytics'
import type { PurchaseService } from '#/shell/services/purchases'
import { getAccessToken } from '#/shell/session/accessToken'
import type { PointPack } from './pointPack'
import { usePrepaidPointPurchase } from './usePrepaidPointPurchase'

// A request first waits for the identity library, whose loading no fake timer can hurry.
beforeAll(async () => void (await getAccessToken()), 60_000)
beforeEach(() => {
  quickCiphers()
  vi.useFakeTimers()
})
afterEach(() => {
  cleanup()
  forgetFormerUser()
  localStorage.clear()
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const pack = {
  id: 'pack',
  points: 480,
  price: 528,
  prepaidPointId: 'point',
  metadata: { id: 'points.480', platform: 'ios' },
} as PointPack

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

function open(platform: Platform, sell: () => unknown = () => ({}), balance = 100) {
  const account = { balance, credits: [] as number[], asked: [] as string[], isAway: false }
  const purse = () =>
    balance || account.credits.length
      ? ({ __typename: 'PrepaidPointBalance', prepaidPointId: 'point', balance: account.balance } as const)
      : null
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    const { operationName } = JSON.parse(body as string)
    account.asked.push(operationName)
    if (account.isAway) throw new TypeError('Failed to fetch')
    const edges = account.credits.map((createdAt) => {
      const kind = { __typename: 'PrepaidPointTransaction', transactionPrepaidPoint: 480 }
      const credit = { ...kind, id: `${createdAt}`, createdAt }
      return { __typename: 'Edge', node: credit }
    })
    const movements = { __typename: 'PageResult', edges }
    const data = { prepaidPointBalance: purse(), prepaidPointTransactions: movements }
    return Response.json({ data })
  })
  const client = buildClient(buildGraphQLLink(), createCache())
  client.writeQuery({ query: PrepaidPointBalanceDocument, data: { prepaidPointBalance: purse() } })

  const purchaseStoreProduct = vi.fn(async () => sell())
  const service = {
    configure: async () => {},
    getProducts: async ({ productIdentifiers }: { productIdentifiers: string[] }) => ({
      products: productIdentifiers.map((identifier) => ({ identifier })),
    }),
    purchaseStoreProduct,
  } as unknown as PurchaseService
  const analytics = new AnalyticsClient({ app: 'test', version: '1', plugins: [] })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>
      <MessageProvider>
        <AnalyticsProvider analytics={analytics}>{children}</AnalyticsProvider>
      </MessageProvider>
    </ApolloProvider>
  )
  const hook = renderHook(() => usePrepaidPointPurchase({ pageName: 'test', platform, service }), { wrapper })
  return {
    account,
    analytics,
    purchaseStoreProduct,
    leave: hook.unmount,
    credit(points = 480) {
      account.balance += points
      account.credits.push(Date.now())
    },
    async press(times = 1, wait = 0) {
      const outcomes: string[] = []
      const told = { onBought: () => outcomes.push('done'), onFailed: () => outcomes.push('failed') }
      const pressed = Array.from({ length: times }, () => hook.result.current.purchase(pack, told))
      await pass(wait)
      await act(() => Promise.all(pressed))
      // One message goes before the next comes.
      await pass(500)
      return outcomes
    },
    shown: () => client.readQuery({ query: PrepaidPointBalanceDocument })?.prepaidPointBalance?.balance,
  }
}

test('after a store purchase the balance is asked for, also past a failure, until it has moved', async () => {
  const { account, credit, press, shown, purchaseStoreProduct } = open('ios')
  expect(await press(2)).toEqual(['done'])
  expect(purchaseStoreProduct.mock.calls).toEqual([[{ product: { identifier: 'points.480' } }]])

  account.asked = []
  await pass(4100)
  expect(account.asked.length).toBeGreaterThanOrEqual(2)
  account.isAway = true
  await pass(2000)
  account.isAway = false
  credit()
  await pass(2000)
  expect(shown()).toBe(580)
  expect(new Set(account.asked)).toEqual(new Set(['PrepaidPointBalance']))

  account.asked = []
  await pass(10_000)
  expect(account.asked).toEqual([])

  await press()
  credit()
  await pass(2100)
  expect(shown()).toBe(1060)
})

test('the first points ever are awaited, too', async () => {
  const { credit, press, shown } = open('ios', undefined, 0)
  await press()
  await pass(4100)
  credit()
  await pass(2100)
  expect(shown()).toBe(480)
})

test.each(['an equal pack', 'a tip'])('the points of a store purchase are awaited past %s', async (other) => {
  const { account, credit, press, shown } = open('ios')
  await press()
  if (other === 'a tip') account.balance -= 100
  else {
    await press()
    credit()
  }
  await pass(20_000)
  expect(shown()).toBe(account.balance)
  credit()
  await pass(2100)
  expect(shown()).toBe(account.balance)
  account.asked = []
  await pass(10_000)
  expect(account.asked).toEqual([])
})

test('whoever has left the screen gets the new balance all the same', async () => {
  const { credit, press, leave, shown } = open('android')
  await press()
  leave()
  await pass(4100)
  credit()
  await pass(2100)
  expect(shown()).toBe(580)
})

test('a cancelled store purchase says so and waits for nothing', async () => {
  const { account, press } = open('ios', () => Promise.reject({ code: 1 }))
  expect(await press()).toEqual(['failed'])
  screen.getByText('購入をキャンセルしました。')
  account.asked = []
  await pass(10_000)
  expect(account.asked).toEqual([])
})

test.each([
  ['the next press finds the points and buys nothing', 0, 1],
  ['the user is told once they come, and may buy more', 2100, 2],
])('a store that falls silent may have charged: %s', async (_, wait, bought) => {
  const { credit, press, purchaseStoreProduct } = open('ios', () => Promise.reject({ code: '10' }))
  expect(await press(1, 30_000)).toEqual(['failed'])
  screen.getByText('結果を確認できませんでした。履歴をご確認ください。')
  credit()
  await pass(wait)
  await press(1, 30_000)
  expect(purchaseStoreProduct).toHaveBeenCalledTimes(bought)
})

test('the points of a first pack, coming late, do not pay for a second', async () => {
  let isSilent = false
  const { credit, press } = open('ios', () => (isSilent ? Promise.reject({ code: '10' }) : {}))
  expect(await press()).toEqual(['done'])
  isSilent = true
  const second = press(1, 30_000)
  credit()
  expect(await second).toEqual(['failed'])
})

test('a purchase whose events throw is done all the same', async () => {
  const { analytics, press } = open('ios')
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(analytics, 'track').mockImplementation(() => {
    throw new Error('No analytics')
  })
  expect(await press()).toEqual(['done'])
})
