/*
 * Follows collections from the first photo to what fans see, including those sold as NFTs.
 * Pictures are drawn in the browser with known colours, so a cropped or turned cover can be
 * checked by its size and two sample points. Adding an item runs through a picker, and for an NFT
 * collection also through a wallet and a relay, whose recorded requests and vouchers are read
 * back. Helpers ask the service for the stored collections, as lost replies, refused signatures
 * and double presses can leave the screen and the stored state apart.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, expectFault, openBrowser, pathOf, phone, press } from '../browser'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { fillCollection, row } from '../steps/console'
import { button, chooseFile } from '../steps/page'
import { addBrowserWallet, browserWallet, metamaskButton } from '../wallets'

const { openAs } = openBrowser()

const list = '/console/collections'
const saved = 'コレクションの変更を保存しました'
const titles = (page: Page) => page.locator('article h2')

type Edges<Node> = { edges: { node: Node }[] }
/**
 * Returns every collection with exactly this title among the first 100, so a collection that was
 * made twice shows up as two entries.
 */
async function collectionsCalled(title: string) {
  const query = `{ all: artistCollections(pageInput: { limit: 100 }) { edges { node {
    ... on Collection { id title thumbnail { uri } nft { salesType chains { royalty } } } } } } }`
  type Listed = { id: string; title: string; thumbnail: { uri: string }; nft: object | null }
  const { all } = await askService<{ all: Edges<Listed> }>('artist', query)
  return all.edges.map(({ node }) => node).filter((node) => node.title === title)
}

/**
 * Gives undefined when the item is in no collection, which is what the tests expect after a failed
 * adding and after a deletion.
 */
async function collectionOf(itemId: string) {
  const query = `{ item(id: "${itemId}") { collection { id } } }`
  return (await askService<{ item: { collection: { id: string } | null } }>('artist', query)).item.collection
    ?.id
}

const choosePhoto = (page: Page, buffer: Buffer) => chooseFile(page, 'photo.jpg', buffer)

/** Opens the editor on a photo that is red on the left and blue on the right. */
async function editPhoto(page: Page, size = { width: 1200, height: 1200 }) {
  const photo = await page.evaluate(({ width, height }) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    const surface = canvas.getContext('2d')!
    // With a width of 1200, index 0 paints red from 0 to 600 and index 1 paints blue from 600 to
    // 1200.
    for (const [half, fillStyle] of ['red', 'blue'].entries())
      Object.assign(surface, { fillStyle }).fillRect((half * width) / 2, 0, width / 2, height)
    return canvas.toDataURL('image/jpeg').split(',')[1]!
  }, size)
  await choosePhoto(page, Buffer.from(photo, 'base64'))
  // The crop tool's image has to be decoded before a test turns or crops it.
  await page.locator('.ReactCrop img').evaluate((image: HTMLImageElement) => image.decode())
}

/** A picture's size, and which colour leads at its top right and its bottom left. */
const look = (page: Page, uri: string) =>
  page.evaluate(async (uri) => {
    const image = await createImageBitmap(await (await fetch(uri)).blob())
    const surface = new OffscreenCanvas(10, 10).getContext('2d', { willReadFrequently: true })!
    // Shrinking to 10 × 10 lets the same two points stand for the corners of a picture of any
    // size.
    surface.drawImage(image, 0, 0, 10, 10)
    const colourAt = (x: number, y: number) => {
      const [red = 0, , blue = 0] = surface.getImageData(x, y, 1, 1).data
      // JPEG doesn't keep colours exact, so a strong channel is enough.
      return red > 200 ? 'red' : blue > 200 ? 'blue' : 'other'
    }
    // Two opposite corners tell whether the photo was turned. Left as drawn, red on the left and
    // blue on the right, it gives blue then red; a quarter turn clockwise brings red to the top
    // and gives red then blue.
    return [image.width, image.height, colourAt(8, 1), colourAt(1, 8)]
  }, uri)

const picker = (page: Page) => page.getByRole('dialog', { name: 'アイテムの選択' })

async function add(page: Page, title: string) {
  // After a failed try the picker may still be open, and then it is used as it is.
  if (!(await picker(page).count())) await press(page, '追加')
  await page.getByRole('radio', { name: title }).click()
  await doublePress(button(page, '選択したアイテムを追加'))
}

