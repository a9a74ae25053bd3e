import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { doublePress, expectFault, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { button, drawAll, fileDialog } from '../steps/page'

const { openAs } = openBrowser()

const follow = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).click()
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).waitFor()
const name = (page: Page) => page.getByLabel('ユーザーネーム')
const tickets = (page: Page) => page.locator('main a[href^="/ownedItems/"]')
const rankings = (page: Page) => page.locator('main a[href$="/ranking"]')

async function choosePicture(page: Page, file: string, mimeType: string) {
  const buffer = await page.screenshot()
  await (await fileDialog(button(page, 'プロフィール画像を変更'))).setFiles({ name: file, mimeType, buffer })
}

const dress = (avatarItemId: string | null, wallpaperItemId: string | null) =>
  askService(
    'fan',
    'mutation ($inputs: UpdateCustomProfileInput) { updateCustomProfile(inputs: $inputs) { id } }',
    {
      inputs: { avatarItemId, wallpaperItemId },
    },
  )

/** Counts the sounds that the page has started and not stopped. */
async function listenTo(page: Page) {
  const started = await page.evaluateHandle(() => {
    const elements = new Set<HTMLMediaElement>()
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      elements.add(this)
      this.loop = true
      return play.call(this)
    }
    return elements
  })
  return () => started.evaluate((all) => [...all].filter(({ paused, muted }) => !paused && !muted).length)
}

async function switchSound(page: Page, label: string, checked: boolean) {
  await press(page, '音声')
  await page.getByRole('menuitemcheckbox', { name: label, checked }).click()
}

async function openPicker(page: Page, entry: string) {
  await press(page, 'カスタムプロフィール編集')
  await follow(page, entry)
}

async function pick(page: Page, picture: string) {
  const tile = page.getByRole('button').filter({ has: page.locator(`img[src*="${picture}"]`) })
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 2000)
      return tile.count()
    })
    .toBeGreaterThan(0)
  await tile.first().click()
  await page.getByText('選択中').waitFor()
}

test('a wrong name, account id or picture is refused with its own text', async () => {
  const page = await openAs('fan', '/myProfile/edit')
  const sent = watchOperations(page)
  const accountId = page.getByLabel('アカウントID')
  const refused = async (text: RegExp) => {
    await press(page, '完了')
    await page.locator('main').getByText(text).waitFor()
  }

  await name(page).fill('あ'.repeat(51))
  await refused(/ユーザーネーム.*50/)
  await name(page).fill('あ'.repeat(50))
  await accountId.fill('akari-2')
  await refused(/アカウントID.+/)
  await choosePicture(page, 'moving.gif', 'image/gif')
  await page.getByText('拡張子はPNG, JPEG, HEICのみ').waitFor()
  expect(sent.count('UpdateMyProfileEdit')).toBe(0)

  await accountId.fill('member_1')
  await refused(/このアカウントIDは既に使われています。/)
  expect(sent.variablesOf('UpdateMyProfileEdit')).toMatchObject([
    { updateUserProfileInputs: { avatarPath: null } },
  ])
})

test('a new name and picture outlast a late answer, a lost one and a reload', async () => {
  const page = await openAs('fan', '/myProfile')
  await heading(page, 'あかり')
  const sent = watchOperations(page)
  const late = await slowAnswer(page, 'MyProfileEdit')
  await askService('fan', 'mutation { updateUserProfile(inputs: { introduction: "別の端末から" }) { id } }')
  await follow(page, 'プロフィールを編集')
  await name(page).fill('ひかり')
  await choosePicture(page, 'me.png', 'image/png')
  const uploaded = page.locator('main img[src*="tmp"]')
  await uploaded.waitFor()
  late.release()
  await expect.poll(() => page.getByLabel('自己紹介').inputValue()).toBe('別の端末から')

  await loseAnswer('updateUserProfile')
  expectFault('Failed to fetch')
  await doublePress(button(page, '完了'))
  await page.getByRole('alert').waitFor()
  expect(sent.count('UpdateMyProfileEdit')).toBe(1)
  expect(await name(page).inputValue()).toBe('ひかり')

  await press(page, '完了')
  await page.getByText('プロフィールを更新しました。').waitFor()
  await heading(page, 'ひかり')
  await uploaded.waitFor()
  await page.reload()
  await heading(page, 'ひかり')
  await uploaded.waitFor()
})

