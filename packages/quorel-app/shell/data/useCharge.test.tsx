import type { TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { ApolloProvider, useQuery } from '@apollo/client/react'
import { act, cleanup, renderHook, screen as shown, waitFor } from '@testing-library/react'
import { parse } from 'graphql'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MessageProvider, messageRef } from '#/i18n/messages'
import { sealedPaymentKey, storedKeys } from '#/shell/device/preferences'
import { quickCiphers } from '#/shell/device/quickCiphers'
import { appHistory } from '#/shell/navigation/history'
import { shownSession } from '#/shell/session/shownSession'
import { createCache } from './cache'
import { forgetCharges } from './charges'
import { buildClient, clearSession } from './client'
import { confirmRef } from './confirmRef'
import { buildGraphQLLink } from './link'
import { showChargeFailure } from './showChargeFailure'
import { type ChargeOptions, useCharge } from './useCharge'

beforeEach(quickCiphers)

afterEach(() => {
  cleanup()
  forgetCharges()
  localStorage.clear()
  appHistory.prepareWith(() => undefined)
  appHistory.replace('/')
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  yes.mockClear()
  confirmRef.current = undefined
})

type Data = { purchaseItemByPoint: { id: string } }
type Variables = { price: number }
const Buy = parse(`mutation Buy($price: Int) {
  purchaseItemByPoint(prepaidPoint: $price) { id item { id } } }`) as TypedDocumentNode<Data, Variables>
const Balance = parse(
  'query Balance { prepaidPointBalance { prepaidPointId balance } }',
) as TypedDocumentNode<{
  prepaidPointBalance: { balance: number }
}>

type Reply = (signal?: AbortSignal | null) => Response | Promise<Response>
const json = (body: object, status = 200) =>
  new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/graphql-response+json' },
  })
const data = { purchaseItemByPoint: { __typename: 'ItemOrder', id: '1', item: null } }
const errorAt = (...path: string[]) => [{ message: 'No', path: ['purchaseItemByPoint', ...path] }]

const done: Reply = () => json({ data })
const lost: Reply = () => Promise.reject(new TypeError('Failed to fetch'))
const refusal: Reply = () =>
  json({
    data: { purchaseItemByPoint: null },
    errors: [{ ...errorAt()[0], extensions: { code: 'BAD_USER_INPUT' } }],
  })
const empty: Reply = () => json({ data: { purchaseItemByPoint: null } })
const withoutToken: Reply = () =>
  json({ errors: [{ message: 'Who?', extensions: { code: 'UNAUTHENTICATED' } }] })
const status = (code: number) => () => new Response('', { status: code })
function held() {
  let release: (reply: Reply) => void = () => {}
  const answer = new Promise<Reply>((resolve) => {
    release = resolve
  })
  return { reply: async () => (await answer)(), release }
}

/** A service that takes the price once for each key and gives `replies` one after the other. */
function serve(...replies: Reply[]) {
  const keys: (string | null)[] = []
  let balance = 1000
  vi.stubGlobal('fetch', async (_: string, { body, headers, signal }: RequestInit) => {
    const { operationName, variables } = JSON.parse(body as string)
    if (operationName.endsWith('Balance')) {
      const purse = { __typename: 'PrepaidPointBalance', prepaidPointId: 'b', balance }
      return json({ data: { prepaidPointBalance: purse } })
    }
    const key = new Headers(headers).get('x-quorel-idempotency-key')
    if (!key || !keys.includes(key)) balance -= variables.price
    keys.push(key)
    return (replies.shift() ?? done)(signal)
  })
  const client = buildClient(buildGraphQLLink(), createCache())
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>
      <MessageProvider>{children}</MessageProvider>
    </ApolloProvider>
  )
  async function open(options: Partial<ChargeOptions<Data, Variables, string>> = {}) {
    const { result, unmount } = renderHook(
      () => ({ ...useCharge(Buy, { keyed: true, ...options }), purse: useQuery(Balance) }),
      { wrapper },
    )
    await waitFor(() => expect(result.current.purse.loading).toBe(false))
    return {
      unmount,
      result,
      charge: (price = 300, followUp?: () => unknown) =>
        act(() => result.current.charge({ price }, followUp)),
      /** A press whose outcome nobody waits for yet. */
      press(price = 300, followUp?: () => unknown) {
        let pressed!: ReturnType<typeof result.current.charge>
        act(() => {
          pressed = result.current.charge({ price }, followUp)
        })
        return async () => (await act(() => pressed)).outcome
      },
      /** A press, and all the time in which its answer is looked for. */
      async outlast(price = 300) {
        vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
        const outcome = this.press(price)
        await act(() => vi.advanceTimersByTimeAsync(30_000))
        vi.useRealTimers()
        return outcome()
      },
      balance: () => result.current.purse.data?.prepaidPointBalance.balance,
    }
  }
  return { keys, open }
}

