/*
 * Follows an artist's posts from writing to deletion, with pictures, video, sound, schedules,
 * categories and the link to X. The helpers build on each other: start opens a filled form, pick
 * hands it files, send confirms in the dialog, and post sends, waits and then asks the service
 * whether exactly one record exists. Because send presses the confirmation twice and post counts
 * the records, each test that uses post also guards against doubles. Texts serve as keys for
 * finding posts, so a test needs a text that no other stored post has.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import {
  control,
  desktop,
  doublePress,
  expectFault,
  moveTo,
  openBrowser,
  pathOf,
  phone,
  press,
} from '../browser'
import { address } from '../server'
import { askService, loseAnswer, slowAnswer, watchOperations } from '../service'
import { button, drawAll, fileDialog, inDialog, picture, scrollTowards } from '../steps/page'

const { openAs } = openBrowser()

const film = readFileSync(new URL('../../../local-services/graphql/reward.mp4', import.meta.url))
/**
 * The MIME type is left empty, so a test file is told apart by its name and content.
 */
const file = (name: string, buffer: Buffer = picture) => ({ name, mimeType: '', buffer })
const pictures = (count: number) => Array.from({ length: count }, (_, index) => file(`${index + 1}.png`))

const body = (page: Page) => page.getByRole('textbox', { name: '本文' })
const select = (page: Page, name: string) => page.getByRole('combobox', { name })
const card = (page: Page, text: string) => page.locator('.MuiCard-root', { hasText: text })

async function choose(page: Page, name: string, option: string) {
  await select(page, name).click()
  await page.getByRole('option', { name: option }).click()
}

/**
 * The file dialog opens from the given control, by default the add button; a menu entry or another
 * button can be passed where the form offers files differently.
 */
const pick = async (page: Page, files: ReturnType<typeof file>[], opener = button(page, '追加')) =>
  (await fileDialog(opener)).setFiles(files)

async function start(type: string, text: string, options = phone) {
  const page = await openAs('artist', `/console/posts/create/${type}`, options)
  await body(page).fill(text)
  return page
}

/**
 * The button on the form only opens the dialog, and the second name is the one inside it.
 * Scheduling and editing use other words for one or both. The double press stands for an impatient
 * user.
 */
async function send(page: Page, submit = '投稿する', ok = '投稿する') {
  await press(page, submit)
  await doublePress(inDialog(page, ok))
}

type Post = { id: string; content: string; isPremium: boolean; planId: string; publishedAt: number }
/**
 * Asks for published and scheduled posts alike, up to 100, and keeps those whose content is
 * exactly equal. Nodes of another type come back without content and fall out in the filter.
 */
async function postsOf(content: string) {
  const query = `{ artist { posts(status: [published, scheduled], pageInput: { limit: 100 }) {
    edges { node { ... on Post { id content isPremium planId publishedAt } } } } } }`
  const { artist } = await askService<{ artist: { posts: { edges: { node: Post }[] } } }>('artist', query)
  return artist.posts.edges.map(({ node }) => node).filter((post) => post.content === content)
}

/**
 * Success is taken from three places in turn: the message, the card in the list and the service.
 * The length check makes posts[0] certain and catches a second copy, and the returned path lets a
 * test open the post as a fan.
 */
async function post(page: Page, text: string) {
  await send(page)
  await page.getByText('投稿が完了しました。').waitFor()
  await card(page, text).waitFor()
  const posts = await postsOf(text)
  expect(posts).toHaveLength(1)
  return `/posts/${posts[0]!.id}`
}

/**
 * Changes a post past the open page, to imitate an edit from elsewhere or to move its publishing
 * time.
 */
const update = (postId: string, inputs: object) =>
  askService(
    'artist',
    'mutation ($postId: ID!, $inputs: UpdatePostInput!) { updatePost(postId: $postId, inputs: $inputs) { id } }',
    { postId, inputs },
  )

const play = (page: Page) =>
  page.locator('video').evaluate(async (video: HTMLVideoElement) => {
    // Browsers may refuse to start a video with sound from a script. Muting avoids that, so a
    // rejected play() points to the video itself.
    video.muted = true
    await video.play()
  })

