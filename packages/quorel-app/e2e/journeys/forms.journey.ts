/*
 * Fills in forms as an artist, a fan and a newcomer, and checks both what the page says and what
 * the service holds afterwards. The tests look for messages at the right field, uploads that hold
 * up sending, and changes made elsewhere while a form is open. For the latter, a form is loaded
 * first, the record is then changed by a direct request or in a second window, and the form is
 * sent last. That order matters, since a form loaded after the change would have nothing to
 * reconcile.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, openBrowser, press } from '../browser'
import { askService, slowAnswer, watchOperations } from '../service'
import { upload } from '../steps/console'
import { agree, box, button, chooseFile, comment, group, inDialog, see } from '../steps/page'

const { openAs } = openBrowser()

/**
 * The keys serve twice: as the value stored for the language and as the name of the test run.
 */
const texts = {
  'ja-JP': {
    name: 'アイテム名',
    note: '注意事項',
    other: 'チケット内容',
    submit: '保存する',
    failed: '入力内容に誤りがあります。',
  },
  'en-US': {
    name: 'Item name',
    note: 'Notes',
    other: 'Ticket content',
    submit: 'Save',
    failed: 'An error has occurred. Please check what you entered.',
  },
}

/**
 * Reads the message through aria-describedby, so a text that merely stands near the field does not
 * count. With no such attribute the lookup finds nothing and the text is undefined.
 */
const errorOf = (page: Page, label: string) =>
  box(page, label).evaluate((input) => ({
    invalid: input.getAttribute('aria-invalid'),
    text: document.getElementById(input.getAttribute('aria-describedby') ?? '')?.textContent,
  }))

test.each(Object.entries(texts))('a form with groups tells what is wrong (%s)', async (language, labels) => {
  const { name, note, other, submit, failed } = labels
  // An address of the same origin is open before the form is, so the language can be written to
  // local storage before the form's page loads and reads it.
  const page = await openAs('artist', '/robots.txt')
  await page.evaluate((value) => localStorage.setItem('CapacitorStorage.lang', value), language)
  await page.goto('/console/items/console-door/edit')
  const inputs = [name, note, other].map((label) => box(page, label))
  const messages = page.locator('.MuiSnackbar-root')

  // The service refuses with a nested path, metadata, ticket, note, and the form has to find the
  // matching field for it.
  await control('graphql/fail', {
    field: 'artistUpdateItem',
    details: [{ path: ['metadata', 'ticket', 'note'], type: 'any.invalid', message: 'Too rude' }],
  })
  for (const input of inputs) await input.fill('x')
  await press(page, submit)
  await see(page, 'Too rude')
  expect(await errorOf(page, note)).toEqual({ invalid: 'true', text: 'Too rude' })
  expect((await errorOf(page, other)).invalid).toBe('false')
  // A message that has found its field is not repeated in the snackbar.
  expect(await messages.count()).toBe(0)

  // Typing in the field is enough to clear the service's message; nothing is sent in between.
  await box(page, note).fill('y')
  await page.getByText('Too rude').waitFor({ state: 'detached' })

  // Three fields are wrong at once now, yet one common message appears, not three.
  for (const input of inputs) await input.fill('')
  await press(page, submit)
  await see(messages, failed)
  expect(await messages.count()).toBe(1)
})