test.each<[string, string, Reply]>([
  ['done', 'an answer', done],
  ['done', 'an answer with an error in a nested field', () => json({ data, errors: errorAt('item') })],
  ['unknown', 'an answer that names no order', empty],
  ['unknown', 'a nested error that empties the answer', () => json({ data: null, errors: errorAt('id') })],
  ['refused', 'a refusal', refusal],
  ['unknown', "an error of the service's own", () => json({ data: null, errors: errorAt() })],
  ...[403, 429].map((code): [string, string, Reply] => ['refused', `${code}`, status(code)]),
  ...[408, 409, 425, 504].map((code): [string, string, Reply] => ['unknown', `${code}`, status(code)]),
  ['unknown', "500 in the service's words", () => json({ errors: [{ message: 'Oh' }] }, 500)],
  ['unknown', 'a broken connection', lost],
])('a charge is %s after %s', async (outcome, _, reply) => {
  const screen = await serve(reply).open()
  expect((await screen.charge()).outcome).toBe(outcome)
})

test('a minute without an answer is unknown, and the request is given up', async () => {
  let request: AbortSignal | null | undefined
  const screen = await serve((signal) => {
    request = signal
    return new Promise(() => {})
  }).open()
  vi.useFakeTimers()
  const outcome = screen.press()
  await act(() => vi.advanceTimersByTimeAsync(60_000))
  expect([await outcome(), request?.aborted, screen.result.current.busy]).toEqual(['unknown', true, false])
})

test("after a lost answer only the service's own frees the key; any other charge has its own", async () => {
  const { keys, open } = serve(lost, lost, status(429), status(403), withoutToken, done, refusal)
  const { charge } = await open()
  for (const price of [300, 100, 300, 300, 300, 300, 300, 300]) await charge(price)
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 1, 0, 0, 0, 0, 6, 7])
})

test.each([true, false])(
  'a repeated answer is not counted twice (balance read between: %s)',
  async (read) => {
    const screen = await serve(lost).open()
    await screen.charge()
    if (read) await act(() => screen.result.current.purse.refetch())
    await screen.charge()
    await waitFor(() => expect(screen.balance()).toBe(700))
    await screen.charge()
    await waitFor(() => expect(screen.balance()).toBe(400))
  },
)

test.each(['after a visit elsewhere', 'at once'])(
  'a repeated purchase says that there is one, %s',
  async (when) => {
    const { charge } = await serve(lost).open()
    await charge()
    if (when !== 'at once') act(() => appHistory.push('/elsewhere'))
    expect((await charge()).outcome).toBe('done')
    expect(shown.queryAllByText(/購入は1件です/)).toHaveLength(1)
  },
)

test('only the press that sent gets the outcome, and a mistake afterwards cannot spoil it', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { keys, open } = serve()
  const screen = await open({ afterwards: () => Promise.reject(new Error('analytics')) })
  const [first, ...others] = [screen.press(), screen.press(), screen.press(100)]
  expect(await first?.()).toBe('done')
  for (const other of others) expect(await other()).toBe('ignored')
  expect([keys.length, screen.result.current.busy, report.mock.calls.length]).toEqual([1, false, 1])
})

test('a screen that is entered again finds its charge running', async () => {
  const { reply, release } = held()
  const { keys, open } = serve(reply)
  const first = await open({ keyed: false })
  const outcome = first.press()
  first.unmount()
  const again = await open({ keyed: false })
  expect([again.result.current.busy, (await again.charge()).outcome]).toEqual([true, 'ignored'])
  release(done)
  expect([await outcome(), keys.length, again.result.current.busy]).toEqual(['done', 1, false])
})

