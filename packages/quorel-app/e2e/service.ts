import type { Page, Request, Route } from 'playwright-core'
import { expect } from 'vitest'
import { control, expectFault } from './browser'
import { address } from './server'
import { type AccountName, identityOf } from './signedIn'

// An operation is named as in its document (`ChargePrepaidPoint`), a field as in the schema (`chargePrepaidPoint`).

const graphql = '**/local/graphql'

type Sent = { operationName: string; query: string; variables: Record<string, unknown> }
const read = (request: Request) => request.postDataJSON() as Sent

/** What a page sends to the service from now on. */
export function watchOperations(page: Page) {
  const sent: Sent[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/local/graphql')) sent.push(read(request))
  })
  const variablesOf = (operation: string) =>
    sent.filter(({ operationName }) => operationName === operation).map(({ variables }) => variables)
  return {
    names: () => sent.map(({ operationName }) => operationName),
    mutations: () =>
      sent.flatMap(({ operationName, query }) => (/^mutation/.test(query) ? operationName : [])),
    count: (operation: string) => variablesOf(operation).length,
    variablesOf,
  }
}

/** Holds an operation back until `release()`. `asked` resolves once the page has sent it. */
export async function slowAnswer(page: Page, operation: string) {
  const [asked, released] = [signal(), signal()]
  await page.route(graphql, async (route) => {
    if (read(route.request()).operationName === operation) {
      asked.give()
      await released.given
    }
    await route.fallback()
  })
  return { asked: asked.given, release: released.give }
}

function signal() {
  let give = () => {}
  const given = new Promise<void>((resolve) => {
    give = resolve
  })
  return { given, give }
}

/** The service carries out the next call of a field, and its answer breaks off. */
export async function loseAnswer(field: string, times = 1) {
  expectFault('ERR_CONTENT_LENGTH_MISMATCH')
  await control('graphql/lose', { field, times })
}

/** The service carries out the next call of a field, and answers with an error of its own. */
export const failAfterwards = (field: string) =>
  control('graphql/lose', { field, message: 'Execution timed out.' })

/** No request reaches the service until the function that it gives is called, which also tells the page. */
export async function serviceAway(page: Page) {
  const abort = (route: Route) => route.abort()
  expectFault('ERR_FAILED')
  expectFault('Failed to fetch')
  await page.route(graphql, abort)
  return async () => {
    await page.unroute(graphql, abort)
    await page.evaluate(() => dispatchEvent(new Event('online')))
  }
}

/** Sends a request of the page to the service, past the page's routes. */
function passOn(request: Request) {
  const { authorization = '', 'x-quorel-idempotency-key': key } = request.headers()
  const headers = { authorization, ...(key && { 'x-quorel-idempotency-key': key }) }
  return fetch(request.url(), { method: 'POST', headers, body: request.postData() })
}

/** A gateway gives an operation up at once; the service carries it out when `finish()` is called. */
export async function overload(page: Page, operation: string) {
  expectFault('504')
  const waiting: Request[] = []
  await page.route(graphql, async (route) => {
    if (read(route.request()).operationName !== operation) return route.fallback()
    waiting.push(route.request())
    await route.fulfill({ status: 504 })
  })
  return { finish: () => Promise.all(waiting.splice(0).map(passOn)) }
}

/** The service's own word, past the application; also for arranging things. Null asks as a visitor. */
export async function askService<Data>(account: AccountName | null, query: string, variables?: object) {
  const token = account && (await identityOf(account)).idToken
  const response = await fetch(`${address}/local/graphql`, {
    method: 'POST',
    headers: token ? { authorization: `Bearer ${token}` } : {},
    body: JSON.stringify({ query, variables }),
  })
  const { data, errors } = (await response.json()) as { data: Data; errors?: unknown }
  expect(errors, query).toBeUndefined()
  return data
}

export async function balanceOf(account: AccountName) {
  const query = '{ purse: prepaidPointBalance { balance } }'
  return (await askService<{ purse: { balance: number } | null }>(account, query)).purse?.balance ?? 0
}

export interface Order {
  id: string
  totalAmount: number
  paymentType: string
  items: { itemId: string; count: number }[]
}

/** An account's orders, the newest first. */
export async function ordersOf(account: AccountName) {
  const query = `{ orders: userCartTransactionOrders(pageInput: { limit: 1000 }) { edges { node {
    ... on UserCartTransactionOrder { id totalAmount paymentType items { itemId count } } } } } }`
  const { orders } = await askService<{ orders: { edges: { node: Order }[] } }>(account, query)
  return orders.edges.map(({ node }) => node)
}

/** The page gets the service's answers to an operation as `change` leaves them, for what no seed holds. */
export const changeAnswer = <Data>(
  page: Page,
  operation: string,
  change: (data: Data, answer: { errors?: object[] }) => unknown,
) =>
  page.route(graphql, async (route) => {
    const request = route.request()
    if (read(request).operationName !== operation) return route.fallback()
    const json = (await (await passOn(request)).json()) as { data: Data; errors?: object[] }
    change(json.data, json)
    await route.fulfill({ json })
  })