test('files are chosen, taken back and sent with a form', async () => {
  const page = await openAs('artist', '/console/items/create/video')
  const sent = watchOperations(page)
  const send = page.locator('form button[type=submit]')
  const [picture, gallery] = [group(page, 'サムネイル画像を追加'), group(page, '1/30')]
  await box(page, 'アイテム名').fill('映像')
  await box(page, 'アイテム説明').fill('説明')
  await press(page, '有料アイテム')
  // The screen shows no title over this field.
  await box(page, '価格').fill('1200')

  // A file of the wrong type is turned down with a hint, after which the same field still takes a
  // picture.
  await chooseFile(picture, 'notes.txt')
  await see(page, /PNG.*のみ/)
  await chooseFile(picture, 'first.png')
  await button(picture, '閉じる').click()
  await picture.getByRole('img').waitFor({ state: 'detached' })
  await chooseFile(picture, 'second.png')
  await picture.getByRole('img').waitFor()
  await chooseFile(gallery, 'third.jpg')
  await gallery.getByRole('img').waitFor()

  // The promise's resolver is kept outside, so the test itself decides when the upload may go on.
  let carryOn = () => {}
  const halted = new Promise<void>((resolve) => {
    carryOn = resolve
  })
  // Holds back requests that name an mp4 file; the pictures' names end differently and pass.
  await page.route(/name=[^&]*\.mp4/, (route) => halted.then(() => route.continue()))
  await chooseFile(group(page, '動画を追加'), 'film.mp4')
  // During the upload neither a second file nor the form can be sent on its way.
  await expect.poll(() => button(group(page, '動画を追加'), 'ファイルを選択').isDisabled()).toBe(true)
  expect(await send.isDisabled()).toBe(true)
  carryOn()
  // The click waits until the button is enabled, that is, until the released upload has been dealt
  // with.
  await send.click()
  await inDialog(page, '作成する').click()
  await see(page, 'アイテムが発行されました')
  expect(sent.variablesOf('CreateResource')).toMatchObject([
    { filePath: expect.stringMatching(/^tmp\/\d+\.mp4$/) },
  ])
  // A partial match ignores surplus properties, so that this one is absent needs a check of its
  // own.
  expect(sent.variablesOf('CreateAcceptedItem')[0]).not.toHaveProperty('inputs.thumbnailBack')
  // The price typed as text arrives as the number 1200. The files arrive as temporary paths, and
  // the resource as an id that is not empty.
  expect(sent.variablesOf('CreateAcceptedItem')).toMatchObject([
    {
      inputs: {
        price: 1200,
        thumbnail: expect.stringMatching(/^tmp\/\d+\.png$/),
        images: [{ tmpPath: expect.stringMatching(/^tmp\/\d+\.jpg$/) }],
        resourceId: expect.stringMatching(/./),
      },
    },
  ])
})

test('a picture that is taken back is missed at its field', async () => {
  const page = await openAs('artist', '/console/events/create')
  const form = page.locator('form')
  await upload(form)
  await button(form, '閉じる').click()
  await see(form, 'アップロードエラー')
})

test('a date that is not understood stays in its field, and the stored one in the record', async () => {
  // Asks the service directly, so the comparison does not rest on what the form displays.
  const read = () => askService('artist', '{ mission(id: "mission-coming") { startedAt expiredAt } }')
  const before = await read()
  const page = await openAs('artist', '/console/missions/mission-coming/edit', desktop)
  const sent = watchOperations(page)
  // There is no 30 February. The text is put into the usual shape, 2030/02/30, but not moved on to
  // a day in March.
  await box(page, '開始日時').fill('2030/2/30 10:00')
  // Takes the last character off the stored date, which leaves an unfinished text in the second
  // field.
  await box(page, '終了日時').press('End')
  await box(page, '終了日時').press('Backspace')
  for (const name of ['開始日時', '終了日時'])
    await see(page.locator('form'), `${name}は有効な日付と時刻を入力してください。`)
  expect(await box(page, '開始日時').inputValue()).toBe('2030/02/30 10:00')
  // Enter tries the way to send that needs no button; the empty list of mutations shows that it is
  // closed too.
  await box(page, '開始日時').press('Enter')
  expect(await button(page, '更新する').isDisabled()).toBe(true)
  expect(sent.mutations()).toEqual([])
  expect(await read()).toEqual(before)

  // An emptied start is stored as null, not left as it was. The end is read as Japanese time:
  // 10:00 at +09:00 is 01:00 UTC.
  await box(page, '開始日時').fill('')
  await box(page, '終了日時').fill('2099/1/2 10:00')
  await press(page, '更新する')
  await see(page, 'ミッションの変更を保存しました')
  expect(await read()).toEqual({
    mission: { startedAt: null, expiredAt: Date.parse('2099-01-02T10:00+09:00') },
  })
})

