import { expect, test } from 'vitest'
import { openBrowser, phone, press } from '../browser'
import { watchOperations } from '../service'
import { inDialog } from '../steps/page'

const { openAs } = openBrowser()

test('a place is found by its name and taken over', async () => {
  const page = await openAs('artist', '/console/events/hinata-event-2/edit')
  const sent = watchOperations(page)
  await press(page, '設定する')
  await press(page, '検索')
  await page.getByRole('searchbox').fill('中之島')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: /川のほとり劇場.+中之島/ }).click()
  await press(page, '指定する')
  await page.locator('form button[type=submit]').last().click()
  await inDialog(page, '保存する').click()
  await expect
    .poll(() => sent.variablesOf('ArtistUpdateEvent'))
    .toMatchObject([
      {
        input: {
          location: {
            latitude: 34.6913,
            longitude: 135.4909,
            approximateAddress: '大阪府大阪市北区中之島4-5',
          },
        },
      },
    ])
})

test.each([
  ['特定エリアにいます', 35.6707],
  ['特定エリアにいません', 35.6802],
])('%s', async (answer, latitude) => {
  const page = await openAs('fan', '/missions/mission-area-quiz', {
    ...phone,
    geolocation: { latitude, longitude: 139.7027 },
    permissions: ['geolocation'],
  })
  await press(page, 'MAPで確認する')
  await page.locator('.MuiModal-root').getByText(answer, { exact: true }).waitFor()
  await press(page, '現在地を表示')
})
