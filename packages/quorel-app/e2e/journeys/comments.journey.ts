/*
 * Writes, answers, likes, deletes and blocks on the pages of items, missions, posts and threads,
 * and publishes threads themselves. The recurring subject is the text field: what was sent must
 * leave it, and what was typed since, or was refused, must stay, wherever the author has gone
 * meanwhile. For this an answer is held, the author types, leaves or returns, and only then is it
 * released. The order of these steps is the substance of the tests, so listeners and failures are
 * set up before the step that triggers them.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import {
  control,
  delaySteps,
  doublePress,
  expectFault,
  login,
  moveTo,
  openBrowser,
  pathOf,
  press,
} from '../browser'
import { askService, changeAnswer, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { arrive, button, comment, giveFile, inDialog, scrollTowards, see } from '../steps/page'

const { openPage, openAs } = openBrowser()

/**
 * The word is filled up with zeros to 28 characters, so 22 of them follow its six letters.
 */
const artistId = 'artist'.padEnd(28, '0')
const artistHome = `/artists/${artistId}/home`
const longThread = '/threads/hinata-thread-1'

const field = (page: Page) => page.getByPlaceholder('コメントを入力')
/** The rows of the list without their nested replies, the newest first. */
const rows = (page: Page) => page.locator('#scrollWrapper > div > div > article')
const told = (page: Page, text: string) => page.getByText(text).waitFor()

/**
 * Looks for the operation anywhere in the body of the request, so a longer name containing it
 * would match as well. Call it before the answer can arrive, and await it afterwards: it doesn't
 * see responses that have already passed.
 */
const answerTo = (page: Page, operation: string) =>
  page.waitForResponse((answer) => !!answer.request().postData()?.includes(operation))

/**
 * Every comment sent through here is pressed twice. Tests that count the mutations afterwards
 * thereby also check that the second press sends nothing.
 */
async function send(page: Page, text: string) {
  await field(page).fill(text)
  await doublePress(button(page, '送信'))
  await comment(page, text).waitFor()
}

/**
 * Only the menu button is sought inside the given element. The entry is sought on the whole page,
 * so no other text there may be exactly the same while the menu is open.
 */
async function choose(page: Page, inside: Locator, entry: string) {
  await button(inside, 'メニュー').first().click()
  await page.getByText(entry, { exact: true }).click()
}

async function attachPicture(page: Page) {
  await giveFile(button(page, '画像を添付'), 'photo.png', await page.screenshot())
  await page.getByText('枠内が表示されます').waitFor()
  // Before the photo is there, a press saves nothing.
  await page.locator('img[style*="rotate"]').evaluate((photo: HTMLImageElement) => photo.decode())
  await press(page, '保存')
  await button(page, '画像を外す').waitFor()
}

test('a fan comments on an item with a picture, answers, likes and deletes', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  const sent = watchOperations(page)
  await rows(page).first().waitFor()
  expect(await button(page, '送信').isDisabled()).toBe(true)
  // One character over the limit: the text is kept and counted as 201/200, but can't be sent.
  await field(page).fill('あ'.repeat(201))
  await page.getByText('201/200').waitFor()
  expect(await button(page, '送信').isDisabled()).toBe(true)

  await attachPicture(page)
  await send(page, '写真をどうぞ')
  const own = comment(page, '写真をどうぞ')
  expect(await rows(page).first().textContent()).toContain('写真をどうぞ')
  await page.getByText('/200').waitFor({ state: 'detached' })
  expect(await field(page).inputValue()).toBe('')
  await expect.poll(() => button(page, '送信').isDisabled()).toBe(true)
  await button(own, '画像を開く').click()
  await press(page, '閉じる')

  await button(own, '返信する').click()
  await press(page, '返信をやめる')
  await page.getByText('返信先：').waitFor({ state: 'detached' })
  await button(own, '返信する').click()
  await send(page, '自分に返信')
  await page.getByText('返信先：').waitFor({ state: 'detached' })
  // The list must have exactly these two entries, although each was pressed twice. The first
  // carries the picture; the second carries none, which shows that the picture didn't stay behind
  // for the reply.
  expect(sent.variablesOf('CreateItemComment').map(({ inputs }) => inputs)).toMatchObject([
    { resources: [{ tmpPath: expect.any(String) }] },
    { resources: null, replyToId: expect.any(String) },
  ])

  await own.getByRole('link', { name: '返信を開く' }).click({ position: { x: 8, y: 8 } })
  await page.getByRole('heading', { name: '返信' }).waitFor()
  await send(page, 'もう一言')
  // The wait for the response starts together with the click. Started after it, a quick answer
  // could be missed.
  await Promise.all([page.waitForResponse('**/graphql'), button(own, 'いいね').click()])
  await choose(page, comment(page, '自分に返信'), '削除する')
  await told(page, 'コメントを削除しました')

  // One like and one reply, here and after a reload.
  for (const step of [() => page.goBack(), () => page.reload()]) {
    await step()
    await page.getByRole('heading', { name: 'コメント' }).waitFor()
    // The text of the row runs its two counts together, so 11 is one like and one reply. There
    // were two replies, of which one has been deleted.
    await own.filter({ hasText: /どうぞ11$/ }).waitFor()
    await comment(page, 'もう一言').waitFor()
    expect(await comment(page, '自分に返信').count()).toBe(0)
  }
})

