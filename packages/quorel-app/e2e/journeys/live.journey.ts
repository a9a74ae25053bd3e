import type { Page, WebSocketRoute } from 'playwright-core'
import { afterEach, expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { control, doublePress, expectFault, moveTo, openBrowser, pathOf, press } from '../browser'
import {
  askService,
  balanceOf,
  changeAnswer,
  loseAnswer,
  serviceAway,
  slowAnswer,
  watchOperations,
} from '../service'
import type { AccountName } from '../signedIn'
import { button, see } from '../steps/page'

const { openAs } = openBrowser(['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'])

const setting = '/console/live/setting'
const onAir = /\/console\/live\/LiveStream[^/]*$/
const ended = 'このライブ配信は終了しました'

const picture = (page: Page) => page.locator('#agora_viewer_video_player video')
const count = (page: Page, name: string) => () => page.getByRole('group', { name }).textContent()
const inList = (page: Page, text: string) => page.getByRole('log').getByText(text, { exact: true })

async function seesMovingPicture(page: Page) {
  const frames = () =>
    picture(page).evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames)
  await expect.poll(frames).toBeGreaterThan((await frames()) + 5)
}

/** Opens the set-up; `devicesInUse` counts the cameras and microphones that the page holds. */
async function openSetting() {
  const page = await openAs('artist', '/robots.txt')
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = []
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = async (wish) => {
      const stream = await open(wish)
      tracks.push(...stream.getTracks())
      return stream
    }
    Object.assign(window, { inUse: () => tracks.filter(({ readyState }) => readyState === 'live').length })
  })
  await page.goto(setting)
  await button(page, 'カメラを切り替える').waitFor()
  return { page, devicesInUse: () => page.evaluate('inUse()') }
}

const currentLive = async () =>
  (
    await askService<{ artist: { currentLive?: { id: string } } }>(
      'artist',
      '{ artist { currentLive { id } } }',
    )
  ).artist.currentLive?.id

async function prepareStream(isPremium = false) {
  const create = `mutation { stream: createLiveStream(inputs: { isPremium: ${isPremium} }) { id } }`
  return (await askService<{ stream: { id: string } }>('artist', create)).stream.id
}

async function startStream(isPremium?: boolean) {
  const id = await prepareStream(isPremium)
  await askService('artist', `mutation { startLiveStream(id: "${id}") { id } }`)
  return id
}

async function endStream() {
  const id = await currentLive()
  if (id) await askService('artist', `mutation { endLiveStream(id: "${id}") { id } }`)
}
afterEach(endStream)

const say = (account: AccountName, id: string, content: string, tip?: { points: number }) =>
  askService(
    account,
    'mutation ($id: String!, $inputs: CommunityCommentInput!) { createLiveStreamComment(id: $id, inputs: $inputs) { id } }',
    { id, inputs: { content, tip } },
  )

async function comment(page: Page, text: string) {
  await page.getByPlaceholder('コメントを入力', { exact: true }).fill(text)
  await page.keyboard.press('Enter')
}

async function fillTip(page: Page, amount: string, text: string) {
  await press(page, 'ポイントを送る')
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: amount, exact: true }).click()
  await sheet.getByRole('textbox').fill(text)
  return { sheet, send: sheet.getByRole('button', { name: 'ポイントを送る' }) }
}

test('an artist goes on air, a fan watches and takes part, and the totals are true', async () => {
  const { page: host, devicesInUse } = await openSetting()
  const sent = watchOperations(host)
  expect(await picture(host).evaluate((video) => video.style.transform)).toBe('scaleX(-1)')
  await loseAnswer('startLiveStream')
  await doublePress(button(host, '配信開始'))
  await host.waitForURL(onAir)
  expect([sent.count('CreateLiveStream'), sent.count('StartLiveStream')]).toEqual([1, 1])
  await host
    .getByRole('timer')
    .getByText(/^01:5\d:/)
    .waitFor()

  const fan = await openAs('fan', `/artists/${demoUids.artist}/home`)
  await press(fan, 'LIVE')
  await seesMovingPicture(fan)
  await fan.getByRole('button', { name: '音声', pressed: true }).waitFor()
  await press(host, 'カメラ')
  await fan.getByRole('heading', { level: 1 }).waitFor()
  await press(host, 'カメラ')
  await seesMovingPicture(fan)

  await comment(fan, 'こんばんは')
  // The notice at the foot of the screen doesn't cover it.
  await inList(fan, 'こんばんは').click({ trial: true })
  await press(fan, 'いいね')
  await press(fan, 'いいね')
  await (await fillTip(fan, '200', 'おうえん')).send.click()
  for (const page of [host, fan]) {
    await inList(page, 'こんばんは').waitFor()
    await page.locator('header').getByText('おうえん').waitFor()
    await expect.poll(count(page, 'いいね数')).toBe('2')
    await expect.poll(count(page, '視聴者数')).toBe('1')
  }

  await press(host, '閉じる')
  await loseAnswer('endLiveStream')
  const entries = await host.evaluate(() => history.length)
  await doublePress(button(host, '終了する'))
  await host.waitForURL(/finish$/)
  await expect
    .poll(() => host.getByRole('definition').allTextContents())
    .toEqual([expect.stringMatching(/^00:0(?!0:00)/), '1', '2', '2', '200'])
  expect([sent.count('EndLiveStream'), await devicesInUse()]).toEqual([1, 0])
  expect(await host.getByRole('alert').count()).toBe(0)
  await fan.getByText(ended).waitFor()
  await host.getByRole('link', { name: '閉じる' }).click()
  await host.waitForURL((address) => !address.pathname.includes('live'))
  expect(await host.evaluate(() => history.length)).toBe(entries)

  await startStream()
  await fan.waitForURL(/artists/)
})

