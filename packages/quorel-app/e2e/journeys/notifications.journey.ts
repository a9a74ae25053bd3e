import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { control, openBrowser, pathOf } from '../browser'
import { serveBuild } from '../serveBuild'
import { serviceAway, slowAnswer, watchOperations } from '../service'

const { openAs, openPage } = openBrowser()

const tab = (page: Page, name: string) => page.locator('.bottomNavigation a', { hasText: name })
const dots = (page: Page) => tab(page, '通知').locator('.MuiBadge-dot:not(.MuiBadge-invisible)').count()
const rows = (page: Page) =>
  page.getByRole('listitem').filter({ hasNot: page.getByRole('img', { name: 'loading' }) })
const row = (page: Page, title: string) => rows(page).getByText(title).first()
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).waitFor()
const notFound = (page: Page) => page.getByText('お探しのページは見つかりません').waitFor()

test('opening the tab removes its dot, and what arrives later stands first on return', async () => {
  const page = await openAs('fan', '/home')
  const scripts: Promise<string>[] = []
  page.on(
    'response',
    (response) => response.url().endsWith('.js') && scripts.push(response.text().catch(() => '')),
  )
  await expect.poll(() => dots(page)).toBe(1)
  const sent = watchOperations(page)
  await tab(page, '通知').click()
  await row(page, '新しい投稿があります').waitFor()
  await expect.poll(() => dots(page)).toBe(0)
  expect(sent.count('updateLastNotificationReadAt')).toBe(1)
  expect((await Promise.all(scripts)).join()).not.toMatch(
    /[`'"](PushNotifications|LocalNotifications|Badge)[`'"]/,
  )

  await tab(page, 'ホーム').click()
  await page.waitForURL('/home')
  await control('graphql/notify', { title: '届いたばかり', link: 'javascript:console.error("ran")' })
  await tab(page, '通知').click()
  await expect.poll(() => rows(page).first().innerText()).toContain('届いたばかり')
  await row(page, '届いたばかり').click()
  await heading(page, '届いたばかり')

  await page.goto('/home')
  await page.getByText('2,400pt').waitFor()
  await expect.poll(() => dots(page)).toBe(0)
})

test("a list that is answered before the mark but arrives after it doesn't bring the dot back", async () => {
  await control('graphql/notify')
  const page = await openAs('fan', '/setting')
  await page.getByRole('main').waitFor()
  const mark = await slowAnswer(page, 'updateLastNotificationReadAt')
  await page.route('**/local/graphql', async (route) => {
    const { operationName, variables } = route.request().postDataJSON()
    if (operationName !== 'Notifications' || variables.notificationsPageInput?.cursor) return route.fallback()
    const response = await route.fetch()
    const marked = page.waitForResponse((answer) => !!answer.request().postData()?.includes('ReadAt'))
    mark.release()
    await (await marked).finished()
    await route.fulfill({ response })
  })
  await page.goto('/notifications')
  await row(page, '新しいお知らせ').waitFor()
  await expect.poll(() => dots(page)).toBe(0)
})

test('each kind of row leads where it should', async () => {
  const page = await openAs('fan', '/notifications')
  await page.context().route('https://example.com/**', (route) => route.fulfill({ body: '' }))
  const opensOutside = async (press: Promise<void>, address: string) => {
    const [outside] = await Promise.all([page.context().waitForEvent('page'), press])
    await outside.waitForURL(address)
    await outside.close()
  }
  await opensOutside(row(page, 'アンケート').click(), 'https://example.com/survey')
  await row(page, '商品を発送しました').click()
  await heading(page, '商品を発送しました')
  await opensOutside(page.getByRole('link', { name: /tracking/ }).click(), 'https://example.com/tracking')
  await page.goBack()
  await row(page, 'コメントに返信がありました').click()
  await page.waitForURL('/threads/mizuki-thread-1')

  await page.goto('/notifications/nobody')
  await notFound(page)
})

test("a visitor reads official notices, an artist's under their name, but none that is withdrawn", async () => {
  const page = await openPage('/officialInformation')
  await rows(page).nth(9).scrollIntoViewIfNeeded()
  await rows(page).nth(12).click()
  await heading(page, 'システムメンテナンスのお知らせ')
  expect(pathOf(page)).toBe('/officialInformation/notice-13')
  await page.goBack()
  await rows(page).nth(19).waitFor()

  await page.goto('/officialInformation/mizuki-notice-2')
  await page.getByText('アトリエみずき公式情報詳細').waitFor()
  await expect.poll(() => page.title()).toMatch(/^アトリエみずき公式情報詳細/)
  await page.goto('/officialInformation/ryo_kanzaki-notice-2')
  await notFound(page)
})

test("from the home to a campaign, both its rankings and a ranker's page", async () => {
  const page = await openAs('fan', '/home')
  await page.getByRole('main').getByRole('link', { name: 'イベント', exact: true }).click()
  await page.getByText('サマーカードフェス', { exact: true }).click()
  await page.getByText('獲得方法：保有カードのレアリティ').click()
  await page.getByText('上位の方には限定カードをプレゼント').waitFor()

  const own = page.getByRole('tabpanel').getByRole('link').first()
  await expect.poll(() => own.innerText()).toContain('神崎リョウ')
  await page.getByRole('button', { name: 'ユーザー' }).click()
  await expect.poll(() => own.innerText()).toMatch(/^5\s+あかり\s+2,400pt$/)
  await rows(page).first().click()
  await page.waitForURL(/\/userProfile\/member1x/)
  await page.goBack()
  await expect.poll(() => own.innerText()).toContain('あかり')
  await page.getByRole('button', { name: 'アーティスト' }).click()
  await row(page, '星野ひなた').click()
  await page.waitForURL(/\/artists\/artist0+\/home/)
})

test('the events tab opens on the missions by its path, and a return brings the own places up to date', async () => {
  const page = await openAs('fan', '/campaign-events/mission')
  await page.locator('a[href^="/missions/"]').first().waitFor()
  await page.getByRole('tab', { name: 'キャンペーン' }).click()
  await page.waitForURL('/campaign-events')
  await page.getByRole('button', { name: '参加中' }).click()
  await page.getByText('2,400pt').click()
  await page.waitForURL('/campaigns/campaign-1')

  await page.route('**/local/graphql', async (route) => {
    const body = (await (await route.fetch()).text()).replace('"point":2400', '"point":9990')
    await route.fulfill({ body, contentType: 'application/json' })
  })
  await page.getByText('開催期間').waitFor()
  await page.goBack()
  await page.getByRole('link', { name: /位.*9,990pt/ }).waitFor()
})

test("a visitor reads campaigns; one that can't be fetched is not taken for empty or unknown", async () => {
  const page = await openPage('/campaigns/campaign-2')
  await row(page, 'あかり').waitFor()
  expect(await page.getByRole('button', { name: 'アーティスト' }).count()).toBe(0)
  await page.goto('/campaigns/nobody')
  await notFound(page)

  const reconnect = await serviceAway(page)
  await page.goto('/campaigns/campaign-13')
  await page.getByRole('alert').waitFor()
  expect(await page.getByText(/開催までお待ちください|開催期間|404/).count()).toBe(0)
  await reconnect()
  await page.getByText('開催までお待ちください').waitFor()
})

const solo = serveBuild({ QUOREL_TENANT: 'solo', QUOREL_ARTIST_ID: demoUids.artist })

test("with one artist, every page with a tab bar shows that artist's, also as the first", async () => {
  for (const path of ['/notifications', '/campaign-events', '/pickup']) {
    const page = await openAs('fan', solo.address + path)
    await tab(page, 'ストア').waitFor()
    await page.locator('.bottomNavigation img').waitFor()
  }
})