// The next item could else be looked for in a picker that is closing.
async function added(page: Page, title: string) {
  await row(page, title).waitFor()
  await picker(page).waitFor({ state: 'detached' })
}

/**
 * Opens the page's own menu in the banner unless a row is passed, in which case the entry acts on
 * that item.
 */
async function fromMenu(page: Page, entry: string, within = page.getByRole('banner')) {
  await within.getByRole('button', { name: 'メニュー' }).click()
  await page.getByRole('menuitem', { name: entry, exact: true }).click()
}

test('a collection is made with a turned cover, filled, shown to fans and deleted, each once', async () => {
  const page = await openAs('artist', list)
  await page.getByRole('link', { name: '追加' }).click()
  await editPhoto(page)
  await press(page, '回転')
  await press(page, '16:9')
  await fillCollection(page, '冬の星空')
  // The reply is lost and the save button is pressed twice, so this is where a second collection
  // could arise. The match on a list of one entry below rules that out.
  await loseAnswer('createCollection')
  await doublePress(button(page, 'この内容で保存する'))
  await page.getByText('コレクションを保存しました').waitFor()
  await expect.poll(() => titles(page).first().textContent()).toBe('冬の星空')
  const made = await collectionsCalled('冬の星空')
  expect(made).toMatchObject([{ nft: null }])
  const { id, thumbnail } = made[0]!
  // A square of 1200 cut to 16:9 keeps its width and gets a height of 1200 × 9 / 16 = 675. The
  // colours show the quarter turn.
  expect(await look(page, thumbnail.uri)).toEqual([1200, 675, 'red', 'blue'])

  await page.getByRole('link', { name: '冬の星空' }).click()
  const sent = watchOperations(page)
  await add(page, '新曲のデモ')
  await added(page, '新曲のデモ')
  await loseAnswer('addItemToCollection')
  await add(page, '音の鳴る壁紙')
  await added(page, '音の鳴る壁紙')
  // Two items were added with a double press each, and one reply was lost, yet there were two
  // requests in all.
  expect(sent.count('AddItemToCollection')).toBe(2)
  const fan = await openAs('fan', `/collections/${id}`)
  for (const item of ['console-unsold', 'console-wallpaper-sound'])
    await fan.locator(`a[href*="${item}"]`).first().waitFor()

  await fromMenu(page, 'コレクションから除外', row(page, '新曲のデモ'))
  await press(page, '除外する')
  await row(page, '新曲のデモ').waitFor({ state: 'hidden' })
  await press(page, '追加')
  await page.getByRole('radio', { name: '新曲のデモ' }).click()
  // The item still in the collection isn't offered again, while the one just removed can be
  // chosen.
  expect(await page.getByRole('radio', { name: '音の鳴る壁紙' }).count()).toBe(0)
  await page.getByRole('radio').last().click()
  // Choosing the last entry must undo the earlier choice, as a single item is added at a time.
  await expect.poll(() => page.getByRole('radio', { checked: true }).count()).toBe(1)
  await page.keyboard.press('Escape')

  await fromMenu(page, '削除')
  await loseAnswer('removeCollection')
  await doublePress(button(page, '削除する'))
  await page.getByText('コレクションを削除しました').waitFor()
  await row(page, '冬の星空').waitFor({ state: 'hidden' })
  expect([pathOf(page), sent.count('RemoveCollection')]).toEqual([list, 1])
  // The deleted collection leaves its item behind, which now belongs to none.
  expect(await collectionOf('console-wallpaper-sound')).toBeUndefined()
})

test('a step back by mistake costs nothing of a new collection, and what was sent is not there again', async () => {
  const page = await openAs('artist', list)
  await page.getByRole('link', { name: '追加' }).click()
  await editPhoto(page)
  await fillCollection(page, '書きかけ')
  const title = page.getByLabel('タイトルを入力')
  const cover = page.getByRole('main').locator('form img')
  const before = await cover.getAttribute('src')
  await page.goBack()
  // The form must be gone before the step forward, or the title read next could come from the form
  // that never closed.
  await title.waitFor({ state: 'detached' })
  await page.goForward()
  await expect.poll(() => title.inputValue()).toBe('書きかけ')
  expect(await cover.getAttribute('src')).toBe(before)

  await press(page, 'この内容で保存する')
  await page.getByText('コレクションを保存しました').waitFor()
  await title.waitFor({ state: 'detached' })
  // The same step forward that brought back an unsent draft must find an empty form once the
  // collection has been saved.
  await page.goForward()
  await title.waitFor()
  expect([await title.inputValue(), await cover.count()]).toEqual(['', 0])
})