test('the replies to a mission’s comment are written, liked and deleted', async () => {
  const { root } = await askService<{ root: { id: string } }>(
    'fan',
    'mutation { root: createMissionComment(id: "hinata-mission-1", inputs: { content: "ヒントください" }) { id } }',
  )
  const page = await openAs('fan', `/missions/hinata-mission-1/comments/${root.id}`)
  await page.getByText('コメントはありません').waitFor()
  await send(page, '夜空を見て')
  await button(comment(page, 'ヒントください'), 'いいね').click()
  await comment(page, 'ヒントください11').waitFor()
  await choose(page, comment(page, '夜空を見て'), '削除する')
  // From 11 to 10: the like stays, and the deleted reply takes the second count from 1 to 0.
  await comment(page, 'ヒントください10').waitFor()

  // Of what is gone a service may also say that it can't be found.
  await changeAnswer(page, 'MissionReplyDetail', (_, answer) => {
    answer.errors = [{ message: 'Not found', extensions: { code: 'NOT_FOUND' } }]
  })
  await choose(page, comment(page, 'ヒントください'), '削除する')
  await comment(page, 'ヒントください').waitFor({ state: 'detached' })
  expect(await page.getByText('原因不明').count()).toBe(0)
})

test('what is typed while a comment is sent is the next one, to whom it was meant', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  const sending = await slowAnswer(page, 'CreateItemComment')
  await field(page).fill('はじめの')
  await press(page, '送信')
  await sending.asked
  // The sent text is still in the field, which now holds 'はじめの つぎの'. When the comment arrives, its
  // own part and the space after it must go, leaving 'つぎの'.
  await field(page).pressSequentially(' つぎの')
  // Somebody to answer is chosen while the first comment is still on its way. That choice belongs
  // to the next comment, so the arrival must not clear it.
  await button(rows(page).first(), '返信する').click()
  sending.release()
  await comment(page, 'はじめの').waitFor()
  await expect.poll(() => field(page).inputValue()).toBe('つぎの')
  // So it is after a look at somebody else.
  await rows(page).last().getByRole('link').first().click()
  await page.waitForURL((address) => !address.pathname.endsWith('/comments'))
  await page.goBack()
  await expect.poll(() => field(page).inputValue()).toBe('つぎの')
  await told(page, '返信先：')
})

test.each([
  ['arrives', '', ''],
  ['arrives', 'つぎの', 'つぎの'],
  ['is refused', '', '写真をどうぞ'],
])(
  'a comment that %s once its author has typed "%s" and left finds "%s" in the field',
  async (how, next, left) => {
    const page = await openAs('fan', '/setting')
    await moveTo(page, '/hinata-collection-1-item-2/comments')
    const sending = await slowAnswer(page, 'CreateItemComment')
    await attachPicture(page)
    await field(page).fill('写真をどうぞ')
    await press(page, '送信')
    await sending.asked
    // The field holds the sent text with the new one behind it. If the comment arrives, only the
    // new part is left, which may be nothing; if it is refused, the whole text and the picture
    // have to be found again.
    await field(page).fill(`写真をどうぞ${next}`)
    if (how === 'is refused')
      await control('graphql/fail', { field: 'createItemComment', userMessage: '混み合っています' })
    await page.goBack()
    await field(page).waitFor({ state: 'detached' })
    // The answer must come in while the field is gone, so it is awaited before the author goes
    // forward. Listening starts before the release, or the answer could slip by.
    const answered = answerTo(page, 'CreateItemComment')
    sending.release()
    await answered
    await page.goForward()
    await expect.poll(() => field(page).inputValue()).toBe(left)
    expect(await button(page, '画像を外す').count()).toBe(how === 'is refused' ? 1 : 0)
  },
)

