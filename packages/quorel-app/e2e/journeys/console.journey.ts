/*
 * Walks through the artist console in a real browser and checks what the artist sees against what
 * the service holds. A test opens a page for a named account through openAs, acts by visible
 * Japanese labels, and waits for text or rows before it counts anything, since a count doesn't
 * wait. Faults are arranged before the action they are meant to hit: the service is cut off, an
 * answer is held back or lost, or a field is made to fail. Where the screen alone could mislead,
 * askService reads the stored state and watchOperations counts what the page sent.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'

const { openAs } = openBrowser()

const row = (page: Page, title: string) => page.getByRole('article').filter({ hasText: title })
const okButton = (page: Page) => page.getByRole('button', { name: '削除する' })
const openSideMenu = (page: Page) =>
  page.getByRole('banner').getByRole('button', { name: 'メニュー' }).click()

async function search(page: Page, term: string) {
  await page.getByRole('searchbox').fill(term)
  // An empty list also has no card without the term, so this poll can pass too early. The wait on
  // the next line adds that a matching card is really there.
  await expect.poll(() => page.getByRole('article').filter({ hasNotText: term }).count()).toBe(0)
  await row(page, term).first().waitFor()
}

async function choose(page: Page, title: string, entry: string) {
  await row(page, title).getByRole('button', { name: 'メニュー' }).click()
  // The entry is looked up on the whole page, because the menu isn't assumed to be inside the row
  // that opened it.
  await page.getByRole('menuitem', { name: entry }).click()
}

test('the side menu leads everywhere, and a fan gets no console', async () => {
  const page = await openAs('artist', '/console/dashboard', desktop)
  await openSideMenu(page)
  const links = page.getByRole('dialog').getByRole('link')
  // One link has to be there before the count, as count() reads the page at once and could find a
  // dialog that is still filling.
  await links.getByText('配送管理').waitFor()
  expect(await links.count()).toBe(15)
  await press(page, '編集')
  await page.getByRole('menuitem', { name: 'バナー設定' }).click()
  await page.waitForURL('**/console/banner/setting')

  const fan = await openAs('fan', '/console/items')
  await fan.getByText('404').waitFor()
})

test("the home's look for a first item leaves the list whole, and a failure isn't an empty home", async () => {
  const page = await openAs('artist', '/console/items')
  // nth counts from 0, so this waits for the sixth linked card. The same wait ends the test and
  // shows that the list didn't shrink to what the home asked for.
  await page.getByRole('article').getByRole('link').nth(5).waitFor()
  const comeBack = await serviceAway(page)
  await openSideMenu(page)
  await page.getByRole('link', { name: 'ホーム' }).click()
  await page.getByRole('main').getByRole('alert').waitFor()
  // The alert is awaited first, because on a page that has drawn nothing yet these texts would be
  // missing as well.
  expect(await page.getByText(/チケット状況はありません|作成する/).count()).toBe(0)
  await comeBack()
  await page.getByText('CLEAR').nth(2).waitFor()

  // Nothing here releases this answer, so the six cards after the step back mustn't depend on a
  // fresh ConsoleItems reply.
  await slowAnswer(page, 'ConsoleItems')
  await page.goBack()
  await page.getByRole('article').getByRole('link').nth(5).waitFor()
})

test('a new artist is offered a membership and the first steps', async () => {
  const page = await openAs('newcomer', '/console/dashboard')
  await page.getByRole('link', { name: '詳しく見る' }).waitFor()
  await page.getByText('チケット状況はありません').waitFor()
  await page.getByRole('button', { name: '作成する' }).first().click()
  await page.getByRole('link', { name: 'チケット', exact: true }).click()
  await page.waitForURL('**/console/items/create/ticket')
})

test('a term clears the tag, and a tag the term', async () => {
  const page = await openAs('artist', '/console/items')
  await press(page, 'チケット')
  await search(page, '新曲の')
  // innerText fails if several buttons match, so this also shows that a single tag is pressed.
  expect(await page.getByRole('button', { pressed: true }).innerText()).toBe('すべて')
  // With the service away the tag's own list can't load. The box must be emptied and the old
  // results gone all the same, instead of staying under the wrong tag.
  const comeBack = await serviceAway(page)
  await press(page, '物販')
  await page.getByRole('main').getByRole('alert').waitFor()
  expect([await page.getByRole('searchbox').inputValue(), await row(page, '新曲の').count()]).toEqual(['', 0])
  await comeBack()
  await row(page, 'Tシャツ').first().waitFor()
})