test('an NFT item takes a wallet and two signatures, and stays out when either or the relay fails', async () => {
  const page = await openAs('artist', `${list}/console-nft-sales`, desktop)
  await addBrowserWallet(page)
  await press(page, '追加')
  await metamaskButton(page).click()
  await page.getByText('ウォレット連携が完了しました。アイテムを追加できます。').waitFor()
  // Connecting the wallet and adding are separate steps. The picker is closed here without a
  // choice, and the next adding starts from a connected wallet.
  await press(page, 'キャンセル')
  await picker(page).waitFor({ state: 'detached' })

  await add(page, '新曲のデモ')
  await added(page, '新曲のデモ')
  expect((await browserWallet()).asked.filter((method) => method === 'eth_signTypedData_v4')).toHaveLength(2)

  const relayError = 'エラーが発生しました。時間を置いて再度お試しください。'
  expectFault('500')
  expectFault(relayError)
  expectFault('User rejected')
  for (const [name, input, message] of [
    ['browserWallet/refuse', { method: 'eth_signTypedData_v4', after: 1 }, '処理が中断されました。'],
    ['relay/fail', { answer: 500 }, relayError],
    ['browserWallet/forge', {}, relayError],
  ] as const) {
    // The reload gives each fault a fresh page, and the fault is set after it, just before the
    // adding that should meet it. Whichever step fails, the item must end up in no collection.
    await page.reload()
    await control(name, input)
    await add(page, '星あかりのアバター')
    await page.getByText(message).waitFor()
    expect(await collectionOf('console-loose-avatar')).toBeUndefined()
  }
  await page.getByRole('radio', { name: '制作ノート' }).waitFor()
  expect(await page.getByRole('radio', { name: /トートバッグ|入場チケット|下書き/ }).count()).toBe(0)

  await loseAnswer('addItemToCollection')
  await add(page, '星あかりのアバター')
  await added(page, '星あかりのアバター')
  // The nonces run 0, 1 with nothing between, so the three failed tries left no voucher and used
  // up no number. The lost reply didn't cause a second voucher either.
  expect(await control('relay/vouchers')).toMatchObject([
    {
      itemId: 'console-unsold',
      nonce: 0,
      tokenURI: expect.stringMatching(
        /\/contracts\/QuorelDigitalItem\/items\/console-unsold\/metadata.json$/,
      ),
    },
    { itemId: 'console-loose-avatar', nonce: 1 },
  ])
})

test('an item whose adding is answered after the artist has gone back still gets its voucher', async () => {
  const page = await openAs('artist', list)
  await addBrowserWallet(page)
  await press(page, '作成日の新しい順')
  await page.getByRole('menuitemradio', { name: '作成日の古い順' }).click()
  // The oldest collection on top shows that the new order has taken effect, so the link below is
  // looked for in the sorted list.
  await expect.poll(() => titles(page).first().textContent()).toBe('一点ものの夜空')
  await page.getByRole('link', { name: '月明かりの音源集' }).click()
  const adding = await slowAnswer(page, 'AddItemToCollection')
  await add(page, '制作ノート')
  // Waits until the request has been sent. Going back earlier could leave before there was
  // anything to answer.
  await adding.asked
  await page.goBack()
  await button(page, '作成日の新しい順').waitFor()
  // The list is back in its newest-first order. The answer is released after this, so the voucher
  // has to be made with the collection's page already left.
  expect(await titles(page).first().textContent()).not.toBe('一点ものの夜空')
  adding.release()
  await page.getByText(saved).waitFor()
  // Looks for this one voucher among whatever the relay holds, as others may be recorded there
  // too.
  expect(await control('relay/vouchers')).toContainEqual(
    expect.objectContaining({ itemId: 'console-loose-magazine' }),
  )
})