test('pictures are checked, outlast the way to the categories, and go out once for one plan', async () => {
  const page = await start('image', '夏の写真です')
  const sent = watchOperations(page)
  await press(page, '投稿する')
  await page.getByRole('group').getByText('画像の添付が必須です。').waitFor()
  await pick(page, pictures(3))
  await page.getByText('3/3').waitFor()
  // Removes the second of three pictures, so 1.png and 3.png must remain in that order, even after
  // the visit to the categories.
  await button(page, '削除').nth(1).click()
  await choose(page, '公開範囲', 'プレミアム')

  await page.getByRole('link', { name: '編集・追加する' }).click()
  await page.getByText('日常の投稿').waitFor()
  await press(page, '追加')
  // The name 日常 is already taken and its refusal is part of the test, so the fault is declared
  // before the press that raises it.
  expectFault('consoleCategoryCreate')
  await page.getByLabel('カテゴリ名').fill('日常')
  await page.getByLabel('カテゴリの説明').fill('夏の思い出')
  await press(page, 'カテゴリを追加する')
  await page.getByText('このカテゴリ名はすでに使われています。').waitFor()
  await page.getByLabel('カテゴリ名').fill('夏')
  await press(page, 'カテゴリを追加する')
  await page.getByRole('heading', { name: '夏' }).waitFor()
  await press(page, '戻る')
  await choose(page, 'カテゴリを選択', '夏')
  const shown = page.getByRole('group').getByRole('img', { name: /png/ })
  expect(await shown.evaluateAll((all) => all.map((one) => one.getAttribute('alt')))).toEqual([
    '1.png',
    '3.png',
  ])

  const path = await post(page, '夏の写真です')
  await card(page, '夏の写真です').getByText('夏', { exact: true }).waitFor()
  await page.goBack()
  // Going back after a finished post must give an empty form; the old text there could be sent a
  // second time.
  expect(await body(page).inputValue()).toBe('')
  expect(sent.count('CreatePost')).toBe(1)
  await (await openAs('fan', path)).getByRole('img', { name: '夏の写真です' }).first().waitFor()
  // Neither outsider may see the picture. Both get the request to join the plan that was chosen as
  // the audience.
  for (const outsider of ['new', 'card'] as const)
    await (await openAs(outsider, path)).getByText('「プレミアム」への加入が必要です').waitFor()
})

// Each row gives a name for the title, the files and the expected message. Eleven is one above the
// limit of ten, and 10 * 2 ** 20 + 1 is 10,485,761 bytes, one byte above 10 MiB.
test.each([
  ['eleven pictures', pictures(11), 'アップロードできる画像は10枚までです'],
  ['a large one among them', [file('a.png'), file('b.png', Buffer.alloc(10 * 2 ** 20 + 1))], '最大サイズ'],
])('a pick of %s is refused whole', async (_, files, message) => {
  const page = await start('image', '残る本文')
  await pick(page, files)
  await page.getByText(message).waitFor()
  // No delete button means that no picture was taken, not even a.png, which is small enough on its
  // own. The text must survive the refusal.
  expect([await button(page, '削除').count(), await body(page).inputValue()]).toEqual([0, '残る本文'])
})

test('an uploaded video outlasts a wrong file and a wrong address, and a fan plays it', async () => {
  const page = await start('video', '動画です')
  const entry = (name: string) => page.getByRole('menuitem', { name })
  await press(page, '追加')
  await pick(page, [file('clip.mp4', film)], entry('動画をアップロード'))
  await page.locator('video').waitFor()
  // The accepted video is already in the form here. The wrong file and the unusable address that
  // follow must leave it in place, as the fan plays it at the end.
  await press(page, '追加')
  await pick(page, [file('clip.webm')], entry('動画をアップロード'))
  await page.getByText('MP4のみ').waitFor()
  await press(page, '追加')
  await entry('Youtube動画を埋め込む').click()
  await page.getByLabel('埋め込みたいYoutubeのURL').fill('https://youtube.com/shorts/abc')
  expect(await inDialog(page, '追加').isDisabled()).toBe(true)
  await inDialog(page, '戻る').click()
  // The dialog has to be gone before the form is sent, because send looks for its button inside a
  // dialog.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await play(await openAs('fan', await post(page, '動画です')))
})

