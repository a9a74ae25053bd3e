import type { Page, Route } from 'playwright-core'
import { beforeAll, expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import { control, moveTo, openBrowser, press } from '../browser'
import { askService, balanceOf, loseAnswer, overload, slowAnswer, watchOperations } from '../service'
import { button, see } from '../steps/page'

const { openAs, expectFault } = openBrowser()

const unknown = '結果を確認できませんでした。'
const drawn = 'ガチャを引きました。'
const gachaPath = `/artists/${demoUids.artist}/gachas/hinata-gacha-2`

beforeAll(async () => {
  const charge = `mutation { chargePrepaidPoint(inputs: { prepaidPointId: "any", purchasablePrepaidPointId: "web-points-5000" }) { id } }`
  await askService('fan', charge)
})

/** The next sending of an operation meets this in the service's place. */
async function meet(page: Page, operation: string, fate: (route: Route) => Promise<void>) {
  for (const fault of ['ERR_FAILED', 'Failed to fetch', '429', 'gachaDetail']) expectFault(fault)
  let isMet = false
  await page.route('**/local/graphql', (route) => {
    if (isMet || route.request().postDataJSON().operationName !== operation) return route.fallback()
    isMet = true
    return fate(route)
  })
}
const neverArrives = (route: Route) => route.abort()

/** Gives the ms from now until it has happened. */
async function time(happens: Promise<unknown>) {
  const begun = performance.now()
  await happens
  return performance.now() - begun
}

async function draw(page: Page) {
  await page
    .getByRole('button', { name: /^(1回引く|もう一度回す$)/ })
    .first()
    .click()
  await press(page, '引く')
}

async function goLive() {
  const query = 'mutation { stream: createLiveStream(inputs: { isPremium: false }) { id } }'
  const { id } = (await askService<{ stream: { id: string } }>('artist', query)).stream
  await askService('artist', `mutation { startLiveStream(id: "${id}") { id } }`)
  const end = () => askService('artist', `mutation { endLiveStream(id: "${id}") { id } }`)
  return { path: `/live/${id}`, end }
}

async function writeTip(page: Page, text = 'がんばって') {
  await press(page, 'ポイントを送る')
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('textbox').fill(text)
  return { sheet, send: sheet.getByRole('button', { name: 'ポイントを送る' }) }
}

async function useTicket(page: Page) {
  await button(page, '担当者操作ボタン').press('Enter')
  await press(page, 'OK')
}

test('a ticket whose use never arrived holds up no queue', async () => {
  const page = await openAs('fan', '/ownedItems/ticket-pair')
  await press(page, 'チケットを表示する')
  await see(page, '2/2枚選択中')
  await meet(page, 'UseTickets', neverArrives)
  await useTicket(page)
  expect(await time(see(page, unknown))).toBeLessThan(5000)
  await page.getByRole('dialog').getByText('A-1').click()
  await useTicket(page)
  await see(page, 'チケットを使用済みにしました')
})

test('a login bonus that never arrived leaves the application to its user', async () => {
  await control('graphql/bonusDays', { daily: 2, consecutive: null })
  const page = await openAs('fan', '/robots.txt')
  await meet(page, 'obtainLoginBonus', neverArrives)
  await page.goto('/wallet/prepaidPoint/charge')
  await press(page, 'GETする')
  expect(await time(page.getByRole('dialog').waitFor({ state: 'detached' }))).toBeLessThan(5000)
  await control('graphql/bonusDays', { daily: null, consecutive: null })
})

test('a draw does not wait for its history, nor the word on a found one for the rest of its page', async () => {
  const page = await openAs('fan', gachaPath)
  const sent = watchOperations(page)
  await draw(page)
  await button(page, 'スキップ').click()
  await button(page, 'もう一度回す').waitFor()
  expect(sent.names().slice(0, sent.names().indexOf('RollGacha'))).not.toContain('PointMovements')

  await page.goto(gachaPath)
  await meet(page, 'RollGacha', async (route) => {
    await route.fetch()
    await route.abort()
  })
  const others = [await slowAnswer(page, 'ArtistLiveStream'), await slowAnswer(page, 'GachaHoldings')]
  await draw(page)
  await see(page, drawn)
  for (const { release } of others) release()
})

test('a draw that never arrived is not taken for the equal one a second before it', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', gachaPath)
  await draw(page)
  await button(page, 'スキップ').click()
  await button(page, 'もう一度回す').waitFor()
  await page.clock.install()
  await meet(page, 'RollGacha', neverArrives)
  await draw(page)
  while (!(await page.getByText(unknown).count())) await page.clock.runFor(500)
  expect([await page.getByText(drawn).count(), await balanceOf('fan')]).toEqual([0, before - 300])
})