test('the form refuses what is too large, and on iOS reduces a whole photo', async () => {
  const userAgent = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Version/17.0 Mobile Safari/604.1'
  const page = await openAs('artist', `${list}/create`, { ...phone, userAgent, deviceScaleFactor: 3 })
  // One byte above 10 MiB, or 10,485,761 bytes, so the limit is tested right at its edge.
  await choosePhoto(page, Buffer.alloc(10 * 1024 * 1024 + 1))
  await page.getByText('アップロードしたファイルは許可する最大サイズを超えています。').waitFor()
  await editPhoto(page, { width: 4000, height: 3000 })
  await fillCollection(page, 'あ'.repeat(101))
  await page.getByText(/タイトル.*100/).waitFor()
  await page.getByLabel('タイトルを入力').fill('夜のNFT')

  const [issuing, royalty] = [
    page.getByRole('switch', { name: 'NFTの発行' }),
    page.getByRole('textbox', { name: 'NFTのロイヤリティ' }),
  ]
  await issuing.click()
  await royalty.fill('11')
  await page.getByText(/NFTのロイヤリティ.*10以下/).waitFor()
  await issuing.click()
  await issuing.click()
  // Switching the issuing off and on replaces the refused 11 with 10, the highest value allowed.
  expect(await royalty.inputValue()).toBe('10')
  await royalty.fill('2.5')
  await page.getByRole('radio', { name: 'NFTアイテムとして販売' }).click()
  await press(page, 'この内容で保存する')
  await row(page, '夜のNFT').waitFor()
  const [made] = await collectionsCalled('夜のNFT')
  expect(made?.nft).toEqual({ salesType: 'nft_sales', chains: [{ royalty: 2.5 }] })
  // The cover keeps the photo's 4:3 shape and isn't turned. Its 4729 × 3547 = 16,773,763 pixels
  // stay just below 4096 × 4096 = 16,777,216, although a device scale factor of 3 on a photo 4000
  // wide would ask for far more.
  expect(await look(page, made!.thumbnail.uri)).toEqual([4729, 3547, 'blue', 'red'])
})

test('editing keeps what is typed and the cover, and a failed NFT collection is saved again from its dialog', async () => {
  // Read before the edit, so the comparison at the end shows that the id, cover and NFT settings
  // stayed the same and the title alone changed.
  const [before] = await collectionsCalled('一点ものの夜空')
  const page = await openAs('artist', `${list}/console-nft-sales`)
  await fromMenu(page, '編集')
  await page.getByLabel('タイトルを入力').fill('ひとつだけの夜空')
  expect(await page.getByRole('textbox', { name: 'NFTのロイヤリティ' }).inputValue()).toBe('5')
  const wrongTitle = { path: ['title'], type: 'any.invalid', message: 'この題名は使えません。' }
  await control('graphql/fail', { field: 'updateCollection', details: [wrongTitle] })
  await press(page, '保存する')
  await page.getByRole('dialog').getByText(wrongTitle.message).waitFor()
  // The next failure is set while the dialog shows the first one, so the retry meets it. The third
  // try has none left and succeeds.
  await control('graphql/fail', { field: 'updateCollection', userMessage: 'いまは保存できません。' })
  await press(page, 'もう一度申請する')
  await page.getByRole('dialog').getByText('いまは保存できません。').waitFor()
  await press(page, 'もう一度申請する')
  await page.getByText(saved).waitFor()
  await page.getByRole('banner').getByText('ひとつだけの夜空').waitFor()
  expect(await collectionsCalled('ひとつだけの夜空')).toEqual([{ ...before, title: 'ひとつだけの夜空' }])
})

test('the list and the form fetch no wallet or contract code', async () => {
  const page = await openAs('artist', list)
  await titles(page).first().waitFor()
  await page.getByRole('link', { name: '追加' }).click()
  // Both pages have to be drawn before the scripts are listed, or code loaded by the form would be
  // left out.
  await page.getByLabel('タイトルを入力').waitFor()
  const scripts = await page.evaluate(() => {
    const names = performance.getEntriesByType('resource').map(({ name }) => name)
    // The resource list holds addresses and no content, so each script is fetched again and its
    // text searched for names that wallet and contract code contains.
    return Promise.all(
      names.filter((name) => name.endsWith('.js')).map(async (name) => (await fetch(name)).text()),
    )
  })
  expect(scripts.filter((code) => /eth_requestAccounts|MinimalForwarder/.test(code))).toHaveLength(0)
})
