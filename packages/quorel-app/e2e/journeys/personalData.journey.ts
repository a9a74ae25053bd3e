/*
 * Enters and saves personal details, and follows them into deliveries and the information asked of
 * members. The tests fill the form by the names of its inputs, go through its confirmations, and
 * compare the screen with the service's record or with the number of operations sent. Held, lost
 * and refused answers, an ended session and a change made elsewhere come between the steps, and
 * what was typed has to survive them. The order of the steps matters, since a fault is set up
 * before the press that is to meet it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, expectFault, login, moveTo, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { endSessionsOf } from '../signedIn'
import { codeFor } from '../steps/accounts'

const { openAs } = openBrowser()

const field = (page: Page, name: string) => page.locator(`input[name="${name}"]`)

/**
 * Fills the inputs one after another in the order of the record. An empty string clears a field,
 * which the test below uses for line2.
 */
async function fill(page: Page, values: Record<string, string>) {
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value)
}

const card = (page: Page, name: string) => page.getByRole('region', { name })

test('the record is not sent before it has come, its arrival keeps the typing, and it needs no number', async () => {
  const page = await openAs('new', '/setting/account')
  // Holds back the stored record, so that the name is typed into a form that does not have it yet.
  const reading = await slowAnswer(page, 'personalInfo')
  await page.getByRole('link', { name: '個人情報' }).click()
  await fill(page, { fullName: '新井 はじめ' })
  // A save at this point would send a form still lacking the stored values, so the button has to
  // wait for them.
  expect(await page.getByRole('button', { name: '登録', exact: true }).isDisabled()).toBe(true)
  reading.release()
  await press(page, '登録')
  await page.getByText('登録しました。').waitFor()
  expect(await askService('new', '{ user { fullName } }')).toEqual({ user: { fullName: '新井 はじめ' } })
})

test('a save leaves the birthday and the verified number as they are', async () => {
  const read = () => askService('fan', '{ user { birthday gender phoneNumber isPhoneNumberVerified } }')
  const before = await read()
  const page = await openAs('fan', '/setting/personalInfo')
  // Shows that the stored record has arrived. Clearing line2 before that would test the form in
  // its loading state.
  await page.getByText('認証済み').waitFor()
  await fill(page, { line2: '' })
  await press(page, '登録')
  await page.getByText('登録しました。').waitFor()
  expect(await read()).toEqual(before)
})

test('somebody without an address is led to its form and back, and applies once', async () => {
  const page = await openAs('member', '/manage/deliveries')
  const sent = watchOperations(page)
  const shirt = card(page, 'ツアーTシャツ')
  expect(await card(page, '初回特典トートバッグ').getByRole('button').isDisabled()).toBe(true)
  expect(await card(page, 'サイン入りポスター').textContent()).not.toContain('#0001')
  await shirt.getByRole('button').click()
  await page.getByRole('link', { name: '住所を登録する' }).click()

  await fill(page, {
    fullName: '港 みなと',
    postalCode: '150-001',
    prefecture: '東京都',
    city: '渋谷区',
    line1: '1-1',
  })
  await press(page, '登録')
  await page
    .getByRole('alert')
    .getByText(/郵便番号/)
    .waitFor()
  await fill(page, { postalCode: '150-0001' })
  await press(page, '登録')
  // The form was reached from the deliveries, and saving leads back there, where the application
  // can go on.
  await page.waitForURL('/manage/deliveries')

  await shirt.getByRole('button').click()
  await doublePress(page.getByRole('button', { name: '確認の上同意し、申請する' }))
  await page.getByText('商品を申請しました。').waitFor()
  await shirt.waitFor({ state: 'detached' })
  expect(sent.count('ApplyMerchItemDelivery')).toBe(1)

  await page.getByRole('tab', { name: '申請済み' }).click()
  await page.getByRole('link', { name: '変更する' }).click()
  // The address is changed after the application was made. The contact card has to show the new
  // ward, 港区, while the application keeps the one it was sent with, 渋谷区.
  await fill(page, { city: '港区' })
  await press(page, '登録')
  await card(page, '配送先情報').getByText('港区').waitFor()
  await shirt.getByText('渋谷区').waitFor()
  expect(await shirt.locator('[aria-current="step"]').textContent()).toBe('発送準備中')
})

