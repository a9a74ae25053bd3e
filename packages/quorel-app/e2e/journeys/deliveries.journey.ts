import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, expectFault, openBrowser, press } from '../browser'
import { askService, loseAnswer, watchOperations } from '../service'
import { closed } from '../steps/page'

const { openAs } = openBrowser()

const path = '/console/deliveries'
const operation = 'ArtistMerchItemShipComplete'
const shipping = (...numbers: number[]) => ({ input: { deliveryItemIds: numbers.map((n) => `parcel-${n}`) } })

const row = (page: Page, number: number) => page.getByRole('row').filter({ hasText: `#0${200 + number}` })
const markButton = (page: Page) => page.getByRole('button', { name: '配送済みにする' })

// The time of shipping stands in the last column.
const shipped = /配送済み.*:\d\d\s*$/s

async function tick(page: Page, numbers: number[]) {
  for (const number of numbers) await row(page, number).getByRole('checkbox').check()
}

async function choose(page: Page, present: string, next: string) {
  await press(page, present)
  await page.getByRole('menu').getByText(next).click()
}

test('three parcels are shipped with one request, and lock', async () => {
  const page = await openAs('artist', path)
  const sent = watchOperations(page)
  await tick(page, [1, 2, 4])
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  await markButton(page).click()
  await doublePress(page.getByRole('button', { name: 'OK' }))
  await closed(page)
  expect(sent.variablesOf(operation)).toEqual([shipping(1, 2, 4)])
  expect(await row(page, 4).innerText()).toMatch(shipped)
  expect(await row(page, 4).getByRole('checkbox').isDisabled()).toBe(true)
  expect(await markButton(page).isDisabled()).toBe(true)
})

test('neither shipped rows nor rows that a filter hides count as selected', async () => {
  const page = await openAs('artist', path)
  await row(page, 5).waitFor()
  await page.getByRole('checkbox', { name: 'すべて' }).click()
  expect(await row(page, 5).getByRole('checkbox').isChecked()).toBe(true)
  expect(await row(page, 6).getByRole('checkbox').isChecked()).toBe(false)
  await choose(page, 'すべて', '配送済み')
  await row(page, 5).waitFor({ state: 'detached' })
  await row(page, 6).waitFor()
  expect(await markButton(page).isDisabled()).toBe(true)
})

test('a lost answer ends on the true statuses, also for a later page', async () => {
  const page = await openAs('artist', path)
  const sent = watchOperations(page)
  await tick(page, [5, 13])
  await markButton(page).click()
  await loseAnswer('artistMerchItemShipComplete')
  await press(page, 'OK')
  await closed(page)
  for (const number of [5, 13]) await row(page, number).filter({ hasText: shipped }).waitFor()
  expect(sent.variablesOf(operation)).toEqual([shipping(5, 13)])
})

test('a parcel that was shipped elsewhere leaves the selection, and the next try sends the rest', async () => {
  const page = await openAs('artist', path)
  const sent = watchOperations(page)
  await tick(page, [7, 8])
  expectFault('Delivery not found')
  await askService(
    'artist',
    'mutation { artistMerchItemShipComplete(inputs: { deliveryItemIds: ["parcel-7"] }) { id } }',
  )
  await markButton(page).click()
  await press(page, 'OK')
  await page.locator('tr', { hasText: '#0207' }).getByText('配送済み').waitFor()
  await press(page, 'OK')
  await closed(page)
  expect(sent.variablesOf(operation)).toEqual([shipping(7, 8), shipping(8)])
})

test('only an answer says that there are no parcels', async () => {
  const failure = { field: 'artistDeliveryItems', userMessage: '取得できません' }
  await control('graphql/fail', { ...failure, times: 1000 })
  const page = await openAs('newcomer', path)
  await page.getByText('取得できません').waitFor()
  expect(await page.getByText('配送情報はありません').count()).toBe(0)
  // The last of the failures: the list asks again by itself.
  await control('graphql/fail', failure)
  await page.reload()
  await page.getByText('配送情報はありません').waitFor()
  expect(await markButton(page).count()).toBe(0)
})