test('a comment that fails once its author is back, and has typed on, is still there', async () => {
  const page = await openAs('fan', '/setting')
  await moveTo(page, '/hinata-collection-1-item-2/comments')
  // Waiting for the field to disappear makes the return a real one. Going forward too soon could
  // find the old field still in place, and prove nothing about what was kept.
  const lookElsewhere = async () => {
    await page.goBack()
    await field(page).waitFor({ state: 'detached' })
    await page.goForward()
  }
  const sending = await slowAnswer(page, 'CreateItemComment')
  await field(page).fill('はじめの')
  await press(page, '送信')
  await sending.asked
  await control('graphql/fail', { field: 'createItemComment', userMessage: '混み合っています' })
  await lookElsewhere()
  await field(page).press('End')
  await page.keyboard.insertText('つぎの')
  // There is text to send, but the first comment is still unanswered, so a second one can't be
  // started yet.
  expect(await button(page, '送信').isDisabled()).toBe(true)
  sending.release()
  await told(page, '混み合っています')
  // Leaving once more after the refusal shows that the joined text was also kept, and wasn't
  // merely still standing in the field.
  await lookElsewhere()
  await expect.poll(() => field(page).inputValue()).toBe('はじめのつぎの')
})

test('the next comment is written at once: no letter is lost or doubled as the last one arrives', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  // The alphabet three times over makes 78 letters. At 8 ms each, typing goes on for over half a
  // second, in which the answer can arrive; comparing the whole string shows a letter that is
  // missing, doubled or out of place.
  const letters = 'abcdefghijklmnopqrstuvwxyz'.repeat(3)
  await field(page).fill('はじめの声')
  await press(page, '送信')
  await field(page).pressSequentially(letters, { delay: 8 })
  await comment(page, 'はじめの声').waitFor()
  await expect.poll(() => field(page).inputValue()).toBe(letters)

  // Composition as with a Japanese keyboard can't be produced by ordinary key presses. It goes
  // through the DevTools protocol, which ties this test to Chromium.
  const inputMethod = await page.context().newCDPSession(page)
  const compose = (text: string) =>
    inputMethod.send('Input.imeSetComposition', { text, selectionStart: 0, selectionEnd: text.length })
  const settle = (text: string) => inputMethod.send('Input.insertText', { text })
  const sending = await slowAnswer(page, 'CreateItemComment')
  await field(page).fill('二番目の声')
  await press(page, '送信')
  await sending.asked
  await field(page).press('End')
  // The composition is open when the answer arrives. Taking the sent text out of the field at that
  // moment must not break it off or write its letters twice.
  await compose('つぎ')
  sending.release()
  await comment(page, '二番目の声').waitFor()
  await expect.poll(() => button(page, '送信').isEnabled()).toBe(true)
  await compose('つぎの')
  // Settling one word and starting the next are sent without waiting in between, so the page gets
  // no pause to catch up. '次の' is settled, 'こえ' is replaced by '声', and the field must read '次の声'.
  await Promise.all([settle('次の'), compose('こえ')])
  await settle('声')
  await expect.poll(() => field(page).inputValue()).toBe('次の声')
})

test.each(['is elsewhere', 'has come back'])(
  'a reply that arrives while its fan %s leaves nobody to be answered',
  async (where) => {
    const page = await openAs('fan', '/setting')
    await moveTo(page, '/hinata-collection-1-item-2/comments')
    await button(rows(page).first(), '返信する').click()
    const sending = await slowAnswer(page, 'CreateItemComment')
    // The case is part of the text, so that the comment of one run isn't taken for that of the
    // other.
    await field(page).fill(`返信が届くとき${where}`)
    await press(page, '送信')
    await sending.asked
    await page.goBack()
    await field(page).waitFor({ state: 'detached' })
    if (where === 'has come back') {
      await page.goForward()
      await told(page, '返信先：')
    }
    const answered = answerTo(page, 'CreateItemComment')
    sending.release()
    // Waits for the whole body, not only for the headers, so that the reply has fully come in
    // before the fan goes forward.
    await (await answered).finished()
    if (where === 'is elsewhere') await page.goForward()
    await comment(page, `返信が届くとき${where}`).first().waitFor()
    await expect.poll(() => field(page).inputValue()).toBe('')
    await page.getByText('返信先：').waitFor({ state: 'detached' })
  },
)