test.each<[string, string[], Reply, number]>([
  ['left', ['/elsewhere'], done, 1],
  ['left', ['/elsewhere', '/'], done, 1],
  ['refused', ['/elsewhere'], refusal, 0],
])('a user who has left only hears of a purchase (%s, now at %j)', async (expected, ways, answer, events) => {
  const { reply, release } = held()
  const [afterwards, followUp] = [vi.fn(), vi.fn()]
  const outcome = (await serve(reply).open({ afterwards })).press(300, followUp)
  act(() => ways.forEach((path) => void appHistory.push(path)))
  release(answer)
  expect([await outcome(), afterwards.mock.calls.length, followUp.mock.calls]).toEqual([expected, events, []])
  expect(shown.queryAllByText(/購入手続きが完了しました/)).toHaveLength(events)
})

test('whoever is back on the page when the purchase ends buys another only with a press after being told', async () => {
  const { reply, release } = held()
  const { keys, open } = serve(reply)
  const screen = await open()
  const outcome = screen.press()
  for (const path of ['/elsewhere', '/']) act(() => appHistory.push(path))
  release(done)
  expect(await outcome()).toBe('left')
  const press = async () => (await screen.charge()).outcome
  expect([await press(), await press(), keys.length]).toEqual(['ignored', 'ignored', 1])
  const now = performance.now()
  vi.spyOn(performance, 'now').mockReturnValue(now + 2000)
  expect([(await screen.charge()).outcome, keys.length]).toEqual(['done', 2])
})

test('it is busy through the follow-up and until the page has gone, which takes no input meanwhile', async () => {
  const [work, code] = [held(), held()]
  appHistory.prepareWith(code.reply)
  const { keys, open } = serve()
  const screen = await open()
  const followUp = vi.fn(() => work.reply().then(() => appHistory.push('/next')))
  const outcome = screen.press(300, followUp)
  await waitFor(() => expect(followUp).toHaveBeenCalled())
  expect(screen.result.current.busy).toBe(true)
  vi.useFakeTimers()
  work.release(done)
  await outcome()
  expect([screen.result.current.busy, document.body.inert]).toEqual([true, true])
  await screen.charge()
  await act(async () => code.release(done))
  expect([keys.length, screen.result.current.busy, document.body.inert]).toEqual([1, false, false])
})

test.each([true, false])(
  'nothing is sent before the next page was asked for (it came: %s)',
  async (comes) => {
    const { keys, open } = serve()
    const screen = await open({ next: '/wallet' })
    let answer: (isThere: boolean) => void = () => {}
    appHistory.prepareWith(() => new Promise<boolean>((resolve) => (answer = resolve)))
    const outcome = screen.press()
    await vi.waitFor(() => expect(screen.result.current.busy).toBe(true))
    expect(keys).toHaveLength(0)
    answer(comes)
    expect([await outcome(), keys.length]).toEqual(['done', 1])
  },
)

const completed = /購入手続きが完了しました/

test.each([
  ['the completion, which is the better word', '/next', 0, 'done'],
  ['the page before, where the next press tells once more', '/before', 1, 'ignored'],
])(
  'a success is told while its page cannot be had; the user then sees %s',
  async (_, way, told, nextPress) => {
    const code = held()
    appHistory.prepareWith(({ pathname }) => (pathname === '/next' ? code.reply() : undefined))
    const { open } = serve()
    const screen = await open()
    await screen.charge(300, () => appHistory.push('/next'))
    expect((await shown.findAllByText(completed)).length).toBe(1)
    if (way === '/next') await act(async () => code.release(done))
    else act(() => appHistory.push(way))
    await waitFor(() => expect(shown.queryAllByText(completed)).toHaveLength(told))
    act(() => appHistory.push('/'))
    expect((await screen.charge()).outcome).toBe(nextPress)
  },
)

test('a step that is found to have happened is done, and the next is a new one', async () => {
  const { keys, open } = serve(lost)
  const screen = await open({
    keyed: false,
    recover: async ({ price }, ask) =>
      (await ask(Balance)).prepaidPointBalance.balance === 1000 - price && 'found',
  })
  expect(await screen.charge()).toEqual({ outcome: 'done', data: 'found' })
  await waitFor(() => expect(screen.balance()).toBe(700))
  await screen.charge()
  expect(keys).toHaveLength(2)
})

const away = () => Promise.reject(new TypeError('Failed to fetch'))
const says = (code: string) => () =>
  Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No', extensions: { code } }] }))

const nothing = async () => null
const found = async () => 'found'
const yes = vi.fn(async () => true)
const price = (amount: number) => ({ unit: 'points', amount }) as const