test('a stream starts with the devices, however long they take to open', async () => {
  const page = await openAs('artist', '/robots.txt')
  await page.addInitScript(() => {
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    const allowed = new Promise<void>((resolve) => Object.assign(window, { allow: resolve }))
    navigator.mediaDevices.getUserMedia = (wish) => allowed.then(() => open(wish))
  })
  await page.goto(setting)
  const start = page.locator('button', { hasText: '配信開始' })
  await start.waitFor()
  await page.waitForLoadState('networkidle')
  expect(await start.isDisabled()).toBe(true)
  await page.evaluate('allow()')
  await start.click()
  await page.waitForURL(onAir)
  await page.evaluate('allow()')
  for (const name of ['マイク', 'カメラ'])
    await page.getByRole('button', { name, exact: true, pressed: true }).waitFor()
})

test('a switch that was not saved is off again after a step back', async () => {
  const { page } = await openSetting()
  const switched = page.getByLabel('メンバー限定')
  await press(page, '配信設定')
  await switched.check()
  await moveTo(page, '/console/dashboard')
  await switched.waitFor({ state: 'detached' })
  await page.goBack()
  await press(page, '配信設定')
  expect(await switched.isChecked()).toBe(false)
})

test('the choices outlast a reload and the way to X, and only its button ends a running stream', async () => {
  const { page, devicesInUse } = await openSetting()
  const sent = watchOperations(page)
  await press(page, '配信設定')
  await page.getByLabel('メンバー限定').check()
  await page.getByLabel('Twitterに投稿する').check()
  await press(page, '設定を保存')
  await press(page, 'Twitterを連携する')
  await page.getByRole('button', { name: /@/ }).first().click()
  await page.getByText('Twitter連携が完了しました。').waitFor()
  await button(page, 'カメラを切り替える').waitFor()
  await press(page, 'カメラ')
  await button(page, '配信開始').press('Enter')
  await page.waitForURL(onAir)
  await page.getByText('メンバー限定').waitFor()
  expect(sent.variablesOf('StartLiveStream')).toMatchObject([{ input: { withTwitter: true } }])

  const isOn = (name: string) => page.getByRole('button', { name, exact: true, pressed: true })
  await isOn('マイク').waitFor()
  await page.reload()
  await isOn('マイク').waitFor()
  expect([await isOn('カメラ').count(), await devicesInUse()]).toEqual([0, 1])

  await page.goto(setting)
  await page.getByText('ライブ配信中です。').waitFor()
  await page.mouse.click(10, 400)
  await page.keyboard.press('Escape')
  await press(page, '移動する')
  await page.getByRole('timer').waitFor()
  await page.goBack()
  expect(sent.count('EndLiveStream')).toBe(0)
  await press(page, 'ライブ配信を終了する')
  await page.getByText('ライブ配信が終了しました').waitFor()
  expect([await currentLive(), await devicesInUse()]).toEqual([undefined, 0])
})

test('a stream whose start had failed is started on the way back to it', async () => {
  const id = await prepareStream()
  const page = await openAs('artist', '/robots.txt')
  await changeAnswer<{ artist: object }>(page, 'ConsoleLiveSetting', ({ artist }) =>
    Object.assign(artist, { currentLive: { __typename: 'LiveStream', id, status: 'ready' } }),
  )
  await page.goto(setting)
  await press(page, '移動する')
  await page.getByRole('timer').waitFor()
  expect([pathOf(page), await currentLive()]).toEqual([`/console/live/${id}`, id])
})