test('a comment that arrives out of sight is gone also when the phone drops the tab', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  const sending = await slowAnswer(page, 'CreateItemComment')
  await field(page).fill('隠れて届く')
  await press(page, '送信')
  await sending.asked
  await page.evaluate(() => {
    // An own property covers the one the document inherits. Together with the event, the page
    // takes itself to be in the background when the answer arrives.
    Object.defineProperty(document, 'hidden', { value: true })
    document.dispatchEvent(new Event('visibilitychange'))
  })
  sending.release()
  await comment(page, '隠れて届く').waitFor()
  await expect.poll(() => field(page).inputValue()).toBe('')
  // The document ends without a word, and the tab's storage stays.
  const kept = await page.evaluate(() => JSON.stringify(sessionStorage))
  // A reload lets the page write its storage once more as it unloads, which a dropped tab doesn't.
  // The copy taken before is therefore put back ahead of the page's own scripts.
  await page.addInitScript((entries) => void Object.assign(sessionStorage, JSON.parse(entries)), kept)
  await page.reload()
  await comment(page, '隠れて届く').waitFor()
  expect(await field(page).inputValue()).toBe('')
})

test('a visitor reads, and is asked to log in for every action', async () => {
  const page = await openPage('/hinata-collection-1-item-3/comments')
  const sent = watchOperations(page)
  const first = rows(page).first()
  await field(page).waitFor()
  // The first action does nothing, because opening the page as a visitor already brings up the
  // prompt. Each prompt is closed and gone before the next action, so that none is counted for two
  // of them.
  const actions = [
    async () => {},
    () => button(first, 'いいね').click(),
    () => first.getByRole('link').first().click(),
    () => press(page, '画像を添付'),
    () => press(page, '送信'),
    () => choose(page, first, 'ブロックする'),
  ]
  for (const act of actions) {
    await act()
    const prompt = page.getByRole('dialog').filter({ hasText: 'ログイン' })
    await prompt.waitFor()
    await page.keyboard.press('Escape')
    await prompt.waitFor({ state: 'detached' })
  }
  // Asking for a login isn't enough: no like, comment or block may have been sent to the service
  // on the way.
  expect(sent.names().filter((name) => /Like|Create|Block/.test(name))).toEqual([])
})

/** As Safari: it keeps no place by itself, and tells of what it observes at once. */
async function behaveLikeSafari(page: Page) {
  await page.addStyleTag({ content: '* { overflow-anchor: none }' })
  await page.evaluate(() => {
    const Observer = IntersectionObserver
    window.IntersectionObserver = class extends Observer {
      /**
       * Only root and rootMargin are passed on. A threshold is dropped, so the default of 0
       * applies and the observer reports as soon as an edge touches. The patch and the style live
       * in the document, and a full load would undo both.
       */
      constructor(tell: IntersectionObserverCallback, { root, rootMargin }: IntersectionObserverInit = {}) {
        super(tell, { root, rootMargin })
      }
    }
  })
}

