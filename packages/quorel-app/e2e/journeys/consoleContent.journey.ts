import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import {
  control,
  desktop,
  doublePress,
  expectFault,
  moveTo,
  openBrowser,
  pathOf,
  phone,
  press,
} from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { agree, box, button, drawAll, giveFile, group, inDialog, see } from '../steps/page'

const { openAs } = openBrowser()

const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

async function upload(page: Page, name: string) {
  await giveFile(button(page, name))
  await page.locator('img[src*="/v0/b/"]').waitFor()
}

const artistPath = async () =>
  `/artists/${(await askService<{ artist: { id: string } }>('artist', '{ artist { id } }')).artist.id}`

test('a quiz is created, won inside its area, and deleted', async () => {
  const page = await openAs('artist', '/console/missions', desktop)
  const sent = watchOperations(page)
  await press(page, '追加')
  await page.getByRole('link', { name: 'クイズ' }).click()
  await box(page, 'タイトル').fill('ホールのクイズ')
  await box(page, 'ミッション説明').fill('天井にあるものは?')
  await press(page, '指定あり')
  await press(page, 'MAPで指定する')
  await press(page, '検索')
  await page.getByRole('searchbox').fill('みどり')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: /みどりホール.*神宮前/ }).click()
  await press(page, '指定する')
  // The search has not tried to send the mission.
  expect(await page.getByRole('alert').count()).toBe(0)
  await box(page, '半径距離').fill('0')
  await see(page, '半径距離は1以上の値です。')
  await box(page, '半径距離').fill('50')
  await upload(page, 'ファイルを選択')
  await box(page, '回答').fill('月')

  expect(sent.count('ConsoleItems')).toBe(0)
  await press(page, '追加する')
  const { item } = await askService<{ item: { title: string } }>(
    'artist',
    '{ item(id: "console-unsold") { title } }',
  )
  await page.getByPlaceholder('アイテム名を入力して検索').fill(item.title)
  await page.getByRole('radio').filter({ hasText: item.title }).waitFor()
  await page.getByRole('radio').nth(1).waitFor({ state: 'detached' })
  await page.getByRole('radio').click()
  await press(page, '選択したアイテムを追加')

  await box(page, '開始日時').fill('2032/01/01 10:00')
  await box(page, '終了日時').fill('2031/01/01 10:00')
  await press(page, '作成する')
  await see(page, '終了日時は開始日時より後にしてください。')
  await box(page, '開始日時').fill('2020/01/01 10:00')
  await page.getByText('終了日時は開始日時より後にしてください。').waitFor({ state: 'hidden' })
  await loseAnswer('createMission')
  await doublePress(button(page, '作成する'))
  await see(page, 'ミッションを作成しました')
  await card(page, 'ホールのクイズ').getByText('開催中').waitFor()
  expect(await page.getByRole('article').first().textContent()).toContain('ホールのクイズ')
  expect(sent.count('CreateMission')).toBe(2)

  const id = (await page.getByRole('link', { name: '編集' }).first().getAttribute('href'))?.split('/')[3]
  const north = (metres: number) => ({ latitude: 35.6702 + metres / 111_000, longitude: 139.7027 })
  const fan = await openAs('fan', `/missions/${id}`, {
    ...phone,
    permissions: ['geolocation'],
    geolocation: north(70),
  })
  await see(fan, '特定エリアにいません')
  await fan.locator('img[src*="/v0/b/"]').waitFor()
  await fan.getByPlaceholder('答えを50文字以内で入力').fill('月')
  expect(await button(fan, '回答').isDisabled()).toBe(true)
  await fan.context().setGeolocation(north(30))
  await press(fan, '回答')
  await see(fan, 'ミッション達成！')
  expect(await askService('fan', '{ portfolio(id: "console-unsold") { number } }')).toEqual({
    portfolio: { number: 1 },
  })

  await loseAnswer('deleteMission')
  await button(card(page, 'ホールのクイズ'), '削除').click()
  await agree(page, '削除する')
  await card(page, 'ホールのクイズ').waitFor({ state: 'detached' })
  expect(sent.count('deleteMission')).toBe(1)
  for (const path of [`${id}/edit`, 'mizuki-mission-1/edit', 'create/item_collect']) {
    await page.goto(`/console/missions/${path}`)
    await see(page, '404')
  }
})