test.each<[string, Reply, () => Promise<string | null>, string[], number[], number]>([
  ['gives the first answer', done, away, ['unknown', 'done'], [0, 0], 0],
  ['answers 409, and has the order', status(409), async () => 'order', ['unknown', 'done'], [0, 0], 0],
  // It may be at work still.
  ['answers 409, and has none', status(409), async () => null, ['unknown', 'unknown', 'done'], [0, 0, 2], 1],
  ['answers 422, and has none', status(422), async () => null, ['unknown', 'unknown', 'done'], [0, 0, 2], 1],
  [
    'answers 409, and has a broken history',
    status(409),
    says('INTERNAL_SERVER_ERROR'),
    ['unknown', 'unknown', 'done'],
    [0, 0, 2],
    1,
  ],
  [
    'answers 504, and has none yet',
    status(504),
    async () => null,
    ['unknown', 'unknown', 'done'],
    [0, 0, 0],
    0,
  ],
  ['answers 409, and cannot be asked', status(409), away, ['unknown', 'unknown', 'done'], [0, 0, 0], 0],
])(
  'a service that %s for a used key bars no purchase, and takes none twice unasked',
  async (_, second, recover, outcomes, sent, asked) => {
    confirmRef.current = yes
    const { keys, open } = serve(lost, second)
    const screen = await open({ recover, cost: ({ price: amount }) => price(amount) })
    const ends: string[] = []
    for (const _ of outcomes) ends.push(await screen.outlast())
    expect([ends, keys.map((key) => keys.indexOf(key)), yes.mock.calls.length]).toEqual([
      outcomes,
      sent,
      asked,
    ])
  },
)

test('a purchase that ends after its key was met with 409 is found, and not paid anew', async () => {
  confirmRef.current = yes
  const { keys, open } = serve(status(504), status(409))
  let recover = async (): Promise<string | null> => null
  const screen = await open({ recover: () => recover(), cost: () => price(300) })
  const ends = [await screen.outlast(), await screen.outlast()]
  recover = async () => 'order'
  expect([...ends, await screen.outlast()]).toEqual(['unknown', 'unknown', 'done'])
  expect([keys.length, yes.mock.calls.length]).toEqual([2, 0])
  expect(shown.queryAllByText(/購入は1件です/)).toHaveLength(1)
})

const busy = () =>
  Promise.reject(new ServerError('Busy', { response: new Response('', { status: 429 }), bodyText: '' }))

test.each<[string, Partial<ChargeOptions<Data, Variables, string>>, Reply]>([
  ['with a key', { keyed: true }, status(429)],
  ['without a key', { keyed: false }, status(429)],
  ['who asks for the price', { prepare: vi.fn(async () => {}).mockImplementationOnce(busy) }, done],
])('whom a busy service turns away may try again at once: %s', async (_, options, first) => {
  const screen = await serve(first).open({ cost: () => price(300), history: '/history', ...options })
  const result = await screen.charge()
  act(() => showChargeFailure(result))
  expect([result.outcome, shown.getByRole('alert').textContent]).toEqual([
    'refused',
    expect.stringContaining('混み合っています'),
  ])
  expect((await screen.charge()).outcome).toBe('done')
})

test('a lost purchase that a busy service turns away time and again keeps its key, and needs no question', async () => {
  const { keys, open } = serve(lost, status(429), status(429))
  const screen = await open({ cost: () => price(300), recover: nothing })
  const ends = [await screen.charge(), await screen.charge(), await screen.charge(), await screen.charge()]
  expect(ends.map(({ outcome }) => outcome)).toEqual(['unknown', 'unknown', 'unknown', 'done'])
  expect(new Set(keys).size).toBe(1)
})