test('a thread opens with its text, and older comments come without moving anything', async () => {
  const page = await openAs('fan', artistHome)
  await behaveLikeSafari(page)
  const sent = watchOperations(page)
  const link = page.getByRole('link', { name: /はじめましての自己紹介スレッド/ }).first()
  await scrollTowards(page, link)
  // The answer is held to show that the heading stands before it, from what the list already knew
  // about the thread.
  const opening = await slowAnswer(page, 'ThreadDetail')
  await link.click()
  const title = page.getByRole('heading', { level: 2, name: 'はじめましての自己紹介スレッド' })
  await title.waitFor()
  opening.release()
  const oldest = rows(page).nth(9)
  await oldest.waitFor()
  await rows(page).nth(2).getByText('NEW').waitFor()
  await button(page, '未読のコメントがあります').waitFor()
  expect((await title.boundingBox())!.y).toBeGreaterThan(0)
  expect(sent.count('ThreadDetail')).toBe(1)

  const older = await slowAnswer(page, 'ThreadDetail')
  await page.mouse.move(200, 400)
  await page.mouse.wheel(0, -100)
  await older.asked
  const topOfOldest = async () => (await oldest.boundingBox())!.y
  // Measured after the older comments were asked for and before they are released, so the
  // scrolling itself is done and any shift comes from the rows put in above.
  const before = await topOfOldest()
  older.release()
  await rows(page).nth(19).waitFor()
  expect(Math.abs((await topOfOldest()) - before)).toBeLessThan(1)
  await page.evaluate(() => scrollTo(0, 0))
  await rows(page).nth(25).waitFor()
  // The opening query, the one that was held and one more: together they bring the 26 rows counted
  // further down.
  expect(sent.count('ThreadDetail')).toBe(3)
  await rows(page).nth(2).getByText('NEW').waitFor()

  await oldest.scrollIntoViewIfNeeded()
  const left = await topOfOldest()
  await oldest.getByRole('link').first().click()
  await page.waitForURL(/userProfile/)
  await page.goBack()
  // With 0 digits, toBeCloseTo allows less than half a pixel of difference.
  await expect.poll(topOfOldest).toBeCloseTo(left, 0)
  expect(await rows(page).count()).toBe(26)

  expectFault('markThreadRead')
  // Marking the thread as read is made to fail, and the marks must still vanish. Awaiting this
  // answer at the end makes sure that the failing request was really sent.
  const failed = answerTo(page, 'UpdateThreadUnread')
  await control('graphql/fail', { field: 'updateUserUnread' })
  await page.evaluate(() => scrollTo(0, 0))
  await send(page, '読みました')
  await expect.poll(async () => (await comment(page, '読みました').boundingBox())!.y).toBeLessThan(844)
  await page.getByText('NEW').waitFor({ state: 'detached' })
  expect(await button(page, '未読のコメントがあります').count()).toBe(0)
  await expect.poll(() => field(page).inputValue()).toBe('')
  expect(sent.count('CreateArtistThreadComment')).toBe(1)
  await failed
})

test('who leaves while a comment is sent has read the thread all the same', async () => {
  const page = await openAs('fan', '/artists')
  await moveTo(page, longThread)
  await rows(page).first().waitFor()
  const sent = watchOperations(page)
  const sending = await slowAnswer(page, 'CreateArtistThreadComment')
  await field(page).fill('もう行きます')
  await press(page, '送信')
  await sending.asked
  await page.goBack()
  await rows(page).first().waitFor({ state: 'detached' })
  sending.release()
  // The update follows the comment's answer, which comes only after the thread has been left. It
  // must go out even though the page that started it is gone.
  await expect.poll(() => sent.count('UpdateThreadUnread')).toBe(1)
})

test('a comment just sent lies in view, though older ones join on the way to it', async () => {
  const page = await openAs('fan', longThread)
  await rows(page).nth(9).waitFor()
  await send(page, '今日も聴きました')
  const bottomOf = async (locator: Locator) => {
    const { y, height } = (await locator.boundingBox())!
    return y + height
  }
  const bar = async () => (await page.locator('form').boundingBox())!.y
  // The lower edge of the comment must lie at or above the upper edge of the form, or the form
  // would cover it. This is polled, because older rows joining above may push the comment down for
  // a while.
  await expect
    .poll(async () => (await bottomOf(comment(page, '今日も聴きました'))) <= (await bar()))
    .toBe(true)
})

test('what a visitor has written is there after the login', async () => {
  const page = await openPage(longThread)
  await field(page).fill('ログインの前に書いた')
  await press(page, '送信')
  await inDialog(page, 'ログイン').click()
  await login(page)
  await expect.poll(() => field(page).inputValue()).toBe('ログインの前に書いた')
  await press(page, '送信')
  await comment(page, 'ログインの前に書いた').waitFor()
})

test('a comment whose answer was lost counts as sent', async () => {
  const page = await openAs('fan', '/threads/hinata-thread-2')
  await rows(page).first().waitFor()
  await loseAnswer('createArtistThreadComment')
  // The comment was written but its answer lost, so the page has to find that out by itself. An
  // alert, or text left in the field, would tempt the fan to send it again.
  await send(page, '届いたかな')
  await rows(page).filter({ hasText: '届いたかな' }).waitFor()
  await expect.poll(() => field(page).inputValue()).toBe('')
  expect(await page.getByRole('alert').count()).toBe(0)
})

