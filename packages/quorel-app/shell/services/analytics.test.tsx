import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { AnalyticsClient, AnalyticsProvider, useTrackViewItem } from './analytics'
import { withoutCodes } from './withoutCodes'

function createRecorder() {
  const calls: unknown[] = []
  const record =
    (name: string) =>
    async (...given: unknown[]) =>
      void calls.push([name, ...given])
  const analytics = new AnalyticsClient({
    app: 'app',
    version: '1',
    plugins: [{ track: record('track'), identify: record('identify'), page: record('page') }],
  })
  return { analytics, calls }
}

function Points({ data }: { data?: string[] }) {
  useTrackViewItem(data, (ids) => ids.map((item_id) => ({ item_id })))
  return null
}

test('purchases go out unchanged, nobody is identified as nobody', async () => {
  const { analytics, calls } = createRecorder()
  await analytics.ecommerce({ value: 300 })
  await analytics.identify(null, { application_key: 'demo' })
  await analytics.identify({ uid: 'fan' }, { application_key: 'demo' })
  expect(calls).toEqual([
    ['track', 'purchase', { value: 300 }],
    ['identify', 'fan', { application_key: 'demo' }],
  ])
})

test('a blocked plugin fails no call', async () => {
  const blocked = { initialize: () => Promise.reject(new Error('blocked')), track: () => Promise.reject() }
  const analytics = new AnalyticsClient({ app: 'app', version: '1', plugins: [blocked] })
  await expect(analytics.track('login', {})).resolves.toBeUndefined()
})

test('a page that is told before the library is there keeps its own title', async () => {
  const titles: unknown[] = []
  const late = {
    initialize: () => new Promise<void>((resolve) => setTimeout(resolve)),
    page: async ({ page_title }: Record<string, unknown>) => void titles.push(page_title),
  }
  const analytics = new AnalyticsClient({ app: 'app', version: '1', plugins: [late] })
  const sent = ['First', 'Second'].map((title) => {
    document.title = title
    return analytics.page()
  })
  await Promise.all(sent)
  expect(titles).toEqual(['First', 'Second'])
})

test('viewed items are sent once for each new value', async () => {
  const { analytics, calls } = createRecorder()
  const view = (data?: string[]) => (
    <AnalyticsProvider analytics={analytics}>
      <Points data={data} />
    </AnalyticsProvider>
  )
  const data = ['a']
  const { rerender, unmount } = render(view())
  rerender(view(data))
  rerender(view(data))
  unmount()
  await expect.poll(() => calls).toEqual([['track', 'view_item', { items: [{ item_id: 'a' }] }]])
})

test.each([
  ['https://a.example.com/reset?oobCode=abc', 'https://a.example.com/reset'],
  ['https://a.example.com?a=1#token=2', 'https://a.example.com'],
  ['https://a.example.com/ticketDistribution/abc', 'https://a.example.com/ticketDistribution/:token'],
  ['app://a/items/1/serials/abc/?b=1', 'app://a/items/:itemId/serials/:serialId'],
  ['from=/ITEMS/1/serials/a%20bc, to=/home', 'from=/items/:itemId/serials/:serialId to=/home'],
  ['/preSales/1/lottery?token=abc', '/preSales/:preSaleId/lottery'],
  ['/console/items/create/image', '/console/items/create/:resourceType'],
  ['https://a.example.com/assets/main-1.js:1:2', 'https://a.example.com/assets/main-1.js:1:2'],
  ['?token=abc', ''],
  ['GET /reset?oobCode=abc failed', 'GET /reset failed'],
  ['body > div#root', 'body > div#root'],
  ['Really? Yes', 'Really? Yes'],
])('%s is recorded as %s', (text, expected) => {
  expect(withoutCodes(text)).toBe(expected)
})