test.each([
  ['goes on with something else, and is told how it ended', 'elsewhere', 'ignored'],
  ['presses the same again, and is led on as after any success', 'here', 'done'],
  ['presses the same again, and is led on by a message alone', 'by message', 'ignored'],
])('while a payment is looked for, its user %s', async (_, way, next) => {
  const goesOn = way === 'elsewhere'
  let found: string | null = null
  const { keys, open } = serve(lost)
  const payment = { keyed: false, history: '/history', cost: () => price(300) }
  const screen = await open({ ...payment, recover: async () => found })
  const followUp = vi.fn(() => way === 'by message' && messageRef.current?.showMessage('Drawn'))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  const outcome = screen.press(300, followUp)
  await act(() => vi.advanceTimersByTimeAsync(1500))
  expect([await outcome(), screen.result.current.busy]).toEqual(['unknown', false])
  shown.getByText('結果を確認しています。')
  function press(price: number) {
    window.dispatchEvent(new Event('input'))
    return screen.press(price)()
  }
  // The same press waits, another doesn't.
  expect(await press(300)).toBe('ignored')
  if (goesOn) expect(await press(100)).toBe('done')
  found = 'order'
  // One message waits for the other.
  const isTold = () => !!shown.queryByText(/先ほどの操作が完了しました/)
  while (!isTold() && !followUp.mock.calls.length) await act(() => vi.advanceTimersByTimeAsync(1000))
  expect([followUp.mock.calls, isTold()]).toEqual(goesOn ? [[], true] : [[['order']], false])
  await act(() => vi.advanceTimersByTimeAsync(500))
  expect(shown.queryByText(/結果を待っています/)).toBeNull()
  // Whoever has only a message of it doesn't pay as much again unasked.
  const sent = keys.length
  expect([await press(300), keys.length - sent]).toEqual([next, next === 'done' ? 1 : 0])
})

test('a found payment is told before the page has its news', async () => {
  const { open } = serve(lost)
  const screen = await open({ keyed: false, history: '/history', cost: () => price(300), recover: found })
  const answer = await act(async () => {
    vi.stubGlobal('fetch', (_: string, { body }: RequestInit) =>
      String(body).includes('mutation')
        ? Promise.reject(new TypeError('Failed to fetch'))
        : new Promise(() => {}),
    )
    return screen.result.current.charge({ price: 300 })
  })
  expect(answer.outcome).toBe('done')
})

test('a chat does not wait for its tips, which the same request sends', async () => {
  const { reply, release } = held()
  const { keys, open } = serve(reply)
  const tip = await open({ keyed: false, history: '/history' })
  const chat = await open({ keyed: false })
  const outcome = tip.press()
  await waitFor(() => expect(keys).toHaveLength(1))
  expect([chat.result.current.busy, (await chat.charge(0)).outcome]).toEqual([false, 'done'])
  release(done)
  expect([await outcome(), keys.length]).toEqual(['done', 2])
})

test.each([
  ['done', 'it happened', async () => 'found'],
  ['unknown', 'it did not', async () => null],
  ['done', 'nobody can be asked', undefined],
])('without a key, an empty answer is %s when %s', async (outcome, _, recover) => {
  const screen = await serve(empty).open({ keyed: false, recover })
  expect(await screen.outlast()).toBe(outcome)
})

test.each<[string, () => Promise<string | null>, number[], string, number]>([
  ['it is found by then', found, [300, 300], 'done', 1],
  ['nobody can say', away, [300, 300, 300], 'unknown', 1],
  ['the service fails', says('INTERNAL_SERVER_ERROR'), [300, 300], 'unknown', 1],
  ['it did not happen', nothing, [300, 300], 'done', 2],
  ['there is no such thing', says('NOT_FOUND'), [300, 300], 'done', 2],
  ['another came between', found, [300, 100, 300], 'done', 3],
])(
  'without a key, a lost step is looked for before it is sent again: %s',
  async (_, later, prices, ...ends) => {
    const { keys, open } = serve(lost)
    let look: () => Promise<string | null> = nothing
    const screen = await open({ keyed: false, recover: () => look() })
    let outcome = ''
    for (const price of prices) {
      outcome = await screen.outlast(price)
      look = later
    }
    expect([outcome, keys.length]).toEqual(ends)
  },
)

test.each([
  ['is found after a reload', found, true, 'done', 1, 0],
  ['is paid again after a yes', nothing, true, 'done', 2, 1],
  ['is, though its history fails', says('INTERNAL_SERVER_ERROR'), true, 'done', 2, 1],
  ['is not after a no', nothing, false, 'ignored', 1, 1],
])('a payment without a key whose answer was lost %s', async (_, later, answer, ...ends) => {
  const ask = vi.fn(async () => answer)
  confirmRef.current = ask
  const { keys, open } = serve(lost)
  const payment = {
    keyed: false,
    history: '/history',
    cost: () => price(300),
  }
  const first = await open({ ...payment, recover: nothing })
  expect(await first.outlast()).toBe('unknown')
  // Another payment in between leaves it open.
  await first.charge(100)
  first.unmount()
  forgetCharges()
  const outcome = await (await open({ ...payment, recover: later })).outlast()
  expect([outcome, keys.length - 1, ask.mock.calls.length]).toEqual(ends)
})

