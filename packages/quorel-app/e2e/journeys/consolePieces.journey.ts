/*
 * Checks console forms, a picker, an export and a filter against refusals, lost answers, repeated
 * presses and changes made elsewhere. The tests arrange a fault through control, loseAnswer or
 * changeAnswer before the press that meets it. They then read the page for what the user keeps and
 * use watchOperations to see which requests went out, so the watcher has to be started before the
 * presses it should count.
 */
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import { address } from '../server'
import { askService, changeAnswer, loseAnswer, watchOperations } from '../service'
import { createCollections } from '../steps/console'
import { agree, button, closed, drawAll, fromMenu, inDialog, see } from '../steps/page'

const { openAs } = openBrowser()

test('a form keeps what was typed through a refusal and a lost answer, saves once and leaves', async () => {
  const [list, field] = ['/console/officialInformations', 'artistUpdateOrganizationNotification']
  const path = `${list}/hinata-notice-2/edit`
  const page = await openAs('artist', path)
  const title = page.getByRole('textbox').first()
  async function save() {
    await press(page, 'この内容で変更する')
    await inDialog(page, '変更する').click()
  }

  // This value is refused on the field title, so the error has to mark an input and not merely
  // appear as a message. The dialog must close first for the marked field to be reachable.
  await title.fill('Hello')
  await control('graphql/fail', {
    field,
    details: [{ path: ['title'], type: 'any.invalid', message: 'Too plain' }],
  })
  await save()
  await closed(page)
  await page.locator('[aria-invalid=true]').waitFor()
  expect(await title.inputValue()).toBe('Hello')

  await title.fill('Hello all')
  await loseAnswer(field)
  await save()
  await see(page, '結果を確認できませんでした。')
  expect(pathOf(page)).toBe(path)

  // Watching starts after the refused and the lost save, so the count of one covers just the
  // confirmation that is pressed again in the dialog still open.
  const sent = watchOperations(page)
  await agree(page, '変更する')
  await page.waitForURL(`**${list}`)
  await see(page, '変更しました')
  expect(sent.count('ArtistUpdateOrganizationNotification')).toBe(1)
  // Opening the record again reads the text back from the saved article, where before it was only
  // what the form held.
  await fromMenu(page.getByRole('article').filter({ hasText: 'Hello all' }), '編集')
  await expect.poll(() => title.inputValue()).toBe('Hello all')
})

test('a picker pages, and keeps its choice after a refusal', async () => {
  await createCollections(35)
  const page = await openAs('artist', '/console/events/event-draft')
  await page.getByRole('tab').last().click()
  const rows = page.getByRole('dialog').getByRole('checkbox')
  await press(page, '追加')
  await rows.first().click()
  await drawAll(page)
  // The count before further rows load is also the index of the first row of the next page. With
  // 20 rows, index 19 is the last loaded one and index 20 exists only once the next page arrives.
  // The choice thus spans the border between two pages.
  const firstPage = await rows.count()
  await rows.nth(firstPage - 1).click()
  await rows.nth(firstPage).click()
  const picked = await page.getByRole('checkbox', { checked: true }).getByRole('heading').allTextContents()
  // The button's name carries the number of chosen rows, so finding it with 3 before the refusal
  // and pressing it again afterwards shows that the choice was kept.
  const add = page.getByRole('dialog').getByRole('button', { name: /追加.*3/ })
  await control('graphql/fail', { field: 'artistAddCollectionsToEvent', userMessage: 'Not now' })
  await add.click()
  await see(page, 'Not now')
  const sent = watchOperations(page)
  await doublePress(add)
  await closed(page)
  expect(picked).toHaveLength(3)
  for (const title of picked) await see(page, title)
  expect(sent.mutations()).toHaveLength(1)
  // Opened anew, the picker must start empty. Drawing the remaining rows first matters, since a
  // leftover tick on a later page would otherwise go unnoticed.
  await press(page, '追加')
  await rows.first().waitFor()
  await drawAll(page)
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(0)
})

test('every export asks anew, and one without an address says so', async () => {
  const page = await openAs('artist', '/console/users')
  // One entry is taken for each answer: the first export gets a file address, the second gets
  // null. After the double press one entry is left, which proves that the two presses asked for a
  // single export.
  const addresses = [`${address}/members.csv`, null]
  await page.route('**/members.csv', (route) => route.fulfill({ body: 'name' }))
  await changeAnswer(page, 'ArtistExportCustomersCsv', (data: { artistExportCustomersCsv: object }) =>
    Object.assign(data.artistExportCustomersCsv, { csvUrl: addresses.shift() }),
  )
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    doublePress(button(page, 'CSVエクスポート')),
  ])
  expect([download.suggestedFilename(), addresses.length]).toEqual(['members.csv', 1])
  await press(page, 'CSVエクスポート')
  await see(page, 'エラーが発生しました')
})

test('a second tap on a type of posts shows all again, and one on "all" what is new', async () => {
  const page = await openAs('artist', '/console/posts')
  const links = page.locator('.MuiCard-root a[href*="-post-"]')
  // Several links in a card can lead to the same post, so the last part of each address is
  // collected in a Set, which removes repeats and keeps the order on the page.
  const posts = async () => [
    ...new Set(
      await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')?.split('/').pop())),
    ),
  ]
  const sent = watchOperations(page)
  await expect.poll(async () => (await posts()).length).toBeGreaterThan(2)
  const firstOfAll = (await posts()).slice(0, 3)
  await press(page, '動画')
  // The request is checked apart from the list: it shows that the type was really asked for, while
  // the changed first three posts show that the answer was drawn.
  await expect.poll(() => sent.variablesOf('ConsolePost').at(-1)?.resourceType).toBe('video')
  await expect.poll(async () => (await posts()).slice(0, 3)).not.toEqual(firstOfAll)
  await press(page, '動画')
  await expect.poll(async () => (await posts()).slice(0, 3)).toEqual(firstOfAll)
  // Created through the service and not in this page, so the page cannot know of the post until
  // pressing "all" makes it ask again.
  await askService(
    'artist',
    'mutation { createPost(inputs: { content: "別の端末から", resourceType: text }) { id } }',
  )
  await press(page, 'すべて')
  await page.getByText('別の端末から').waitFor()
})