test('an edit keeps an answer without a picture, and what was typed when its answer is lost', async () => {
  const path = '/console/missions/mission-no-picture/edit'
  const page = await openAs('artist', path)
  const sent = watchOperations(page)
  await press(page, '更新する')
  await page.waitForURL('**/console/missions')
  expect(sent.count('UpdateMission')).toBe(0)

  await page.goto(path)
  await box(page, 'タイトル').fill('新しい合言葉')
  await loseAnswer('updateMission')
  await doublePress(button(page, '更新する'))
  await see(page, '結果を確認できませんでした。')
  expect(await page.getByText('ミッションの変更を保存しました').count()).toBe(0)
  expect([pathOf(page), await box(page, 'タイトル').inputValue()]).toEqual([path, '新しい合言葉'])
  expect(sent.count('UpdateMission')).toBe(1)

  await page.reload()
  await expect.poll(() => box(page, 'タイトル').inputValue()).toBe('新しい合言葉')
  expect(await box(page, '回答').inputValue()).toBe('星')
  await page.getByRole('switch', { name: 'クイズを設定しない' }).click()
  await press(page, '更新する')
  await see(page, 'ミッションの変更を保存しました')
  expect(await askService('fan', '{ mission(id: "mission-no-picture") { noAnswer } }')).toEqual({
    mission: { noAnswer: true },
  })
})

test('a fan sees a new notice, its edit and its deletion at the next visit', async () => {
  const fan = await openAs('fan', `${await artistPath()}/officialInformation`)
  await see(fan, 'メンバーシップのお知らせ')
  const page = await openAs('artist', '/console/officialInformations')
  const sent = watchOperations(page)
  await page.getByRole('link', { name: '追加' }).click()
  await page.getByRole('textbox').first().fill('ツアー決定')
  await box(page, '遷移先URL').fill('/events/festival')
  await press(page, '公開する')
  await agree(page, '公開する')
  await card(page, 'ツアー決定').waitFor()
  expect(sent.variablesOf('ArtistCreateOrganizationNotification')).toEqual([
    { inputs: { title: 'ツアー決定', body: '', link: '/events/festival', status: 'published' } },
  ])
  await fan.reload()
  await see(fan, 'ツアー決定')

  await button(card(page, 'ツアー決定'), 'メニュー').click()
  await page.getByRole('menuitem', { name: '編集' }).click()
  await page.getByRole('textbox').first().fill('ツアー延期')
  await press(page, 'この内容で変更する')
  await agree(page, '変更する')
  await card(page, 'ツアー延期').waitFor()
  expect(sent.count('ArtistUpdateOrganizationNotification')).toBe(1)
  await fan.reload()
  await see(fan, 'ツアー延期')

  // Within the application, so that the list is still stored at the next visit.
  await fan.locator('a[href$="/home"]').first().click()
  await fan.waitForURL('**/home')
  await button(card(page, 'ツアー延期'), 'メニュー').click()
  await page.getByRole('menuitem', { name: '削除' }).click()
  await agree(page, '削除する')
  await card(page, 'ツアー延期').waitFor({ state: 'detached' })
  expect(sent.count('ArtistArchiveOrganizationNotification')).toBe(1)
  await fan.locator('a[href$="/officialInformation"]').first().click()
  await fan.waitForURL('**/officialInformation')
  await see(fan, 'メンバーシップのお知らせ')
  await drawAll(fan)
  await fan.getByText('ツアー延期').waitFor({ state: 'detached' })
})

test('a notice whose answer is lost is published once, and an older namesake does not pass for it', async () => {
  const [title, operation] = ['公演のご案内', 'ArtistCreateOrganizationNotification']
  await askService(
    'artist',
    `mutation { artistCreateOrganizationNotification(inputs: { title: "${title}", status: published }) { id } }`,
  )
  const page = await openAs('artist', '/console/officialInformations')
  const sent = watchOperations(page)
  await card(page, title).waitFor()
  await page.getByRole('link', { name: '追加' }).click()
  await page.getByRole('textbox').first().fill(title)
  await press(page, '公開する')

  expectFault('ERR_FAILED')
  await page.route('**/local/graphql', (route) =>
    route.request().postDataJSON().operationName === operation ? route.abort() : route.fallback(),
  )
  await agree(page, '公開する')
  await see(page, '結果を確認できませんでした。')
  await page.unrouteAll()

  await loseAnswer('artistCreateOrganizationNotification')
  await button(page.getByRole('dialog'), '公開する').press('Enter')
  await expect.poll(() => card(page, title).count()).toBe(2)
  expect(sent.count(operation)).toBe(2)

  await loseAnswer('artistArchiveOrganizationNotification')
  await button(card(page, title).first(), 'メニュー').click()
  await page.getByRole('menuitem', { name: '削除' }).click()
  await agree(page, '削除する')
  await expect.poll(() => card(page, title).count()).toBe(1)
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a notice that is called like an older one is published with the line that was missing', async () => {
  const [title, operation] = ['本日の配信のお知らせ', 'ArtistCreateOrganizationNotification']
  await askService(
    'artist',
    `mutation { artistCreateOrganizationNotification(inputs: { title: "${title}", status: published }) { id } }`,
  )
  const page = await openAs('artist', '/console/officialInformations/create')
  const sent = watchOperations(page)
  await page.getByRole('textbox').first().fill(title)
  await press(page, '公開する')
  const comeBack = await serviceAway(page)
  await inDialog(page, '公開する').click()
  await see(page, 'ネットワークエラーが発生しました。')
  await comeBack()
  // A list that can't be read holds nothing up.
  await control('graphql/fail', { field: 'artistOrganizationOfficialNotifications' })
  await inDialog(page, '公開する').click()
  await expect.poll(() => card(page, title).count()).toBe(2)
  expect(sent.count(operation)).toBe(1)
})

