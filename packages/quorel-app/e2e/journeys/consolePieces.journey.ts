import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import { serveTestPage } from '../serveTestPage'
import { loseAnswer, watchOperations } from '../service'

const { openAs } = openBrowser()
const served = serveTestPage('ConsolePiecesPage.tsx')
const open = () => openAs('artist', `${served.address}/console/myProfile/edit`)
const field = 'updateArtistProfileText'

test('a form keeps what was typed through a refusal and a lost answer, saves once and leaves', async () => {
  const page = await open()
  const text = page.getByRole('textbox')
  await text.fill('Hello')
  await control('graphql/fail', {
    field,
    details: [{ path: ['profileText'], type: 'any.invalid', message: 'Too plain' }],
  })
  await press(page, 'Save')
  await press(page, 'Yes')
  await page.getByText('Sure?').waitFor({ state: 'hidden' })
  await page.locator('[aria-invalid=true]').waitFor()

  await text.fill('Hello all')
  await loseAnswer(field)
  await press(page, 'Save')
  await press(page, 'Yes')
  await page.getByText('結果を確認できませんでした。').waitFor()
  expect(pathOf(page)).toBe('/console/myProfile/edit')

  const sent = watchOperations(page)
  await doublePress(page.getByRole('button', { name: 'Yes' }))
  await page.waitForURL('**/console/items')
  await page.getByText('Saved').waitFor()
  expect(sent.count('SaveProfile')).toBe(1)
  await expect.poll(() => text.inputValue()).toBe('Hello all')
})

test('a picker pages, and keeps its choice after a refusal', async () => {
  const page = await open()
  await press(page, 'Pick')
  const rows = page.getByRole('checkbox')
  await rows.first().click()
  const firstPage = await rows.count()
  await rows.last().click()
  await rows.nth(firstPage).click()
  await control('graphql/fail', { field, userMessage: 'Not now' })
  await press(page, 'Add 3')
  await page.getByText('Not now').waitFor()
  const sent = watchOperations(page)
  await doublePress(page.getByRole('button', { name: 'Add 3' }))
  // The untouched field follows its record.
  await expect.poll(() => page.getByRole('textbox').inputValue()).toBe('3 picked')
  expect(sent.count('SaveProfile')).toBe(1)
  await press(page, 'Pick')
  await rows.first().waitFor()
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(0)
})

test('every export asks anew, and one without an address says so', async () => {
  const page = await open()
  const addresses = [`${served.address}/members.csv`, null]
  await page.route('**/members.csv', (route) => route.fulfill({ body: 'name' }))
  await page.route('**/local/graphql', (route) =>
    route.request().postDataJSON().operationName === 'Members'
      ? route.fulfill({ json: { data: { file: { __typename: 'Csv', csvUrl: addresses.shift() } } } })
      : route.continue(),
  )
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    doublePress(page.getByRole('button', { name: 'Export' })),
  ])
  expect([download.suggestedFilename(), addresses.length]).toEqual(['members.csv', 1])
  await press(page, 'Export')
  await page.getByText('No file').waitFor()
})

test('a second tap on a type of posts shows all again', async () => {
  const page = await open()
  await press(page, '動画')
  await page.getByText('video').waitFor()
  await press(page, '動画')
  await page.getByText('all types').waitFor()
})