test('after a lost answer both lists show the application', async () => {
  const page = await openAs('member', '/manage/deliveries')
  const poster = card(page, 'サイン入りポスター')
  await poster.getByRole('button').click()
  // Set while the confirmation is open, so that it meets the application itself. The page has to
  // report success without having received the answer.
  await loseAnswer('applyMerchItemDelivery')
  await press(page, '確認の上同意し、申請する')
  await page.getByText('商品を申請しました。').waitFor()
  await poster.waitFor({ state: 'detached' })
  // The list grows as its end comes into view, so the last badge is scrolled to again and again
  // until 22 are there.
  await expect
    .poll(async () => {
      await card(page, '缶バッジ').last().scrollIntoViewIfNeeded()
      return card(page, '缶バッジ').count()
    })
    .toBe(22)
  await page.getByRole('tab', { name: '申請済み' }).click()
  await poster.getByText('申請日').waitFor()
})

test('a number that is verified for deliveries leads back to them, not on to a cart that was left', async () => {
  // Gives the account a phone number and a cart through the service. The fields of a mutation run
  // in order, and the alias cart names the result that is read here.
  const { cart } = await askService<{ cart: { id: string } }>(
    'new',
    `mutation {
      updateUserDeliveryInfo(inputs: { phoneNumber: "09011113333" }) { id }
      cart: addToCart(inputs: { itemId: "hinata-collection-1-item-2", count: 1 }) { id }
    }`,
  )
  const page = await openAs('new', `/carts/${cart.id}`)
  // The cart is opened and left again, so that the app has a purchase to which the verification
  // could wrongly return.
  await page.getByRole('button', { name: '購入手続きに進む' }).waitFor()
  await moveTo(page, '/manage/deliveries')
  await press(page, '認証する')
  await page.getByLabel('認証コード').fill(await codeFor('09011113333'))
  await page.keyboard.press('Enter')
  await page.getByText('認証済み').waitFor()
  expect(pathOf(page)).toBe('/manage/deliveries')
})

test('what was handed in on another device is not asked for, though the device remembers that it was missing', async () => {
  const page = await openAs('fan', '/myProfile')
  // The cache holds JSON within a JSON string, so the closing quote may be preceded by
  // backslashes. The group keeps the name, and the replacement changes false to true.
  const known = /(isMembershipPersonalInformationRequired\\*":)false/g
  // Until the app has stored the flag there is nothing to flip, and the replacement would silently
  // do nothing.
  await page.waitForFunction((flag) => flag.test(localStorage['CapacitorStorage.dataCache']), known)
  // Held back to the end of the test, so that this answer cannot correct the flipped value.
  const profile = await slowAnswer(page, 'MyProfile')
  await page.evaluate((flag) => {
    const name = 'CapacitorStorage.dataCache'
    localStorage[name] = localStorage[name].replace(flag, '$1true')
  }, known)
  // Begun before the reload, because the request may go out while the page loads. The quotes keep
  // a longer operation name from matching.
  const answer = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('"NeedSettingPersonalUserSnackbar"'),
  )
  await page.reload()
  // Waits for the whole body, so that the check for the reminder comes after the service's own
  // answer.
  await (await answer).finished()
  expect(await page.locator('#NeedSettingPersonalUserSnackbar').count()).toBe(0)
  profile.release()
})