test.each([
  ['/setting/personalInfo', '登録'],
  ['/setting/deliveryInfo', '登録'],
])('%s saves a name without undoing the address of another device', async (path, submit) => {
  const read = () => askService<{ user: object }>('fan', '{ user { fullName address { city line1 } } }')
  const page = await openAs('fan', path)
  const [name, city, line] = ['fullName', 'city', 'line1'].map((field) => page.locator(`[name="${field}"]`))
  // The stored name must have arrived before the address is changed behind the form's back;
  // otherwise the form might load the new address.
  await expect.poll(() => name!.inputValue()).not.toBe('')
  // Plays the other device. It sends a whole address, so line1 goes back to 1-1 with each call.
  const move = (place: string) =>
    askService(
      'fan',
      'mutation Move($to: UserDeliveryInput!) { updateUserDeliveryInfo(inputs: $to) { id } }',
      {
        to: {
          address: { postalCode: '5300001', prefecture: '大阪府', city: place, line1: '1-1', line2: '' },
        },
      },
    )
  await move('大阪市')
  // The spaces around the name are to be trimmed. The address was not touched in the form, so the
  // city set by the other device must survive the save.
  await name!.fill(` ${path} `)
  await press(page, submit)
  await see(page, /登録しました|保存しました|更新しました/)
  expect(await read()).toEqual({ user: { fullName: path, address: { city: '大阪市', line1: '1-1' } } })

  // Loads the form afresh, so that it now starts from 大阪市 before the city moves once more.
  await page.goto(path)
  await expect.poll(() => city!.inputValue()).toBe('大阪市')
  await move('堺市')
  // Changing line1 touches the address that has moved to 堺市 meanwhile. The first press therefore
  // reports the change and stores nothing: city and line1 are still those of the other device.
  await line!.fill('2-2')
  await press(page, submit)
  await see(page.locator('form'), '「堺市」に変更されています')
  expect(await read()).toMatchObject({ user: { address: { city: '堺市', line1: '1-1' } } })
  // A second press after the warning counts as consent, and the form's own values win: 大阪市 and
  // 2-2.
  await press(page, submit)
  await see(page, /登録しました|保存しました|更新しました/)
  expect(await read()).toMatchObject({ user: { address: { city: '大阪市', line1: '2-2' } } })
})

test('what is typed once a form is sent is no part of it', async () => {
  const path = '/console/missions/mission-no-picture/edit'
  const page = await openAs('artist', path, desktop)
  const title = box(page, 'タイトル')
  await title.fill('新しい名前')
  // The query is held back from here, which keeps the save under way while more is typed.
  const reading = await slowAnswer(page, 'ConsoleMissionEdit')
  await title.press('Enter')
  await reading.asked
  // Focus and inserted text do not wait for the field to be editable, as fill would, so the keys
  // arrive in the middle of the save.
  await title.evaluate((input) => input.focus())
  await page.keyboard.insertText('と半分')
  reading.release()
  await see(page, 'ミッションの変更を保存しました')
  expect(await askService('artist', '{ mission(id: "mission-no-picture") { title } }')).toEqual({
    mission: { title: '新しい名前' },
  })
})

test('who corrects what the service has stored in another spelling is not asked about it', async () => {
  const page = await openAs('new', '/setting/bank')
  const [branch, code, holder] = ['branchName', 'branchCode', 'accountHolderName'].map((name) =>
    page.locator(`[name=${name}]`),
  )
  await page.locator('[name=bankName]').fill('みなと銀行')
  await page.locator('[name=accountNumber]').fill('1234567')
  await branch!.fill('港')
  // Typed in full-width digits and, below, with a trailing space; the service keeps 123 and ミナト.
  // The form still stands open, so its spelling differs from the stored one.
  await code!.fill('１２３')
  await holder!.fill('ミナト ')
  const save = page.locator('form button[type=submit]')
  await save.click()
  await see(page, '振込先口座情報を登録しました。')
  await branch!.fill('北港')
  await save.click()
  // The success message has been shown once already and would prove nothing for the second save,
  // so the stored record is asked until it agrees.
  await expect
    .poll(() => askService('new', '{ user { bank { branchName branchCode accountHolderName } } }'))
    .toEqual({ user: { bank: { branchName: '北港', branchCode: '123', accountHolderName: 'ミナト' } } })
})