test('an artist whose stream is called live only later goes on air with it', async () => {
  const id = await startStream()
  const host = await openAs('artist', '/robots.txt')
  let isEarly = true
  await changeAnswer<{ liveStream: object }>(host, 'ConsoleLiveDetail', ({ liveStream }) => {
    if (isEarly) Object.assign(liveStream, { status: 'ready' })
    isEarly = false
  })
  await host.goto(`/console/live/${id}`)
  await seesMovingPicture(await openAs('fan', `/live/${id}`))
})

test('an expired token ends the viewing, and a broadcast that then fails to end says so', async () => {
  const id = await startStream()
  const [host, fan] = [await openAs('artist', `/console/live/${id}`), await openAs('fan', `/live/${id}`)]
  await seesMovingPicture(fan)
  await control('rooms/expireToken', { userId: demoUids.fan })
  await fan.getByText(ended).waitFor()

  await control('graphql/fail', { field: 'endLiveStream', userMessage: '終了できません' })
  await control('rooms/expireToken', { userId: demoUids.artist })
  await host.getByText('終了できません').waitFor()
  expect(await button(host, 'カメラ').getAttribute('aria-pressed')).toBe('false')
  await press(host, '閉じる')
  await press(host, '終了する')
  await host.waitForURL(/finish$/)
})

test('a tip is debited once, and a refused one keeps its sheet', async () => {
  const id = await startStream()
  await say('fan', id, 'のこり', { points: (await balanceOf('fan')) - 600 })
  const page = await openAs('fan', `/live/${id}`)
  await inList(page, 'のこり').waitFor()

  const { sheet, send } = await fillTip(page, '1000', 'あ'.repeat(201))
  const balance = () => sheet.getByRole('group').first().textContent()
  await sheet.getByText('201/200').waitFor()
  await expect.poll(() => send.isDisabled()).toBe(true)
  await sheet.getByRole('textbox').fill('どうぞ')
  expect(await balance()).toBe('600')
  await say('fan', id, 'べつの窓', { points: 100 })
  await send.click()
  await page.getByText('ポイントが足りません').waitFor()
  await expect.poll(balance).toBe('500')
  expect(await sheet.getByRole('textbox').inputValue()).toBe('どうぞ')

  await press(page, '200')
  await doublePress(send)
  await sheet.waitFor({ state: 'detached' })
  await fillTip(page, '200', 'どうぞ')
  expect([await balance(), await balanceOf('fan')]).toEqual(['300', 300])

  // One that never arrived is not mistaken for the equal one before it.
  const comeBack = await serviceAway(page)
  await send.click()
  await page.getByText('結果を確認できませんでした。').waitFor()
  await comeBack()
  await loseAnswer('createLiveStreamComment')
  await send.press('Enter')
  await see(page, '200ポイントはお支払い済みかもしれません。')
  await press(page, 'もう一度支払う')
  await sheet.waitFor({ state: 'detached' })
  await expect.poll(() => inList(page, 'どうぞ').count()).toBe(2)
  await fillTip(page, '100', '')
  expect([await balance(), await balanceOf('fan')]).toEqual(['100', 100])
})

test('a comment waits for the stream, whose artist it names', async () => {
  const id = await startStream()
  const page = await openAs('fan', '/setting')
  const sent = watchOperations(page)
  const opening = await slowAnswer(page, 'LiveDetail')
  await moveTo(page, `/live/${id}`)
  await comment(page, 'はやい')
  opening.release()
  await press(page, 'コメントを送信')
  await inList(page, 'はやい').waitFor()
  const [{ inputs }, ...others] = sent.variablesOf('CreateLiveStreamComment') as [{ inputs: object }]
  expect([inputs, others]).toEqual([{ artistId: demoUids.artist, content: 'はやい' }, []])
})

test('a stream for members is closed to others, and waits for information that a member owes', async () => {
  const id = await startStream(true)
  const stranger = await openAs('new', `/live/${id}`)
  await stranger.getByText('メンバー限定のLIVE配信のため').waitFor()
  const member = await openAs('member', `/live/${id}`)
  await button(member, '入力する').waitFor()
  for (const page of [stranger, member]) expect(await page.locator('[role=log]').count()).toBe(0)
})

