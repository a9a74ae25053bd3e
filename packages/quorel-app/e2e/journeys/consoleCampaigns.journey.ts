/*
 * Takes an artist through setting banners and entering campaigns, from choosing files to what fans
 * are shown. The helpers work inside a named group, the form's slot for one picture, so the same
 * button label can be used in several slots. The tests mix good files with cancelled, oversized
 * and wrong ones, and check that a failed step leaves the earlier choices in place. Lost replies
 * and double presses are followed by counts of sent operations and of created items, because a
 * second entry must neither happen nor be reported as a success.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts'
import { control, doublePress, openBrowser, press } from '../browser'
import { askService, loseAnswer, serviceAway, watchOperations } from '../service'
import { button, fileDialog, picture } from '../steps/page'

const { openAs, expectFault } = openBrowser()

/**
 * The MIME type is left empty, so the form can judge a file by no more than its name and its
 * bytes.
 */
const file = (name: string, buffer: Buffer = picture) => ({ name, mimeType: '', buffer })

const group = (within: Page | Locator, name: string) => within.getByRole('group', { name, exact: true })

async function choose(within: Locator, chosen = file('photo.png'), name = 'ファイルを選択') {
  await (await fileDialog(button(within, name).first())).setFiles(chosen)
}

async function cancelChoice(within: Locator) {
  const dialog = await fileDialog(button(within, 'ファイルを選択').first())
  // A browser fires this event on the file input when its dialog is closed without a choice. Here
  // it is sent by hand.
  await dialog.element().dispatchEvent('cancel')
  await within.page().getByText('アップロードを中断しました。').waitFor()
}

async function fill(page: Page, ...names: string[]) {
  for (const name of names) {
    await choose(group(page, name))
    // The change button takes the place of the choose button once the slot has its picture, so the
    // slots are filled one after another.
    await button(group(page, name), '画像を変更する').waitFor()
  }
}

test('three banners keep their order in the form and on the artist page', async () => {
  const page = await openAs('artist', '/console/banner/setting')
  const sent = watchOperations(page)
  const slot = (index: number) => group(page, `バナー画像を追加 ${index + 1}`)
  const fields = page.getByLabel('リンク先のURL')
  const typed = () => fields.evaluateAll((inputs: HTMLInputElement[]) => inputs.map(({ value }) => value))
  // The capital H is deliberate input: the links are compared as text here and later through the
  // href attribute, so a link rewritten to lower case would fail the test.
  const links = ['Https://example.com/one', '/campaigns/campaign-1', 'https://example.com/three']
  for (const [index, link] of links.entries()) await fields.nth(index).fill(link)

  // Deleting the second slot also clears its link, which is why the values read below are first,
  // empty, third. The new picture then has no link, and saving is refused before anything is sent.
  await button(slot(1), '削除する').click()
  await cancelChoice(slot(1))
  await choose(slot(1), file('large.png', Buffer.alloc(11_000_000)))
  await page.getByText('最大サイズを超えています').waitFor()
  await choose(slot(1))
  await slot(1).locator('img').waitFor()
  await press(page, '登録する')
  await slot(1)
    .getByText(/リンク先のURLは/)
    .waitFor()
  expect(await typed()).toEqual([links[0], '', links[2]])
  expect(sent.count('artistUpdateArtistBanners')).toBe(0)

  await fields.nth(1).fill(links[1]!)
  await press(page, '登録する')
  await page.getByText('バナーを登録しました').waitFor()
  expect(await typed()).toEqual(links)

  // A second page changes the third link while the first page still holds the older one. The first
  // page then changes just its first link, and the save must keep both changes.
  const other = await openAs('artist', '/console/banner/setting')
  links[2] = 'https://example.com/other'
  await other.getByLabel('リンク先のURL').nth(2).fill(links[2])
  await press(other, '登録する')
  await other.getByText('バナーを登録しました').waitFor()
  links[0] = 'Https://example.com/first'
  await fields.first().fill(links[0])
  // The wait is set up before the press, as an answer that came earlier would be missed.
  const saved = page.waitForResponse(
    (answer) => !!answer.request().postData()?.includes('artistUpdateArtistBanners'),
  )
  await press(page, '登録する')
  await expect.poll(typed).toEqual(links)
  await saved
  // The watcher belongs to the first page, so the two saves are its own and the other page's isn't
  // among them.
  expect(sent.count('artistUpdateArtistBanners')).toBe(2)
  await page.reload()
  await expect.poll(typed).toEqual(links)

  const fan = await openAs('fan', `/artists/${demoUids.artist}/home`)
  const banners = fan.getByRole('link', { name: /^バナー/ })
  await expect
    .poll(() => banners.evaluateAll((all) => all.map((link) => link.getAttribute('href'))))
    .toEqual(links)
  await banners.nth(1).click()
  await fan.waitForURL(links[1]!)
})

test("banners that haven't arrived can't be overwritten", async () => {
  const page = await openAs('mizuki', '/console/campaigns')
  // The cut comes before the banner page is opened, so the form has no banners to start from. It
  // must offer no save button, as saving would replace banners that the artist hasn't seen.
  const reconnect = await serviceAway(page)
  await page.goto('/console/banner/setting')
  await page.getByRole('alert').first().waitFor()
  expect(await button(page, '登録する').count()).toBe(0)
  await reconnect()
  await button(page, '登録する').waitFor()
})