test('a lost answer ends with one post of a sound', async () => {
  const page = await start('sound', '音声です')
  const melody = Buffer.from(await (await fetch(`${address}/local/media/melody.wav`)).arrayBuffer())
  await pick(page, [file('melody.wav', melody)], button(page, 'ファイルを選択'))
  await page.getByText('melody.wav').waitFor()
  // The post is stored though its answer does not arrive. The form has to find it and report
  // success, and post then checks that no second one was made.
  await loseAnswer('createPost')
  const fan = await openAs('fan', await post(page, '音声です'))
  await press(fan, '再生')
  await button(fan, '一時停止').waitFor()
})

test('a post whose answer is lost is found, however late the list of the older ones comes', async () => {
  const page = await openAs('artist', '/console/posts')
  // The listener is set before the move, since the form may ask for the newest posts as soon as it
  // opens. Waiting for the full body makes sure that this first list is in before the text is
  // typed.
  const older = page.waitForResponse((answer) => !!answer.request().postData()?.includes('NewestPosts'))
  await moveTo(page, '/console/posts/create/text')
  await (await older).finished()
  await body(page).fill('一度だけ')
  await press(page, '投稿する')
  // From here on, an answer with the newest posts is held back until release. It is set up before
  // the confirmation so that a list asked for around the sending is caught too.
  const list = await slowAnswer(page, 'NewestPosts')
  await loseAnswer('createPost')
  const creation = page.waitForRequest((request) => !!request.postData()?.includes('CreatePost'))
  await inDialog(page, '投稿する').click()
  // Waits until the creation has ended, with or without an answer, and only then lets the list go.
  // Releasing it earlier would lose the order under test: creation first, list afterwards.
  await (await creation).response()
  list.release()
  await page.getByText('投稿が完了しました。').waitFor()
  expect(await postsOf('一度だけ')).toHaveLength(1)
})

test('an older post of the same text does not pass for one that never arrived', async () => {
  const page = await start('text', 'おはよう')
  // The service now holds a post with the same text that this form did not send. A search by text
  // alone would take it for the form's own.
  await askService(
    'artist',
    'mutation { createPost(inputs: { content: "おはよう", resourceType: text }) { id } }',
  )
  expectFault('ERR_FAILED')
  expectFault('consolePostCreate')
  // Only CreatePost is cut off before it reaches the service. Other operations pass, so the form
  // can still look for its post and has to conclude that the result is unknown.
  await page.route('**/local/graphql', (route) =>
    route.request().postDataJSON().operationName === 'CreatePost' ? route.abort() : route.fallback(),
  )
  await send(page)
  await page.getByText('結果を確認できませんでした。').waitFor()
  expect(await body(page).inputValue()).toBe('おはよう')
})

test('a scheduled post stands in both lists, and leaves one when fans get it', async () => {
  const page = await start('text', '予約です', desktop)
  await press(page, '投稿日時を指定する')
  const date = page.getByRole('textbox', { name: '投稿日時' })
  // These digits do not make a usable date and time, so the button must stay disabled. The field
  // is emptied before the valid entry, which would otherwise be added to them.
  await date.pressSequentially('2099010224')
  expect(await button(page, '設定する').isDisabled()).toBe(true)
  await date.fill('')
  await date.pressSequentially('2099/1/2 10:30')
  await press(page, '設定する')
  await button(page, 'このポストは2099年1月2日 10:30に投稿されます。').waitFor()
  await send(page, '投稿を予約する')
  // The message with this link goes by itself.
  await page.getByRole('link', { name: '表示', exact: true }).click()
  await page.getByText('未投稿ポスト一覧').waitFor()
  const [{ id, publishedAt }] = (await postsOf('予約です')) as [Post]
  // The typed time counts as Japanese time: 10:30 at +09:00 is 01:30 UTC on the same day, whatever
  // zone the test machine uses.
  expect(publishedAt).toBe(Date.parse('2099-01-02T10:30+09:00'))
  await page.goBack()
  await page.waitForURL('**/console/posts')
  await card(page, '予約です').waitFor()
  await page.goForward()
  await page.waitForURL('**/unpublished')
  await card(page, '予約です').getByRole('link', { name: '編集' }).click()
  await body(page).fill('予約しました')
  await send(page, '変更内容を保存する', '更新する')
  await page.waitForURL('**/unpublished')
  await card(page, '予約しました').waitFor()
  // Until its time comes, a fan who knows the id gets null.
  expect(await askService('fan', `{ post(id: "${id}") { id } }`)).toEqual({ post: null })

  // The publishing time moves to four seconds from now, so the post falls due while the artist's
  // list is open after the reload.
  await update(id, { publishedAt: new Date(Date.now() + 4000) })
  await page.reload()
  // A missing card also counts as detached, so an empty or half-loaded list would pass at once.
  // Another scheduled post and the full drawing of the list come first to rule that out.
  await card(page, '来週の配信').waitFor()
  await drawAll(page)
  await card(page, '予約しました').waitFor({ state: 'detached' })
  await (await openAs('fan', `/posts/${id}`)).getByText('予約しました').waitFor()
})