test('a fan who comes early is joined when the stream begins, and outlasts a service that is away', async () => {
  const id = await startStream()
  await openAs('artist', `/console/live/${id}`)
  const page = await openAs('fan', '/robots.txt')
  const sockets: WebSocketRoute[] = []
  let isAway = false
  await page.routeWebSocket(/\/local\//, (socket) => {
    if (isAway) return socket.close()
    sockets.push(socket, socket.connectToServer())
  })
  let isEarly = true
  await page.route('**/local/graphql', async (route) => {
    if (!isEarly || route.request().postDataJSON().operationName !== 'LiveDetail') return route.fallback()
    isEarly = false
    await route.fulfill({ body: (await (await route.fetch()).text()).replace('"live"', '"ready"') })
  })
  // The code that listens to events is lost at first.
  expectFault('eventLink')
  await page.route('**/eventLink*', (route) => route.abort(), { times: 1 })
  await page.goto(`/live/${id}`)
  await seesMovingPicture(page)

  const sent = watchOperations(page)
  const comeBack = await serviceAway(page)
  isAway = true
  await Promise.all(sockets.map((socket) => socket.close()))
  await say('new', id, 'るすのあいだ')
  await expect.poll(() => sent.count('ArtistCurrentLiveStream')).toBeGreaterThan(1)
  const lost = page.waitForEvent('requestfailed', (request) => !!request.postData()?.includes('きこえますか'))
  await comment(page, 'きこえますか')
  await lost
  expect([await page.getByText(ended).count(), pathOf(page)]).toEqual([0, `/live/${id}`])

  isAway = false
  await comeBack()
  await inList(page, 'るすのあいだ').waitFor()
  await button(page, 'コメントを送信').press('Enter')
  await inList(page, 'きこえますか').waitFor()
  await seesMovingPicture(page)
})

test('where a line lets no events through, the comments come all the same', async () => {
  const id = await startStream()
  const page = await openAs('fan', '/robots.txt')
  await page.routeWebSocket(/\/local\/graphql/, (socket) => socket.close())
  await page.goto(`/live/${id}`)
  for (const text of ['きこえますか', 'まだいますか']) {
    await say('new', id, text)
    await inList(page, text).waitFor()
  }
})

test.each([
  ['after the first comment', true],
  ['before it', false],
])('whoever was offline for long gets all that was said, the tips among it: %s', async (_, isBegun) => {
  expectFault('WebSocket')
  const id = await startStream()
  if (isBegun) await say('new', id, 'はじめ')
  const page = await openAs('fan', '/robots.txt')
  const sockets: WebSocketRoute[] = []
  let isAway = false
  await page.routeWebSocket(/\/local\//, (socket) => {
    if (isAway) return socket.close()
    sockets.push(socket, socket.connectToServer())
  })
  await page.goto(`/live/${id}`)
  await expect.poll(count(page, '視聴者数')).toBe('1')
  await expect.poll(() => inList(page, 'はじめ').count()).toBe(Number(isBegun))
  isAway = true
  await Promise.all(sockets.map((socket) => socket.close()))
  await say('collector', id, 'るすの贈り物', { points: 100 })
  for (let number = 1; number <= 70; number++) await say('new', id, `第${number}`)
  isAway = false
  await inList(page, '第70').waitFor()
  await expect
    .poll(async () => {
      await page.getByRole('log').evaluate((list) => {
        list.scrollTop = -list.scrollHeight
      })
      return inList(page, 'るすの贈り物').count()
    })
    .toBe(1)
})

test('older comments come above without moving those in view, and new ones wait below', async () => {
  const id = await startStream()
  for (let number = 1; number <= 70; number++) await say('new', id, `第${number}`)
  const page = await openAs('fan', `/live/${id}`)
  const sent = watchOperations(page)
  const topOf = async (text: string) => Math.round((await inList(page, text).boundingBox())!.y)
  await expect.poll(count(page, '視聴者数')).toBe('1')
  await inList(page, '第70').waitFor()
  const end = await topOf('第70')
  await button(page, 'いいね').tap()
  await say('new', id, '第71')
  await expect.poll(() => topOf('第71')).toBe(end)
  expect(sent.count('getOlderComments')).toBe(1)

  const before = await page.getByRole('log').evaluate((list) => {
    list.scrollTop = -list.scrollHeight
    return Math.round(
      [...list.querySelectorAll('span')]
        .findLast((one) => one.textContent === '第45')!
        .getBoundingClientRect().y,
    )
  })
  await inList(page, '第11').waitFor()
  await say('new', id, '第72')
  await inList(page, '第72').waitFor()
  expect(Math.abs((await topOf('第45')) - before)).toBeLessThan(3)
  await comment(page, 'ただいま')
  await expect.poll(() => topOf('ただいま')).toBe(end)
})