test('a page that is opened again during a save stays open after it', async () => {
  const page = await openAs('new', '/myProfile')
  const late = await slowAnswer(page, 'UpdateMyProfileEdit')
  await follow(page, 'プロフィールを編集')
  await name(page).fill('はじめ')
  await press(page, '完了')
  await late.asked
  await press(page, '閉じる')
  await follow(page, 'プロフィールを編集')
  await page.getByLabel('自己紹介').fill('書きかけ')
  late.release()
  await page.getByText('プロフィールを更新しました。').waitFor()
  await expect.poll(() => name(page).inputValue()).toBe('はじめ')
  expect(await page.getByLabel('自己紹介').inputValue()).toBe('書きかけ')
})

test('a profile is saved also when the account cannot be read again', async () => {
  const page = await openAs('new', '/myProfile/edit')
  await name(page).fill('はじめ')
  expectFault('ERR_FAILED')
  expectFault('network-request-failed')
  await page.route('**/accounts:lookup*', (route) => route.abort())
  await press(page, '完了')
  await page.getByText('プロフィールを更新しました。').waitFor()
  await page.waitForURL('**/myProfile')
})

test('the picked wallpaper and avatar show, and their sounds play until the page is left', async () => {
  await dress('owned-avatar-silent', null)
  const page = await openAs('fan', '/myProfile')
  const sent = watchOperations(page)
  const sounding = await listenTo(page)

  await openPicker(page, '背景を変更')
  await page.getByText('背景が設定されていません').waitFor()
  expect(await button(page, '決定').isDisabled()).toBe(true)
  await pick(page, 'owned-wallpaper-sound')
  await doublePress(button(page, '決定'))
  await press(page, '音声を再生')
  await expect.poll(sounding).toBe(1)
  expect(sent.variablesOf('UpdateCustomProfile')).toEqual([
    { updateCustomProfileInputs: { wallpaperItemId: 'owned-wallpaper-sound' } },
  ])

  await openPicker(page, 'キャラクターを変更')
  await page.getByText('設定中').waitFor()
  expect(await sounding()).toBe(0)
  await pick(page, 'profile-avatar-protected')
  await press(page, '決定')
  await page.locator('#avatar-img[src*="profile-avatar-protected"]').waitFor()
  await page.locator('main img[src*="owned-wallpaper-sound"]').waitFor()

  await switchSound(page, '背景', false)
  await switchSound(page, 'アバター', false)
  await expect.poll(sounding).toBe(2)
  await switchSound(page, '背景', true)
  await expect.poll(sounding).toBe(1)
  await switchSound(page, '背景', false)
  await follow(page, 'プロフィールを編集')
  await name(page).waitFor()
  expect(await sounding()).toBe(0)
})