test("an item shows its own price, and with its type's name that one's", async () => {
  const title = 'ホール指定席'
  const page = await openAs('artist', '/console/items')
  await search(page, title)
  // Without exact, a longer price that contains these characters, such as 16,000, would match too.
  await row(page, title).getByText('6,000', { exact: true }).waitFor()
  await page.goto('/console/preSale/console-sale-open')
  await row(page, title).getByText('9,800', { exact: true }).waitFor()
})

test('hiding shows at once and takes the item from the fans; a refusal puts it back', async () => {
  const title = '当選者限定'
  // Asks as a fan, so the answer is what fans are offered and not what the console shows. The
  // artist's id is the word padded with zeros to 28 characters, and the title is simply searched
  // for in the whole answer as text.
  const isOffered = async () =>
    JSON.stringify(
      await askService(
        'fan',
        `{ items(artistId: "${'artist'.padEnd(28, '0')}", pageInput: { limit: 1000 }) { edges { node { ... on Item { title } } } } }`,
      ),
    ).includes(title)
  const page = await openAs('artist', '/console/items')
  await search(page, title)
  await control('graphql/fail', { field: 'unpublishItem', userMessage: '今はできません' })
  // The refusal is set up and its answer held back, so the row can be seen as hidden before the
  // service has replied. Releasing it brings the message, and the row returns to its published
  // state.
  const slow = await slowAnswer(page, 'UnpublishItem')
  await choose(page, title, '非公開にする')
  await row(page, title).getByText('非公開').waitFor()
  slow.release()
  await page.getByText('今はできません').waitFor()
  await row(page, title).getByText('公開中').waitFor()
  expect(await isOffered()).toBe(true)
  // The same action succeeds now, as the failure set above was spent on the first try.
  await choose(page, title, '非公開にする')
  await expect.poll(isOffered).toBe(false)

  // A lost answer leaves neither the older state nor an error on screen.
  await loseAnswer('publishItem')
  await choose(page, title, '公開する')
  // The service is polled first. It shows that the item was published although the page never got
  // the reply, so the label on the next line has to agree with the stored state.
  await expect.poll(isOffered).toBe(true)
  await row(page, title).getByText('公開中').waitFor()
  expect(await page.getByRole('alert').count()).toBe(0)
})

test('deleting on the detail sends once, and ends on the list without the item', async () => {
  const page = await openAs('artist', '/console/items')
  await search(page, '新曲の')
  await page.getByRole('link', { name: '新曲のデモ' }).click()
  await page.getByRole('heading', { name: '新曲のデモ', level: 1 }).waitFor()
  await press(page, '削除')
  // Watching starts once the detail has loaded, so a count of 0 for ConsoleItemDetail means that
  // the deleted item wasn't fetched again.
  const sent = watchOperations(page)
  // Holding back the list's answer makes the message and the remaining row appear without help
  // from a fresh list.
  await slowAnswer(page, 'ConsoleItems')
  await doublePress(okButton(page))
  await page.getByText('アイテムを削除しました').waitFor()
  await row(page, '新曲のミュージックビデオ').waitFor()
  expect([pathOf(page), await row(page, '新曲のデモ').count()]).toEqual(['/console/items', 0])
  expect([sent.count('ArtistRemoveItem'), sent.count('ConsoleItemDetail')]).toEqual([1, 0])
  // Going forward returns to the address of the deleted item, which must not show an old copy with
  // its delete button.
  await page.goForward()
  await page.getByText('404').waitFor()
  expect(await page.getByRole('button', { name: '削除' }).count()).toBe(0)
})

test('a deletion is found out after a lost answer; a sold item stays', async () => {
  const page = await openAs('artist', '/console/items')
  await search(page, '下書き')
  await choose(page, '下書き', '削除')
  // The deletion reaches the service but its reply doesn't reach the page, which must still report
  // success. The search term stays set, so its list ends up empty.
  await loseAnswer('artistRemoveItem')
  await okButton(page).click()
  await page.getByText('アイテムを削除しました').waitFor()
  await page.getByText('アイテムがありません').waitFor()

  await search(page, '初期のデモ')
  await choose(page, '初期のデモ', '削除')
  await okButton(page).click()
  await page.getByText('購入されたアイテムは削除できません。').waitFor()
  // A trial click runs the checks for a clickable button without pressing it. It shows that the
  // dialog is still open and usable after the refusal.
  await okButton(page).click({ trial: true })
})