test('a member hands in the information from the reminder, and is asked for it no more', async () => {
  // Pads the name with zeros to 28 characters to form the id.
  const artistHome = `/artists/${'artist'.padEnd(28, '0')}/home`
  const page = await openAs('member', artistHome)
  const sent = watchOperations(page)
  const reminder = page.locator('#NeedSettingPersonalUserSnackbar')
  const locks = page.getByText('未登録情報あり')
  await reminder.getByRole('button').click()
  await locks.first().waitFor()
  await press(page, '入力する')
  // The choices below make up the third of February 2001, which the confirmation later shows as
  // 2001/02/03.
  await page.getByLabel('生年月日').click()
  await page.getByRole('radio', { name: '2001' }).click()
  await page.getByRole('radio', { name: '2月', exact: true }).click()
  await page.getByRole('gridcell', { name: '3', exact: true }).click()
  await press(page, '確定')
  await page.getByLabel('指定しない').check()
  await fill(page, {
    fullName: '港 みなと',
    postalCode: '1500001',
    prefecture: '東京都',
    city: '渋谷区',
    line1: '1-1',
  })

  // Signed out by the service as they send it, they find it after the login.
  await press(page, '登録')
  await page.getByText('〒150-0001').waitFor()
  expectFault('400')
  // The confirmation is already open, so the session ends between the check of the fields and the
  // sending.
  await endSessionsOf('member')
  await press(page, '登録')
  await page.waitForURL('**/login?redirectUri=*')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await login(page, 'member@example.com')
  await press(page, '入力する')
  await expect.poll(() => field(page, 'fullName').inputValue()).toBe('港 みなと')

  // What the service finds wrong stands at its field.
  const details = [{ path: ['fullName'], type: 'any.invalid', message: 'この名前は使えません' }]
  await control('graphql/fail', { field: 'updateUserDeliveryInfo', details })
  await press(page, '登録')
  await page.getByText('〒150-0001').waitFor()
  // Nothing has been sent under this name so far: neither by opening the confirmation nor by the
  // attempt with the ended session. The next press sends it and meets the refusal set above.
  expect(sent.count('updateUserDeliveryInfo')).toBe(0)
  await press(page, '登録')
  await page.getByText('この名前は使えません').waitFor()
  await fill(page, { fullName: '港 湊' })

  // A step back leads from the confirmation to the fields, which are as they were.
  await press(page, '登録')
  await page.getByText('2001/02/03').waitFor()
  await page.goBack()
  expect(await field(page, 'fullName').inputValue()).toBe('港 湊')

  // What another window has changed since stands at its field too.
  await press(page, '登録')
  await page.getByText('2001/02/03').waitFor()
  await askService('member', 'mutation { updateUserDeliveryInfo(inputs: { fullName: "港 南" }) { id } }')
  await press(page, '登録')
  await page.getByText('ほかの画面で「港 南」に変更されています。').waitFor()
  // The conflict is reported beside the typed name, which stays as it was for the user to decide.
  expect(await field(page, 'fullName').inputValue()).toBe('港 湊')

  await press(page, '登録')
  await page.getByText('2001/02/03').waitFor()
  await doublePress(page.getByRole('button', { name: '登録', exact: true }))
  await press(page, '認証する')
  const codeField = page.getByLabel('認証コード')
  await codeField.waitFor()
  // No number was typed in this test, so the code is the one for the number that the account
  // already has.
  await codeField.fill(await codeFor('08011112222'))
  await page.keyboard.press('Enter')
  await page.getByRole('heading', { name: 'お客様情報を登録しました' }).waitFor()
  // One send was refused for the name and one succeeded. The conflict was therefore found without
  // sending the update, and the double press added none.
  expect(sent.count('updateUserDeliveryInfo')).toBe(2)

  await press(page, '閉じる')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(pathOf(page)).toBe(artistHome)
  expect(await reminder.count()).toBe(0)
  // Joined with or(), the count covers both texts, so neither the locks nor the request for
  // information may remain.
  expect(await locks.or(page.getByText('お客様情報')).count()).toBe(0)
})