test.each([
  ['published', '', '完了しました'],
  ['refused', '夜の部のご案内', '混み合っています'],
])(
  'a notice that is %s once its artist has gone back and forward leaves "%s" in the form',
  async (how, left, told) => {
    const page = await openAs('artist', '/console/officialInformations')
    const title = page.getByRole('textbox').first()
    await page.getByRole('link', { name: '追加' }).click()
    await title.fill('夜の部のご案内')
    await press(page, '公開する')
    const answer = await slowAnswer(page, 'ArtistCreateOrganizationNotification')
    await inDialog(page, '公開する').click()
    await answer.asked
    if (how === 'refused')
      await control('graphql/fail', { field: 'artistCreateOrganizationNotification', userMessage: told })
    await page.goBack()
    await title.waitFor({ state: 'detached' })
    await page.goForward()
    await expect.poll(() => title.inputValue()).toBe('夜の部のご案内')
    expect(await button(page, '公開する').isDisabled()).toBe(true)
    answer.release()
    await see(page, told)
    await expect.poll(() => title.inputValue()).toBe(left)
  },
)

test('a profile is saved step by step, and fans see it', async () => {
  const page = await openAs('artist', '/console/myProfile/edit')
  const sent = watchOperations(page)
  await box(page, 'アーティスト名').fill('星野ひなた☆')
  await box(page, 'アカウントID').fill('mizuki')
  await upload(page, '画像を変更する')
  const social = group(page, 'SNSリンク')
  await social.getByRole('button', { name: /^削除/ }).first().click()
  await social.getByRole('button', { name: /^削除/ }).first().click()
  await button(social, '追加する').click()
  await page.getByRole('dialog').getByText('Twitter').click()
  await box(page, 'Twitter').fill('javascript:alert(1)')
  await see(page, 'https:// で始まるURLを入力してください。')
  await box(page, 'Twitter').fill('https://example.com/hinata')
  await doublePress(button(page.getByRole('dialog'), '登録する'))
  await button(group(page, 'テキストリンク'), '追加する').click()
  await box(page, 'テキスト本文').fill('ツアー特設サイト')
  await box(page, 'リンク先URL').fill('https://example.com/tour')
  await doublePress(button(page.getByRole('dialog'), '登録する'))
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  const steps = [
    'UpdateArtistSns',
    'UpdateArtistProfileText',
    'UpdateArtistTextLink',
    'ArtistUpdateArtistProfile',
  ]
  const stepsSent = () => sent.names().filter((name) => steps.includes(name))
  await control('graphql/fail', { field: 'updateArtistTextLink', userMessage: '混み合っています' })
  await doublePress(button(page, '登録する'))
  await see(page, '混み合っています')
  expect(stepsSent()).toEqual(steps.slice(0, 3))
  await press(page, '登録する')
  await see(page, 'このアカウントIDは既に使われています。')
  expect(stepsSent().slice(3)).toEqual(steps)
  await box(page, 'アカウントID').fill('hinata_star')
  await press(page, '登録する')
  await see(page, 'プロフィールを登録しました')
  await moveTo(page, '/console/dashboard')
  await press(page, 'メニュー')
  await see(page.getByRole('dialog'), '星野ひなた☆')

  const fan = await openAs('fan', `${await artistPath()}/home`)
  await see(fan, '星野ひなた☆')
  await fan.locator('img[src*="/v0/b/"]').first().waitFor()
  await press(fan, 'プロフィールを見る')
  await fan.getByRole('link', { name: 'ツアー特設サイト' }).waitFor()
  expect(await fan.getByRole('link', { name: 'Twitter' }).getAttribute('href')).toBe(
    'https://example.com/hinata',
  )
  expect(await fan.getByRole('link', { name: 'Instagram' }).count()).toBe(0)
})