test('types of an item that two windows add and rename are all there, and only one that both rename is asked about', async () => {
  const path = '/console/items/hinata-collection-4-item-8/edit'
  const [first, second] = [await openAs('artist', path, desktop), await openAs('artist', path, desktop)]
  const names = (page: Page) =>
    box(page, 'SKU値').evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value))
  async function save(page: Page) {
    await press(page, '保存する')
    await see(page, 'アイテムの変更を保存しました')
  }
  // The second window must have its fields before the first one saves, or it would start from the
  // new list.
  await box(second, 'SKU値').first().waitFor()
  const before = await names(second)
  await press(first, '追加')
  await box(first, 'SKU値').last().fill('新しい種類')
  await save(first)
  // This window knows nothing of the added type. Its save must rename the first one without
  // removing what the other window added.
  await box(second, 'SKU値').first().fill('改名')
  await save(second)

  await first.goto(path)
  await second.goto(path)
  for (const page of [first, second])
    await expect.poll(() => names(page)).toEqual(['改名', ...before.slice(1), '新しい種類'])
  await box(first, 'SKU値').first().fill('左')
  await save(first)
  // Both windows start from 改名 and rename the same type, which cannot be merged.
  await box(second, 'SKU値').first().fill('右')
  // Pressed directly instead of through save, since a question is expected here and not the
  // success message; the second attempt then stores 右.
  await press(second, '保存する')
  await see(second.locator('form'), '「左」に変更されています')
  await save(second)
  await second.goto(path)
  await expect.poll(() => names(second)).toEqual(['右', ...before.slice(1), '新しい種類'])
})

test('a form whose thing was deleted elsewhere says so and keeps its text', async () => {
  const path = '/console/missions/mission-coming/edit'
  const page = await openAs('artist', path, desktop)
  await box(page, 'タイトル').fill('まだここにある')
  await askService('artist', 'mutation { deleteMission(id: "mission-coming") { id } }')
  await press(page, '更新する')
  await see(page, /すでに削除されています。/)
  // The typed text stays in the field so that it can still be copied, and no dialog covers it.
  expect(await box(page, 'タイトル').inputValue()).toBe('まだここにある')
  expect(await page.getByRole('dialog').count()).toBe(0)
})

test('deleting what another window has deleted is no failure', async () => {
  const missions = await openAs('artist', '/console/missions', desktop)
  const link = missions.getByRole('link', { name: '編集' }).first()
  const path = (await link.getAttribute('href')) ?? ''
  // Finds the article by the address read above. The first edit link would point to the next
  // mission once this one has gone.
  const mission = missions.getByRole('article').filter({ has: missions.locator(`[href="${path}"]`) })
  // The address splits into an empty part, console, missions, the id and edit, so index 3 is the
  // id.
  await askService('artist', `mutation { deleteMission(id: "${path.split('/')[3]}") { id } }`)
  await button(mission, '削除').click()
  await agree(missions, '削除する')
  await see(missions, 'ミッションを削除しました')
  await mission.waitFor({ state: 'detached' })

  const item = 'hinata-collection-1-item-2'
  // The alias gives the reply a short key; the id is needed to delete this very comment behind the
  // page's back.
  const { sent } = await askService<{ sent: { id: string } }>(
    'fan',
    `mutation { sent: createItemComment(id: "${item}", inputs: { content: "すぐ消す" }) { id } }`,
  )
  const page = await openAs('fan', `/${item}/comments`)
  await comment(page, 'すぐ消す').waitFor()
  // The page still shows the comment, so its own deletion comes second, and it must report success
  // and remove the entry.
  await askService('fan', `mutation { deleteItemComment(id: "${item}", commentId: "${sent.id}") { id } }`)
  await button(comment(page, 'すぐ消す'), 'メニュー').click()
  await page.getByText('削除する', { exact: true }).click()
  await see(page, 'コメントを削除しました')
  await comment(page, 'すぐ消す').waitFor({ state: 'detached' })
})
