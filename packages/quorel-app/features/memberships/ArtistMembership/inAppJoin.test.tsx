import { ApolloProvider } from '@apollo/client/react'
import { act, cleanup, renderHook, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { PersonalInfoModalContext } from '#/components/personalInfo/personalInfoModal'
import { MessageProvider } from '#/i18n/messages'
import { createCache } from '#/shell/data/cache'
import { forgetCharges } from '#/shell/data/charges'
import { buildClient } from '#/shell/data/client'
import { buildGraphQLLink } from '#/shell/data/link'
import { getRegisterNewMembership, removeRegisterNewMembership } from '#/shell/device/preferences'
import { quickCiphers } from '#/shell/device/quickCiphers'
import type { PurchaseService } from '#/shell/services/purchases'
import { getAccessToken } from '#/shell/session/accessToken'
import { demoUids } from '../../../../local-services/accounts.ts'
import { createGraphqlService } from '../../../../local-services/graphql/graphqlService.ts'
import { purchaseMembershipInApp } from './purchaseMembershipInApp'
import { useInAppJoin } from './useInAppJoin'

beforeEach(quickCiphers)

beforeAll(async () => void (await getAccessToken()), 60_000)
afterEach(async () => {
  cleanup()
  forgetCharges()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  await removeRegisterNewMembership()
})

const artistId = demoUids.artist

function phoneStore(steps: string[], failure?: object): PurchaseService {
  const product = {
    identifier: 'hinata.standard.month',
    subscriptionOptions: [{ productId: 'hinata_standard_month' }],
  }
  return {
    setLogLevel: async () => {},
    configure: async () => {},
    getOfferings: async () => ({
      all: { patrons: { availablePackages: [{ identifier: artistId, product }] } },
    }),
    getProducts: async () => ({ products: [product] }),
    async purchaseStoreProduct() {
      steps.push('store')
      if (failure) throw failure
      return { productIdentifier: product.identifier }
    },
  }
}

/** By the number of the step, from 1. `lost`: done, but the answer never comes. `away`: never arrives. */
type Mishaps = Record<number, 'lost' | 'away' | 'locked'>

function open(mishaps: Mishaps = {}, storeFailure?: object) {
  const service = createGraphqlService({
    readToken: () => ({ uid: demoUids.newFan, claims: {}, isAnonymous: false }),
  })
  const steps: string[] = []
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    const request = JSON.parse(body as string)
    const mishap = mishaps[steps.push(request.operationName)]
    if (mishap === 'locked')
      return Response.json({ data: { tryPaymentLock: { __typename: 'PaymentLock', success: false } } })
    const answer = mishap !== 'away' && (await service.answer(request))
    if (mishap) throw new TypeError('Failed to fetch')
    return Response.json(answer)
  })
  const client = buildClient(buildGraphQLLink(), createCache())
  const modal = { showModal: vi.fn() }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>
      <MessageProvider>
        <PersonalInfoModalContext value={modal}>{children}</PersonalInfoModalContext>
      </MessageProvider>
    </ApolloProvider>
  )
  const refetch = () => Promise.reject(new Error('The page could not be read again'))
  const store = phoneStore(steps, storeFailure)
  const { result } = renderHook(() => useInAppJoin({ artistId, refetch, platform: 'android', store }), {
    wrapper,
  })
  const memberships = () => service.store.filter('Patron', ({ userId }) => userId === demoUids.newFan)
  /** With all the time in which a lost answer is looked for. */
  async function join() {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
    const joining = result.current()
    await act(() => vi.advanceTimersByTimeAsync(40_000))
    vi.useRealTimers()
    await act(() => joining)
  }
  return { join, steps, memberships, ...modal }
}

const [lock, record, reading] = ['tryPaymentLock', 'createIapSubscription', 'HeldMembership']
const whole = [lock, 'store', lock, record]
const joined = 'メンバーシップ登録が完了しました。'

test.each<[string, Mishaps, object | undefined, string[], string]>([
  ['a purchase, though the page can not be read again', {}, undefined, whole, joined],
  ['a lost answer', { 4: 'lost' }, undefined, [...whole, reading], joined],
  [
    'a record that never arrived',
    { 4: 'away' },
    undefined,
    [...whole, reading],
    '結果を確認できませんでした。',
  ],
  ['a refused first lock', { 1: 'locked' }, undefined, [lock], '原因不明なエラーが発生しました'],
  ['a cancelled purchase', {}, { code: 1 }, [lock, 'store'], '購入をキャンセルしました。'],
  ['a silent store', {}, { code: '10' }, [lock, 'store'], '結果を確認できませんでした。'],
  [
    'a refused second lock',
    { 3: 'locked' },
    undefined,
    [lock, 'store', lock],
    '結果を確認できませんでした。',
  ],
])('%s', async (_, mishaps, storeFailure, sent, told) => {
  const { join, steps, memberships, showModal } = open(mishaps, storeFailure)
  await join()
  const isJoined = told === joined
  expect([...new Set(steps)]).toEqual([...new Set(sent)])
  expect(screen.getByRole('alert').textContent).toContain(told)
  expect(memberships()).toMatchObject(isJoined ? [{ iapSubscription: { store: 'play_store' } }] : [])
  expect(showModal).toHaveBeenCalledTimes(isJoined ? 1 : 0)
  expect(await getRegisterNewMembership()).toBe(isJoined)
})

test('after a record that could not be confirmed, the next press finds it and leaves the store alone', async () => {
  const mishaps: Mishaps = { 4: 'lost' }
  // However often it is looked for.
  for (let step = 5; step < 50; step++) mishaps[step] = 'away'
  const { join, steps, showModal } = open(mishaps)
  await join()
  for (const step of Object.keys(mishaps)) delete mishaps[Number(step)]
  await join()
  expect(steps.filter((step) => step !== reading)).toEqual(whole)
  expect(showModal).toHaveBeenCalledTimes(1)
})

test.each([
  ['ios', 'velmastrone', 'quorel', 'hinata.standard.month'],
  ['android', 'velmastrone', 'velmastrone', 'hinata_standard_month'],
  ['ios', 'varno', 'varno', 'hinata.standard.month'],
] as const)(
  'on %s the tenant %s records as %s, under the key of both locks',
  async (platform, applicationKey, app, productId) => {
    const locks: string[] = []
    const recorded = await purchaseMembershipInApp(
      { artistId, userId: 'u', storeKey: 'k', platform, applicationKey },
      {
        store: phoneStore([]),
        t: String,
        lock: async (uuid) => !!locks.push(uuid),
        record: async (sent) => sent,
      },
    )
    expect(recorded).toMatchObject({ app, productId, artistId })
    expect(recorded.uuid).toMatch(/^\w{8}(-\w{4}){3}-\w{12}$/)
    expect(locks).toEqual([recorded.uuid, recorded.uuid])
  },
)