test('a post of a past date says that it goes out at once', async () => {
  const page = await start('text', 'あけましておめでとう', desktop)
  await press(page, '投稿日時を指定する')
  await page.getByRole('textbox', { name: '投稿日時' }).pressSequentially('2020/1/5 10:30')
  await page.getByText('この日時は過ぎているため').waitFor()
  await press(page, '設定する')
  await page.getByRole('button', { name: '2020年1月5日 10:30の日付ですぐに投稿されます。' }).waitFor()
  // A past date keeps the ordinary submit button. Looking for 投稿する here, and not the scheduling
  // label, is part of the check.
  await send(page, '投稿する')
  await page.getByText('投稿が完了しました。').waitFor()
})

test('the X toggle stays off without a link, and starts as with the last post', async () => {
  const page = await start('text', 'Xにも')
  const toggle = page.getByRole('switch')
  // Two ways of giving up are tried, first in the console's own dialog and then on X's page. Both
  // must leave the switch off.
  await toggle.click()
  await press(page, 'キャンセル')
  expect(await toggle.isChecked()).toBe(false)
  await toggle.click()
  await press(page, 'Twitterを連携する')
  await press(page, 'Cancel')
  await page.getByRole('alert').waitFor()
  expect(await toggle.isChecked()).toBe(false)
  await toggle.click()
  await press(page, 'Twitterを連携する')
  await page.getByRole('button', { name: /@/ }).first().click()
  await page.getByText('Twitter連携に成功しました。').waitFor()
  const sent = watchOperations(page)
  // The way over X's page has taken nothing of the post.
  await expect.poll(() => toggle.isChecked()).toBe(true)
  await post(page, 'Xにも')
  // The switch on the page could be on without effect, so the sent variables are checked as well.
  expect(sent.variablesOf('CreatePost')).toMatchObject([{ inputs: { withTwitter: true } }])
  // The form behind the finished post starts afresh, yet its switch takes over the setting of the
  // post before.
  await page.goBack()
  await expect.poll(() => toggle.isChecked()).toBe(true)
})

test('a category whose answer was lost stands in the list', async () => {
  const page = await openAs('artist', '/console/postCategories')
  await press(page, '追加')
  await page.getByLabel('カテゴリ名').fill('冬')
  await page.getByLabel('カテゴリの説明').fill('冬の思い出')
  // The lost answer shows up as two faults, the form's own and the browser's failed fetch, and
  // both are declared before the press.
  expectFault('consoleCategoryCreate')
  expectFault('Failed to fetch')
  await loseAnswer('artistCreatePostCategory')
  await press(page, 'カテゴリを追加する')
  await page.getByRole('alert').waitFor()
  // Closing the form without another try must still show the new category, since the service had
  // stored it.
  await inDialog(page, '閉じる').click()
  await page.getByRole('heading', { name: '冬' }).waitFor()
})

test('a category that was deleted meanwhile is told, and the next press posts without one', async () => {
  type Answer = { artistCreatePostCategory: { categories: { id: string }[] } }
  const { artistCreatePostCategory: made } = await askService<Answer>(
    'artist',
    'mutation { artistCreatePostCategory(inputs: { name: "秋", description: "秋" }) { categories { id } } }',
  )
  const page = await start('image', '秋の写真です')
  await pick(page, pictures(1))
  await choose(page, 'カテゴリを選択', '秋')
  const id = made.categories.at(-1)!.id
  // The category is removed after it was chosen, so the form now holds an id that no longer
  // exists. It was read as the last entry of the list returned when the category was made.
  await askService(
    'artist',
    `mutation { artistRemovePostCategory(inputs: { categoryId: "${id}" }) { __typename } }`,
  )
  expectFault('consolePostCreate')
  await send(page)
  // The refusal resets the choice and explains it. The picture and the text stay, so the second
  // press can post them without further input, and the count inside post shows that the first
  // attempt stored nothing.
  await select(page, 'カテゴリを選択').getByText('カテゴリなし').waitFor()
  await page.getByText('このカテゴリは削除されています。').waitFor()
  await post(page, '秋の写真です')
})