test('a draw that never arrived is not taken for that of another gacha, made while it is looked for', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', gachaPath)
  await meet(page, 'RollGacha', neverArrives)
  const history = await slowAnswer(page, 'PointMovements')
  await draw(page)
  await history.asked
  await see(page, '結果を確認しています。')
  await moveTo(page, gachaPath.replace('gacha-2', 'gacha-6'))
  await draw(page)
  await button(page, 'もう一度回す').waitFor()
  history.release()
  await see(page, /の結果を確認できませんでした。/)
  expect(await balanceOf('fan')).toBe(before - 300)
})

test.each([
  ['waits for it, sees that they have joined', 'neon_parade', 'メンバーシップへの入会が完了しました。'],
  ['presses once more, sees that they have joined', 'kuma_bakery', 'メンバーシップへの入会が完了しました。'],
  ['opens the page anew, sees what they have', 'ryo_kanzaki', '年額コース入会中'],
] as const)('whoever joins on a slow line, never hears the answer and %s', async (way, artist, seen) => {
  const page = await openAs('fan', `/artists/${otherArtistUids[artist]}/membership/${artist}-standard`)
  await press(page, '確認画面に進む')
  const search = await slowAnswer(page, 'HeldMembership')
  await loseAnswer('startSubscription')
  await press(page, '加入する')
  await see(page, '結果を確認しています。')
  if (way.startsWith('opens')) {
    await press(page, '戻る')
    await press(page, '確認画面に進む')
  }
  if (!way.startsWith('waits')) await press(page, '加入する')
  search.release()
  await see(page.getByRole('main'), seen)
})

test('a draw that is turned away as too many draw says so at once, and is made with the next press', async () => {
  const before = await balanceOf('fan')
  const page = await openAs('fan', gachaPath)
  await meet(page, 'RollGacha', (route) => route.fulfill({ status: 429 }))
  await draw(page)
  expect(await time(see(page, '混み合っています。'))).toBeLessThan(3000)
  await draw(page)
  await button(page, 'スキップ').click()
  expect(await balanceOf('fan')).toBe(before - 300)
})

test('whoever has a tip in doubt watches on and writes, is told how it ended, and pays it once', async () => {
  const { path, end } = await goLive()
  const before = await balanceOf('fan')
  const page = await openAs('fan', path)
  const service = await overload(page, 'CreateLiveStreamComment')
  const { sheet, send } = await writeTip(page)
  await send.click()
  await press(page, '閉じる')
  await sheet.waitFor({ state: 'detached' })
  await see(page, '結果を確認しています。')
  await page.unrouteAll()
  await page.getByPlaceholder('コメントを入力', { exact: true }).fill('みえてます')
  await page.keyboard.press('Enter')
  await see(page.getByRole('log'), 'みえてます')
  await service.finish()
  await see(page, '先ほどの操作が完了しました。')
  expect(await balanceOf('fan')).toBe(before - 100)
  await end()
})

test('the sheet of a tip closes once its lost answer is found, unless another is being written', async () => {
  const { path, end } = await goLive()
  const page = await openAs('fan', path)
  for (const text of ['ひとつ', 'ふたつ']) {
    const { sheet, send } = await writeTip(page, text)
    const search = await slowAnswer(page, 'getOlderComments')
    await loseAnswer('createLiveStreamComment')
    await send.click()
    await see(page, '結果を確認しています。')
    if (text === 'ふたつ') await sheet.getByRole('textbox').fill('みっつ')
    search.release()
    if (text === 'ひとつ') await sheet.waitFor({ state: 'detached' })
  }
  await see(page, '先ほどの操作が完了しました。')
  expect(await page.getByRole('dialog').getByRole('textbox').inputValue()).toBe('みっつ')
  await end()
})