test('a protected wallpaper starts muted after its licence; nothing else fetches the player', async () => {
  await dress('owned-avatar-voice', 'profile-wallpaper-1')
  const page = await openAs('fan', '/myProfile')
  await button(page, '音声を再生').waitFor()
  const fetched = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  expect(fetched.filter((address) => /(plain|streaming)Player|\/drm\//.test(address))).toEqual([])

  await openPicker(page, '背景を変更')
  await pick(page, 'profile-wallpaper-protected')
  const [licence] = await Promise.all([page.waitForRequest('**/drm/widevine'), press(page, '決定')])
  expect(licence.headers().authorization).toMatch(/^Bearer \S+/)
  const film = page.locator('video')
  await expect
    .poll(() => film.evaluate((video: HTMLVideoElement) => video.muted && video.currentTime > 0))
    .toBe(true)
})

test('a picker saves nothing before it knows the choice; clearing then makes the profile plain', async () => {
  await dress('owned-avatar-voice', null)
  const page = await openAs('fan', '/myProfile')
  await page.locator('#avatar-img').waitFor()
  const comeBack = await serviceAway(page)
  await openPicker(page, 'キャラクターを変更')
  await page.locator('main').getByRole('alert').waitFor()
  expect(await page.getByText('アバターが設定されていません').count()).toBe(0)
  expect(await button(page, '決定').isDisabled()).toBe(true)

  await comeBack()
  await press(page, '選択を解除')
  await page.getByText('アバターが設定されていません').waitFor()
  await press(page, '決定')
  await heading(page, '月間ランキング')
  expect(await button(page, 'カスタムプロフィール編集').count()).toBe(0)
})

test('each filter shows its tickets, and a card opens its variant', async () => {
  const page = await openAs('fan', '/myProfile')
  await follow(page, '一覧へ')
  await press(page, '開催済')
  await expect
    .poll(() => tickets(page).allTextContents())
    .toEqual([expect.stringContaining('春の個展 入場券')])
  await press(page, '開催中')
  await expect.poll(() => tickets(page).first().textContent()).toContain('公演チケット')
  await drawAll(page)
  expect(
    await tickets(page)
      .filter({ hasText: /春の個展|2DAYS 通し券/ })
      .count(),
  ).toBe(0)

  await press(page, '開催予定')
  const stand = tickets(page).filter({ hasText: 'スタンド席' })
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 9000)
      return stand.count()
    })
    .toBe(1)
  await expect.poll(() => tickets(page).filter({ hasText: '2DAYS 通し券' }).count()).toBe(2)
  await stand.click()
  await page.waitForURL('**/ownedItems/**')
  expect(page.url()).toContain('/ownedItems/profile-ticket-through?skuId=sku2-profile-ticket-through')
  await page.goBack()
  await page.getByRole('button', { name: '開催予定', pressed: true }).waitFor()
})

test('an empty first page of events is looked past, and a failure is not "no tickets"', async () => {
  const page = await openAs('member', '/myRanking')
  const sent = watchOperations(page)
  await page.goto('/myProfile')
  await tickets(page).filter({ hasText: '春の個展 入場券' }).waitFor()
  expect(sent.variablesOf('MyProfile').map((asked) => asked.fetchMyPreSaleEvents)).toEqual([false, true])

  await follow(page, '一覧へ')
  await heading(page, 'イベントチケット')
  const comeBack = await serviceAway(page)
  await press(page, '開催中')
  await page.locator('main').getByRole('alert').waitFor()
  expect(await page.getByText('イベントチケットはありません').count()).toBe(0)
  await comeBack()
  await page.getByText('イベントチケットはありません').waitFor()
})

test('a tab of the ranking shows only its own period, and only active rankings', async () => {
  const page = await openAs('fan', '/myRanking')
  await expect.poll(() => rankings(page).count()).toBe(4)
  expect(await rankings(page).filter({ hasText: 'こぐまベーカリー' }).textContent()).toMatch(/---.*未参加/)
  const monthly = await rankings(page).first().textContent()

  const comeBack = await serviceAway(page)
  await press(page, '総合')
  await page.locator('main').getByRole('alert').waitFor()
  expect(await rankings(page).count()).toBe(0)
  await comeBack()
  await expect.poll(() => rankings(page).count()).toBe(4)
  expect(await rankings(page).first().textContent()).not.toBe(monthly)
  expect(await page.getByText('集計期間').count()).toBe(0)

  await rankings(page).first().click()
  await expect.poll(() => pathOf(page)).toMatch(/^\/artists\/artist0+\/ranking$/)
})