test.each([
  ['found', found, 2],
  ['paid, while its history fails', says('INTERNAL_SERVER_ERROR'), 3],
])(
  'a payment that is refused after a yes is %s with the next press, without another question',
  async (_, later, sent) => {
    const ask = vi.fn(async () => true)
    confirmRef.current = ask
    const { keys, open } = serve(lost, refusal)
    let look: () => Promise<string | null> = nothing
    const screen = await open({
      keyed: false,
      history: '/history',
      cost: () => price(300),
      recover: () => look(),
    })
    const ends = [await screen.outlast(), await screen.outlast()]
    look = later
    expect([...ends, await screen.outlast()]).toEqual(['unknown', 'refused', 'done'])
    expect([keys.length, ask.mock.calls.length]).toEqual([sent, 1])
  },
)

test('a lost step is looked for since its own press, and not taken for that of another phone', async () => {
  const { keys, open } = serve(lost)
  const since = new Set<number>()
  const pressedAt = Date.now()
  const later = pressedAt + 60_000
  let own: boolean[] = []
  let look = away as () => Promise<string>
  const screen = await open({
    keyed: false,
    recover(_, __, sent) {
      since.add(sent.since)
      own = [pressedAt - 60_000, pressedAt, later].map(sent.isOwn)
      return look()
    },
  })
  expect(await screen.outlast()).toBe('unknown')
  look = found
  vi.spyOn(Date, 'now').mockReturnValue(later)
  expect([await screen.outlast(), keys.length, since.size]).toEqual(['done', 1, 1])
  expect(own).toEqual([false, true, false])
})

test('nothing is sent when its price cannot be asked for', async () => {
  const { keys, open } = serve()
  const { charge, result } = await open({ prepare: away })
  expect([(await charge()).outcome, keys.length, result.current.busy]).toEqual(['refused', 0, false])
})

test('a balance that the next page has read during the charge does not count it twice', async () => {
  const { reply, release } = held()
  const { keys, open } = serve(reply)
  const first = await open()
  const outcome = first.press()
  await waitFor(() => expect(keys).toHaveLength(1))
  first.unmount()
  act(() => appHistory.push('/elsewhere'))
  const next = await open()
  release(done)
  await outcome()
  await waitFor(() => expect(next.balance()).toBe(700))
})

test('the next try takes back what was said of the last', async () => {
  const { charge } = await serve(lost, lost).open()
  for (let tries = 0; tries < 3; tries++) {
    const result = await charge()
    act(() => showChargeFailure(result))
  }
  await waitFor(() => expect(shown.queryByRole('alert')).toBeNull())
})

test('an answer that comes after the sign-out reaches nobody', async () => {
  const { reply, release } = held()
  const [recover, afterwards] = [vi.fn(), vi.fn()]
  const { keys, open } = serve(reply)
  const screen = await open({ recover, afterwards })
  const outcome = screen.press()
  await waitFor(() => expect(keys).toHaveLength(1))
  await act(clearSession)
  release(done)
  expect([await outcome(), recover.mock.calls, afterwards.mock.calls]).toEqual(['signedOut', [], []])
  expect(JSON.stringify(screen.result.current.purse.client.extract())).not.toContain('ItemOrder')
})

test('a payment that is refused as its user is signed out troubles nobody after the next login', async () => {
  shownSession.user = { uid: 'fan' } as typeof shownSession.user
  const { reply, release } = held()
  const { keys, open } = serve(reply)
  const screen = await open({ history: '/orders' })
  const outcome = screen.press()
  await waitFor(() => expect(keys).toHaveLength(1))
  expect(await storedKeys(sealedPaymentKey)).toHaveLength(1)
  await act(clearSession)
  shownSession.user = null
  release(refusal)
  expect(await outcome()).toBe('signedOut')
  await waitFor(async () => expect(await storedKeys(sealedPaymentKey)).toEqual([]))
})

test.each([
  ['has brought news', 300, true],
  ['has changed nothing', 0, false],
])('a question can close after a refusal that %s', async (_, price, isOutdated) => {
  const screen = await serve(refusal).open()
  const result = await screen.charge(price)
  expect(result.outcome === 'refused' && (await result.isOutdated)).toBe(isOutdated)
})
