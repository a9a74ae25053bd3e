import { FirebaseError } from '@firebase/app'
import { createTransport, type Event, getClient, startSpan } from '@sentry/browser'
import { afterAll, beforeEach, expect, test } from 'vitest'
import { sendReport, startCrashClient } from './crashClient'

const sent: Event[] = []
let envelopes = ''
const transport: NonNullable<Parameters<typeof startCrashClient>[0]['transport']> = (options) =>
  createTransport(options, async ({ body }) => {
    envelopes += body
    for (const line of String(body).split('\n')) if (line.includes('"exception"')) sent.push(JSON.parse(line))
    return { statusCode: 200 }
  })

startCrashClient({ dsn: 'https://key@crashes.example.com/1', transport, integrations: [], sampleRate: 1 })
afterAll(() => getClient()?.close())
beforeEach(() => {
  sent.length = 0
})

async function report(error: Error, place = 'gachaDetail') {
  sendReport(error, place)
  await getClient()?.flush()
  return sent.at(-1)
}

const named = (name: string, message: string) => Object.assign(new Error(message), { name })
const identityError = (code: string) => new FirebaseError(code, `Firebase: Error (${code}).`)

test('a report tells the application, the tenant and the place, the last place wins', async () => {
  const tags = { application: 'root', applicationKey: 'demo' }
  expect((await report(new Error('first')))?.tags).toMatchObject({ ...tags, occured: 'gachaDetail' })
  expect((await report(new Error('second'), 'cart'))?.tags).toMatchObject({ ...tags, occured: 'cart' })
})

test.each([
  [named('ChunkLoadError', 'anything'), false],
  [named('SyntaxError', "Unexpected token '<'"), false],
  [named('SyntaxError', "Unexpected token '<' in JSON"), true],
  [identityError('auth/popup-blocked'), false],
  [identityError('auth/network-request-failed'), false],
  [identityError('auth/user-not-found'), true],
])('%s: sent %s', async (error, expected) => {
  expect(!!(await report(error))).toBe(expected)
})

test('neither reports nor traces carry the codes in an address', async () => {
  const event = await report(new Error('Failed: https://app.example.com/resetPassword?oobCode=abc'))
  expect(event?.exception?.values?.[0]?.value).toBe('Failed: https://app.example.com/resetPassword')

  const address = 'https://app.example.com/resetPassword?oobCode=abc'
  startSpan({ name: 'page' }, () =>
    startSpan(
      { name: `GET ${address}`, attributes: { 'http.url': address, 'http.query': '?oobCode=abc' } },
      () => {},
    ),
  )
  startSpan({ name: '/ticketDistribution/secretToken' }, () => {})
  await getClient()?.flush()
  expect(envelopes).toContain('GET https://app.example.com/resetPassword')
  expect(envelopes).toContain('/ticketDistribution/:token')
  expect(envelopes).not.toMatch(/oobCode|secretToken/)
})