test.each([
  ['console-stopped', 'audio'],
  ['console-video-protected', 'video'],
])('the back of %s plays it', async (itemId, element) => {
  const page = await openAs('artist', `/console/items/${itemId}`)
  await press(page, 'カードを裏返す')
  await press(page, '再生')
  // A position above 0 shows that the media really plays, which a visible player or a pressed
  // button wouldn't.
  await page.waitForFunction(
    (name) =>
      [...document.querySelectorAll<HTMLMediaElement>(name)].some(({ currentTime }) => currentTime > 0),
    element,
  )
})

test('a magazine is read on the whole screen, also its next story', async () => {
  const page = await openAs('kuma_bakery', '/console/items/magazine-right')
  // The reader's controls fade out, and a key brings them back.
  const pressInReader = (name: string) =>
    expect
      .poll(async () => {
        // Finding and clicking happen in one step inside the page, so the button can't fade
        // between the two. A try that finds none returns 0, and the poll presses Tab again.
        await page.keyboard.press('Tab')
        return page.getByRole('button', { name, exact: true }).evaluateAll((buttons: HTMLElement[]) => {
          buttons[0]?.click()
          return buttons.length
        })
      })
      .toBe(1)
  await press(page, 'カードを裏返す')
  await press(page, '再生')
  await pressInReader('次へ')
  // The lookahead demands an item's address that doesn't begin with the first magazine's id, so
  // the reader has moved on to another story.
  await expect.poll(() => pathOf(page)).toMatch(/^\/console\/items\/(?!magazine-right)/)
  await page.locator('.swiper-slide-active').waitFor()
  // Role queries skip hidden elements, so the detail's delete button can't be found while the
  // reader covers it. It is found again after closing.
  expect(await page.getByRole('button', { name: '削除' }).count()).toBe(0)
  await pressInReader('閉じる')
  await page.getByRole('button', { name: '削除' }).waitFor()
})

test('a ticket that the artist marks is used for its owner', async () => {
  const itemId = 'hinata-collection-1-item-7'
  const usedCount = async () =>
    (
      await askService<{ item: { ticketUsage: { usedCount: number } } }>(
        'fan',
        `{ item(id: "${itemId}") { ticketUsage { usedCount } } }`,
      )
    ).item.ticketUsage.usedCount
  // The test compares with the count it found, so it doesn't depend on how many tickets were used
  // before.
  const before = await usedCount()
  const page = await openAs('artist', `/console/items/${itemId}`)
  await press(page, 'チケット情報')
  await press(page, '使用状況を編集する')
  await page.getByRole('row', { name: 'あかり' }).getByRole('checkbox', { checked: false }).first().click()
  await press(page, '使用済みに変更する')
  await expect.poll(usedCount).toBe(before + 1)
})

test('tickets are marked at the door, once, and stay in their list', async () => {
  const page = await openAs('artist', '/console/items/console-door?ticketOpen=true')
  // The numbers move by one per marked ticket: 24(46) becomes 25(45) after 0003 and 26(44) after
  // 0005, and the two add up to 70 throughout.
  await page.getByText('24(46)/70').waitFor()
  await press(page, '未使用')
  await press(page, '使用状況を編集する')
  const serial = (number: string) => page.getByRole('checkbox', { name: `#${number}` })
  await serial('0003').click()
  expect(await serial('0001').count()).toBe(0)
  const sent = watchOperations(page)
  await doublePress(page.getByRole('button', { name: '使用済みに変更する' }))
  await page.getByText('使用状況を使用済みに変更しました。').waitFor()
  // The filter is still on unused tickets, yet the one just marked stays in view and is shown as
  // checked.
  await expect.poll(() => serial('0003').isChecked()).toBe(true)
  expect(sent.count('artistUseTickets')).toBe(1)

  await serial('0005').click()
  await loseAnswer('artistUseTickets')
  await press(page, '使用済みに変更する')
  await page.getByText('26(44)/70').waitFor()
  await press(page, 'すべて')
  await expect
    .poll(async () => {
      // Further rows arrive as the end of the list comes into view, so every try scrolls to the
      // row that is last by then, until ticket 0070 exists.
      await page.getByRole('row').last().scrollIntoViewIfNeeded()
      return serial('0070').count()
    })
    .toBe(1)
  await press(page, '閉じる')
  await page.waitForURL('**/console/dashboard')
})