test('an artist enters once, with framed cards and a sound, though a generation fails', async () => {
  expectFault('status of 500')
  await control('banners/fail', { templateId: 'back-rare' })
  const page = await openAs('artist', '/console/campaigns')
  const sent = watchOperations(page)
  const row = page.getByRole('article', { name: 'サマーカードフェス 第4弾' })
  await row.getByRole('link').click()
  await page.getByText('画像を生成できませんでした。').waitFor()

  const best = group(page, 'スーパーレア_1')
  // Five of the six slots are filled, so the refusal below must name the sixth and appear once.
  await fill(page, 'スーパーレア_1', 'レア_1', 'レア_2', 'ノーマル_1', 'ノーマル_2')
  await press(page, '登録してエントリーする')
  await group(page, 'ノーマル_3').getByText('サムネイルを追加してください').waitFor()
  expect(await page.getByText('サムネイルを追加してください').count()).toBe(1)
  await button(best, 'カードを裏返す').click()
  const face = (side: string) => best.locator(`[data-face=${side}] img`).getAttribute('src')
  const [front, back] = [await face('front'), await face('back')]
  // The generated front is read as text and must contain the uploaded picture as a data URL, so it
  // was made from this very file.
  expect(await (await page.request.get(front!)).text()).toContain(
    `data:image/png;base64,${picture.toString('base64')}`,
  )
  expect(back).not.toBe(front)
  // A cancelled choice and a refused PDF come before the sound. The entry sent later still carries
  // the front and back read above, so neither of them disturbed the card.
  await cancelChoice(best)
  await choose(best, file('book.pdf'))
  await page.getByText('MP3, WAV, MP4のみ').waitFor()
  await choose(best, file('voice.mp3'))
  await button(best, 'voice.mp3').waitFor()
  await fill(page, 'ノーマル_3')

  await press(page, '登録してエントリーする')
  await doublePress(button(page, 'エントリーする'))
  await row.getByText('エントリー済').waitFor()
  expect(sent.count('EntryCampaign')).toBe(1)
  expect(sent.variablesOf('EntryCampaign')[0]).toMatchObject({
    inputs: { items: { superrare: [{ type: 'audio', thumbnail: front, thumbnailBack: back }] } },
  })
  await page.goto('/console/items')
  // One super rare, two rare and three normal cards make six items.
  await expect.poll(() => page.getByText(/^サマーカードフェス 第4弾/).count()).toBe(6)

  const fan = await openAs('fan', '/campaigns/campaign-13')
  await button(fan, 'アーティスト').click()
  await fan.getByText('星野ひなた').first().waitFor()
})

test('the entry waits for a new front; a lost answer ends with one entry, and a second never reads as success', async () => {
  const page = await openAs('mizuki', '/console/campaigns/campaign-16')
  const sent = watchOperations(page)
  const slots = ['スーパーレア_1', 'レア_1', 'ノーマル_1']
  await fill(page, ...slots)
  expect(await group(page, 'ノーマル_1').locator('[data-face=front] img').getAttribute('src')).toContain(
    '/v0/b/',
  )

  // The promise resolves when the page asks for the new front, and hands over the function that
  // lets the request go on. Until then the entry button must stay disabled. The route applies
  // once, so later generations pass freely.
  const held = new Promise<() => void>((resolve) => {
    void page.route('**/front-rare/generate', (route) => resolve(() => route.continue()), { times: 1 })
  })
  await choose(group(page, 'レア_1'), file('other.png'), '画像を変更する')
  const release = await held
  await expect.poll(() => button(page, '登録してエントリーする').isDisabled()).toBe(true)
  expect(await page.getByAltText('loading').count()).toBe(1)
  release()

  await loseAnswer('entryCampaign')
  await press(page, '登録してエントリーする')
  await press(page, 'エントリーする')
  await page.getByText('キャンペーンに参加しました。').waitFor()
  await page.waitForURL('/console/campaigns')
  await page.getByRole('article').first().waitFor()
  // The reply was lost, but the page found the entry and didn't send it again.
  expect(sent.count('EntryCampaign')).toBe(1)

  expectFault('ALREADY_ENTERED')
  expectFault('CampaignItemForm TypeError: Failed to fetch')
  await page.goBack()
  await fill(page, ...slots)
  // An entry exists from the first round, so finding one proves nothing about this attempt. The
  // page has to say that the result is unknown instead of claiming success.
  await loseAnswer('entryCampaign')
  await press(page, '登録してエントリーする')
  await press(page, 'エントリーする')
  await page.getByText('結果を確認できませんでした。').waitFor()
  await press(page, '登録してエントリーする')
  await press(page, 'エントリーする')
  await page.getByText('すでにエントリーしています').waitFor()
  expect(await button(page, '画像を変更する').count()).toBe(3)
  // Three slots were filled twice, so 3 items and not 6 show that the second entry created
  // nothing.
  const query = '{ artistItems(filters: { searchTerm: "第4弾" }) { edges { node { id } } } }'
  expect((await askService<{ artistItems: { edges: [] } }>('mizuki', query)).artistItems.edges).toHaveLength(
    3,
  )
})

test('without a profile photo there is nothing to enter with; an unknown contest is not found', async () => {
  const page = await openAs('newcomer', '/console/campaigns/campaign-13')
  await page.getByRole('link', { name: 'プロフィール写真を登録する' }).waitFor()
  expect(await page.getByRole('button', { name: /ファイルを選択|エントリー/ }).count()).toBe(0)
  await page.goto('/console/campaigns/nobody')
  await page.getByText('404').first().waitFor()
})