test('a refused block says so; one that holds counts even when the list fails', async () => {
  const page = await openAs('new', '/posts/hinata-post-3')
  await control('graphql/fail', { field: 'blockUser', userMessage: 'ブロックできません' })
  await choose(page, rows(page).first(), 'ブロックする')
  await told(page, 'ブロックできません')
  // The confirmation stays open after the refusal, so it can be pressed again; this time from the
  // keyboard, and the block goes through.
  await button(page, 'ブロックする').press('Enter')
  await rows(page).nth(1).waitFor({ state: 'detached' })

  await page.goto('/threads/hinata-thread-7')
  await rows(page).first().waitFor()
  const failed = answerTo(page, 'ArtistThreads')
  await control('graphql/fail', { field: 'artistThreadChannels' })
  await choose(page, page.locator('main'), 'ブロックする')
  await told(page, 'ユーザーをブロックしました')
  await arrive(page, `/artists/${artistId}/threads`)
  // Without this the test could pass although the list was never fetched again, and its failure
  // never met.
  await failed
})

test('blocking the artist of a post leads to their closed page', async () => {
  const page = await openAs('new', '/posts/mizuki-post-1')
  await rows(page).first().waitFor()
  await choose(page, page.locator('main'), 'ブロックする')
  await told(page, 'アーティストをブロックしました')
  await page.getByText('このアーティストはブロックされている為').waitFor()
})

test.each([
  ['', 0],
  [', also where each step back takes its time', 400],
])('a thread is written, previewed, published, edited and deleted%s', async (_, delay) => {
  const page = await openAs('fan', artistHome)
  await delaySteps(page, delay)
  const sent = watchOperations(page)
  const card = (name: string) => page.getByRole('link', { name: new RegExp(name) })
  await scrollTowards(page, card('夏のライブの感想'))
  await moveTo(page, `/artists/${artistId}/threads/create`)
  await page.getByText('次回から表示しない').click()
  await press(page, 'OK')
  expect(await button(page, '公開').isDisabled()).toBe(true)
  await page.getByPlaceholder('タイトルを入力').fill('遠征の相談')
  await page.getByPlaceholder(/本文を入力/).fill('一緒に行きませんか')
  await press(page, '質問')
  await attachPicture(page)
  await press(page, 'プレビュー')
  await page.getByRole('img', { name: '遠征の相談' }).waitFor()
  await press(page, '戻る')
  await doublePress(button(page, '公開'))
  await told(page, '投稿が完了しました')
  await card('遠征の相談').click()
  expect(sent.count('CreateArtistThreadChannel')).toBe(1)

  const refill = await slowAnswer(page, 'ThreadEdit')
  await choose(page, page.locator('main'), '編集する')
  // Typed while the stored thread is still on its way. When that arrives it may fill the empty
  // fields, but must not overwrite this title.
  await page.getByPlaceholder('タイトルを入力').fill('遠征の計画')
  refill.release()
  await page.getByRole('button', { name: '質問', pressed: true }).click()
  expect(await page.getByLabel('メンバー限定').isDisabled()).toBe(true)
  await press(page, '公開')
  await page.getByRole('heading', { level: 2, name: '遠征の計画' }).waitFor()
  // The new title and the old description go out together, which shows that the late answer filled
  // in the one and left the other alone.
  expect(sent.variablesOf('UpdateArtistThreadChannel').map(({ inputs }) => inputs)).toEqual([
    { name: '遠征の計画', description: '一緒に行きませんか', status: 'published' },
  ])

  await choose(page, page.locator('main'), '編集する')
  await page.getByPlaceholder('タイトルを入力').waitFor()
  await press(page, '公開')
  await page.getByRole('heading', { level: 2, name: '遠征の計画' }).waitFor()
  // Still the one update from before: publishing without a change leads back to the thread and
  // sends nothing.
  expect(sent.count('UpdateArtistThreadChannel')).toBe(1)

  // The not-found page could appear between two polls and be gone again. An observer of the
  // document sees even a short flash, and reports it on the console.
  await page.evaluate(() =>
    new MutationObserver(() => {
      if (document.body.textContent?.includes('404 Not Found')) console.error('The not-found page flashed')
    }).observe(document.body, { childList: true, subtree: true }),
  )
  await page.locator('h1 button').click()
  await choose(page, page.getByRole('dialog'), '削除する')
  await arrive(page, artistHome)
  await scrollTowards(page, card('夏のライブの感想'))
  expect(await card('遠征').count()).toBe(0)
})