test('an edit keeps what was typed, and follows the record in all else', async () => {
  const page = await openAs('artist', '/console/posts/hinata-post-1')
  const edit = page.getByRole('link', { name: '編集' })
  await edit.click()
  // This text is the one thing the form must hold on to. The category is then deleted on the next
  // page, and the form has to show none when it returns.
  await body(page).fill('誤字を直しました')
  await page.getByRole('link', { name: '編集・追加する' }).click()
  await press(page, '削除 日常')
  await press(page, 'カテゴリを削除する')
  await page.getByText('日常の投稿').waitFor({ state: 'detached' })
  await press(page, '戻る')
  await select(page, 'カテゴリを選択').getByText('カテゴリなし').waitFor()

  await page.getByRole('link', { name: '編集・追加する' }).click()
  await page.getByText('ライブの投稿').waitFor()
  // The audience changes at the service while the form is out of view, so the form's earlier value
  // is outdated when the artist comes back.
  await update('hinata-post-1', { isPremium: true, planId: 'hinata-premium-year' })
  const slow = await slowAnswer(page, 'ConsolePostEdit')
  await press(page, '戻る')
  // While the answer is held, the old audience is still shown; after release it must change to the
  // new one. Saving then has to send the fresh plan with the typed text, or the edit would undo
  // the change.
  await select(page, '公開範囲').getByText('全員').waitFor()
  slow.release()
  await select(page, '公開範囲').getByText('プレミアム').waitFor()
  await send(page, '変更内容を保存する', '更新する')
  await page.waitForURL('**/console/posts')
  expect(await postsOf('誤字を直しました')).toMatchObject([
    { isPremium: true, planId: 'hinata-premium-year' },
  ])
})

test('another artist’s post is not offered for editing', async () => {
  await (await openAs('mizuki', '/console/posts/edit/hinata-post-1')).getByText('404').waitFor()
})

test('the artist answers on a post’s page, and deletes it once though the answer is lost', async () => {
  const page = await openAs('artist', '/console/posts/post-replies')
  const sent = watchOperations(page)
  await page.getByPlaceholder('コメントを入力').fill('ありがとう！')
  await press(page, '送信')
  await page.getByText('46', { exact: true }).first().waitFor()

  // The first deletion is refused by the service and the post stays. The next one is carried out
  // but its answer is lost.
  await control('graphql/fail', { field: 'deletePost' })
  await press(page, '削除する')
  await inDialog(page, '削除する').click()
  await page.getByText('エラーが発生しました。').waitFor()
  await loseAnswer('deletePost')
  // The first dialog must be gone before the delete button is pressed again, or the presses could
  // land in the closing dialog.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await press(page, '削除する')
  await doublePress(inDialog(page, '削除する'))
  await page.getByText('削除が完了しました。').waitFor()
  await page.getByText('ポスト投稿管理').waitFor()
  // Two requests are expected in total: the refused one and a single one for the double press. A
  // repeat sent because of the lost answer would make three.
  expect([pathOf(page), sent.count('DeletePost')]).toEqual(['/console/posts', 2])
  await page.goto('/console/posts/post-replies')
  await page.getByText('404').waitFor()
})

test('further pages keep the chosen type, and a deleted post leaves the list', async () => {
  const page = await openAs('artist', '/console/posts')
  const sent = watchOperations(page)
  await press(page, '画像')
  await card(page, '新しいジャケット写真').getByRole('button', { name: '削除する' }).click()
  await inDialog(page, '削除する').click()
  await card(page, '新しいジャケット写真').waitFor({ state: 'detached' })
  // Scrolling towards a later card makes the list ask for more. The newest request must still
  // carry the image type and a page input, or posts of other types would be mixed in.
  await scrollTowards(page, card(page, '年間プランのみなさんへ'))
  expect(sent.variablesOf('ConsolePost').at(-1)).toMatchObject({ resourceType: 'image', pageInput: {} })
})