test('who closes the form while a thread is being published stays where that led', async () => {
  const threads = `/artists/${artistId}/threads`
  const page = await openAs('fan', artistHome)
  await page.locator(`.bottomNavigation a[href="${threads}"]`).click()
  await page.locator(`a[href="${threads}/create"]`).click()
  await press(page, 'OK')
  await page.getByPlaceholder('タイトルを入力').fill('電波の悪い会場から')
  await page.getByPlaceholder(/本文を入力/).fill('届きますように')
  const publishing = await slowAnswer(page, 'CreateArtistThreadChannel')
  // The answer is both held and lost: the form is closed while it is awaited, and afterwards the
  // page must still learn that the thread exists and list it once.
  await loseAnswer('createArtistThreadChannel')
  await press(page, '公開')
  await publishing.asked
  await press(page, '閉じる')
  await button(page, '新着順').waitFor()
  publishing.release()
  await told(page, '投稿が完了しました')
  await page.getByRole('link', { name: /電波の悪い会場から/ }).waitFor()
  expect(await page.getByRole('link', { name: /電波の悪い会場から/ }).count()).toBe(1)
  // A late step back or forward by the closed form would show here as another path.
  await button(page, '新着順').click()
  expect(pathOf(page)).toBe(threads)
})

test('a closed post says what opens it, and closing that leaves', async () => {
  const page = await openAs('new', '/posts/hinata-post-10')
  await page.getByText('「プレミアム」への加入が必要です').waitFor()
  expect(await field(page).count()).toBe(0)
  await page.goto('/posts/hinata-post-16')
  await page.getByText('星野ひなたのプレミアムメンバーに加入する必要があります').waitFor()
  await press(page, '閉じる')
  await arrive(page, artistHome)
})

test('a post’s form is sent to its address in a new window, unless that is a script', async () => {
  const page = await openAs('fan', '/posts/hinata-post-8')
  // The address of the vote is answered with the very body it was sent, so the new window shows
  // which fields the form has posted.
  await page
    .context()
    .route('https://example.com/vote', (route) => route.fulfill({ body: route.request().postData()! }))
  // Rewrites the first occurrence of the address in each answer to a script. The post must then
  // show the form as plain text, not as something that can be pressed.
  await page.route('**/local/graphql', async (route) => {
    const body = await (await route.fetch()).text()
    await route.fulfill({
      contentType: 'application/json',
      body: body.replace('https://example.com/vote', 'javascript:alert(1)'),
    })
  })
  await page.reload()
  await page.getByText('<form action="javascript:alert(1)"').waitFor()
  // Answers still being rewritten are finished first, so that none reaches the next load. The
  // route for the vote belongs to the context and stays in force.
  await page.unrouteAll({ behavior: 'wait' })
  await page.reload()
  // The wait for the new window has to be in place before the press that opens it.
  const [opened] = await Promise.all([page.context().waitForEvent('page'), press(page, '投票する')])
  await see(opened, 'poll=encore')
})

test('a thread that can’t be fetched isn’t missing; one for members is', async () => {
  const page = await openAs('new', artistHome)
  const link = page.getByRole('link', { name: /はじめましての自己紹介スレッド/ }).first()
  await scrollTowards(page, link)
  const comeBack = await serviceAway(page)
  await link.click()
  await arrive(page, longThread)
  await page.getByRole('alert').waitFor()
  // While the service is away the page may neither call the thread missing nor claim that it has
  // no comments, for it knows neither.
  expect(await page.getByText(/404|コメントはありません/).count()).toBe(0)
  await comeBack()
  await rows(page).first().waitFor()
  await page.goto('/threads/hinata-thread-5')
  await page.getByText('404').waitFor()
})

test('a comment that arrives once its fan has gone back and forward leaves neither text nor picture', async () => {
  const page = await openAs('fan', '/home')
  await moveTo(page, '/hinata-collection-1-item-2/comments')
  await attachPicture(page)
  await field(page).fill('遅れて届くコメント')
  const answer = await slowAnswer(page, 'CreateItemComment')
  await button(page, '送信').click()
  await answer.asked
  await page.goBack()
  await field(page).waitFor({ state: 'detached' })
  await page.goForward()
  await field(page).waitFor()
  answer.release()
  await comment(page, '遅れて届くコメント').waitFor()
  // What comes back does so a moment after the answer.
  await new Promise((resolve) => setTimeout(resolve, 500))
  // Both are read once and not polled: polling would accept a text or picture that came back for a
  // moment and then went away.
  expect([await field(page).inputValue(), await button(page, '画像を外す').count()]).toEqual(['', 0])
})
