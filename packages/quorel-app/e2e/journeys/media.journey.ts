import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, expectFault, moveTo, openBrowser, press } from '../browser'
import { serveBuild } from '../serveBuild'
import { address } from '../server'
import { changeAnswer, slowAnswer } from '../service'
import { button, see } from '../steps/page'

const { openPage, openAs } = openBrowser()
const testPage = serveBuild({ TEST_PAGE: 'PlayersPage.tsx' })

const library = readFileSync(createRequire(import.meta.url).resolve('shaka-player'), 'utf8')
const streaming = serveBuild({
  QUOREL_VIDEO_PLAYER_URL: '/player',
  QUOREL_VIDEO_PLAYER_INTEGRITY: `sha384-${createHash('sha384').update(library).digest('base64')}`,
})

const playbackError = 'リソースの再生時にエラーが検出されました'

const away = '/nowhere'
const owned = (id: string) => `/ownedItems/${id}`
const wallpaper = owned('owned-wallpaper-sound')

/** A window that remembers what it asks for and every element that it starts. */
async function open(path: string, { who = 'fan' as 'fan' | null, at = address } = {}) {
  const page = await (who ? openAs(who, at + away) : openPage(at + away))
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  await see(page, '404 Not Found')
  const started = await page.evaluateHandle(() => {
    const elements = new Set<HTMLMediaElement>()
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      elements.add(this)
      // The film is short: on a busy machine it would be over before the next press.
      this.loop = this.src.endsWith('.webm')
      return play.call(this)
    }
    return elements
  })
  const show = (next: string) => moveTo(page, next)
  await show(path)
  return {
    page,
    show,
    requests: (part: string) => asked.filter((address) => address.includes(part)).length,
    sounding: () => started.evaluate((elements) => [...elements].filter(({ paused }) => !paused).length),
  }
}

const timeOf = (media: Locator) => media.evaluate((element: HTMLMediaElement) => element.currentTime)
const runs = (media: Locator, past = 0.3) => expect.poll(() => timeOf(media)).toBeGreaterThan(past)

const resourceOf = (file: string, isProtected: boolean) => ({
  smallUri: `/local/media/${file}`,
  dashUri: `/local/media/${file}`,
  drm: { __typename: 'Drm', encryptingStatus: isProtected ? 'encrypted' : null },
})

type Wallpaper = { wallpaperResources?: { audioResource: object }; thumbnail: { front: object } }

/** From now on the service says that the wallpaper has this sound, and this front. */
const dressWallpaper = (page: Page, sound: object, front?: object) =>
  changeAnswer(page, 'portfolio', ({ portfolio: { item } }: { portfolio: { item: Wallpaper } }) => {
    if (!item.wallpaperResources) return
    Object.assign(item.wallpaperResources.audioResource, sound)
    Object.assign(item.thumbnail.front, front)
  })

/** Opens the wallpaper again. It shows what is stored until `release()` lets the new sound arrive. */
async function reopenWith(page: Page, sound: object) {
  await moveTo(page, away)
  await see(page, '404 Not Found')
  await dressWallpaper(page, sound)
  const answer = await slowAnswer(page, 'portfolio')
  await moveTo(page, wallpaper)
  return answer
}

async function playCard(page: Page) {
  await press(page, 'カードを裏返す')
  await button(page.locator('[data-face=back]'), '再生').click()
}

test.each([
  ['plain', 'media-audio', 'audio'],
  ['protected', 'media-audio-protected', 'video'],
])(
  'a %s sound plays, pauses, jumps, follows the slider and goes on after closing',
  async (kind, item, tag) => {
    const { page, show, requests, sounding } = await open(owned(item))
    const media = page.locator(tag)
    const times = () => expect.poll(() => page.locator('time').allTextContents())
    await playCard(page)
    await runs(media)
    await press(page, '一時停止')

    const thumb = (await page.locator('.MuiSlider-thumb').boundingBox())!
    const rail = (await page.locator('.MuiSlider-rail').boundingBox())!
    const dragTo = (seconds: number) =>
      page.mouse.move(rail.x + (rail.width * seconds) / 44.8, rail.y, { steps: 3 })
    const paused = await timeOf(media)
    await page.mouse.move(thumb.x + 10, thumb.y + 10)
    await page.mouse.down()
    await dragTo(20)
    await times().toEqual(['00:20', '00:24'])
    await dragTo(-2)
    await times().toEqual(['00:00', '00:44'])
    expect(await timeOf(media)).toBeCloseTo(paused, 0)
    await dragTo(4)
    await page.mouse.up()
    await expect.poll(() => timeOf(media)).toBe(4)

    await press(page, '10秒戻る')
    await times().toEqual(['00:00', '00:44'])
    await press(page, '10秒進む')
    await times().toEqual(['00:10', '00:34'])

    await button(page, '再生').press('Enter')
    await runs(media, 10.2)
    expect(await button(page, '一時停止').evaluate((toggle) => toggle === document.activeElement)).toBe(true)
    await press(page, '閉じる')
    await expect.poll(sounding).toBe(0)
    expect(await page.evaluate(() => document.body.style.overflow)).toBe('')
    await press(page, '再生')
    await button(page, '一時停止').waitFor()
    expect(await timeOf(media)).toBeGreaterThan(10)

    await media.evaluate((element: HTMLMediaElement) => {
      element.currentTime = 44.6
    })
    await button(page, '再生').waitFor()
    await times().toEqual(['00:00', '00:44'])
    await press(page, '再生')
    await expect.poll(sounding).toBe(1)

    await show(away)
    await expect.poll(sounding).toBe(0)
    expect(await page.locator('audio, video').count()).toBe(0)
    const isProtected = kind === 'protected'
    expect([requests('/drm/'), requests('plainPlayer') > 0]).toEqual([isProtected ? 1 : 0, isProtected])
  },
)

test('a sound goes on when further players appear, and gives way to another sound or a film', async () => {
  const { page, show, sounding } = await open('/home?posts=hinata-post-6', { at: testPage.address })
  const [first, second] = [page.locator('audio').first(), page.locator('audio').nth(1)]
  await press(page, '再生')
  await show('/home?posts=hinata-post-6,hinata-post-18,hinata-post-12&film=media-video')
  await page.getByText('メディアを再生できません。').waitFor()
  await runs(first, (await timeOf(first)) + 0.3)

  await button(second.locator('..'), '再生').click()
  await runs(second)
  await button(first.locator('..'), '再生').waitFor()
  expect(await sounding()).toBe(1)

  await button(page.locator('[data-face=back]'), '再生').click()
  await runs(page.locator('video'))
  expect(await sounding()).toBe(1)
  await press(page, '閉じる')
  await expect.poll(sounding).toBe(0)
})

test.each([
  ['a plain film starts anew', 'media-video', '00:00'],
  ['a protected film goes on', 'media-video-protected', '00:04'],
])('%s when it is opened again', async (_, item, time) => {
  const { page } = await open(owned(item))
  await playCard(page)
  await runs(page.locator('video'))
  await press(page, '一時停止')
  await page.getByRole('slider').fill('4')
  await page.keyboard.press('Escape')
  // Held at its first moment, however busy the machine is.
  await page.evaluate(() =>
    addEventListener('play', ({ target }) => (target as HTMLMediaElement).pause(), true),
  )
  await press(page, '再生')
  await page.locator('.MuiSlider-root:not(.Mui-disabled)').waitFor()
  expect(await page.locator('time').first().textContent()).toBe(time)
})

test.each([
  ['sound', 'media-audio', 'audio', 'メディアを再生できません。'],
  ['protected film', 'media-video-protected', 'video', playbackError],
])('a %s that found no line plays once it is opened again', async (_, item, tag, message) => {
  expectFault('ERR_FAILED')
  expectFault('useDRMPlayer')
  const { page, show } = await open(away)
  const media = /\/local\/media\/|\/drm\//
  await page.route(media, (route) => route.abort())
  await show(owned(item))
  await playCard(page)
  await page.getByText(message).waitFor()
  await page.unroute(media)
  await page.keyboard.press('Escape')
  await press(page, '再生')
  await runs(page.locator(tag))
})

test.each([
  ['sound of a post', '/posts/hinata-post-6', 'audio'],
  ['film', owned('media-video'), 'video'],
])('a %s that found no line plays with the next one, without leaving it', async (kind, path, tag) => {
  expectFault('ERR_FAILED')
  const { page, show } = await open(away)
  await page.route('**/local/media/**', (route) => route.abort())
  await show(path)
  if (kind === 'film') await playCard(page)
  await page.waitForFunction((name) => document.querySelector<HTMLMediaElement>(name)?.error, tag)
  await page.unroute('**/local/media/**')
  if (kind !== 'film') await page.evaluate(() => dispatchEvent(new Event('online')))
  await button(page, '再生').last().click()
  await runs(page.locator(tag))
})

test('another sound gets another player, and a video without a film opens nothing', async () => {
  const { page, show, requests } = await open(away)
  const playerOf = (file: string) => page.locator(`video[src$="${file}"]`).waitFor({ state: 'attached' })
  await dressWallpaper(page, resourceOf('melody.wav', true))
  await show(wallpaper)
  await playerOf('melody.wav')
  const earlier = requests('/drm/widevine')

  const answer = await reopenWith(page, resourceOf('film.webm', true))
  await playerOf('melody.wav')
  answer.release()
  await playerOf('film.webm')
  expect([await page.locator('video').count(), requests('/drm/widevine') - earlier]).toEqual([1, 2])

  await show(owned('media-video-missing'))
  await see(page, '公開前の映像')
  await playCard(page)
  expect(await page.locator('video').count()).toBe(0)
})

test('the small button plays the address that it has now', async () => {
  const { page, show, requests, sounding } = await open(wallpaper)
  await button(page, '音声を再生').waitFor()
  const answer = await reopenWith(page, resourceOf('film.webm', false))
  await press(page, '音声を再生')
  await button(page, '音声を停止').waitFor()
  answer.release()
  await press(page, '音声を再生')
  await expect.poll(() => requests('film.webm')).toBeGreaterThan(0)
  expect(await sounding()).toBe(1)
  await show(away)
  await expect.poll(sounding).toBe(0)
})

test('a refused licence is told once, and nothing is fetched', async () => {
  expectFault('403')
  expectFault('useDRMPlayer')
  await control('functions/refuseLicence', { times: 2 })
  const { page, show, requests } = await open(away)
  await page.clock.install()
  await dressWallpaper(page, resourceOf('melody.wav', true), resourceOf('film.webm', true))
  await show(wallpaper)
  await page.getByText(playbackError).waitFor()
  await press(page, '全画面で表示')
  await expect.poll(() => page.getByRole('progressbar').count()).toBe(0)
  // A second message would follow the first.
  await page.clock.runFor(6500)
  await page.getByText(playbackError).waitFor({ state: 'hidden' })
  await page.clock.runFor(2000)
  expect(await page.getByText(playbackError).count()).toBe(0)
  expect([requests('/drm/widevine'), requests('/local/media/')]).toEqual([2, 0])
})

test('a visitor asks for no licence, and would get none', async () => {
  const { page, requests } = await open('/home?picture=film.webm', { who: null, at: testPage.address })
  await page.getByText('DRMの認証エラーが発生しました。').waitFor()
  expect([requests('/drm/'), await page.locator('video').count()]).toEqual([0, 0])
  const statuses = ['widevine', 'playready', 'fairplay', 'certs'].map(async (name) =>
    (await page.request.post(`/local/functions/drm/${name}`)).status(),
  )
  expect(await Promise.all(statuses)).toEqual([401, 401, 401, 200])
})

test('the viewer shows the face that is up and the gallery, and lets fingers zoom only meanwhile', async () => {
  const { page, show, requests } = await open(owned('media-picture-protected'))
  const viewer = page.locator('.MuiModal-root:visible')
  const zoom = () =>
    expect.poll(
      async () =>
        (await page.locator('meta[name=viewport]').getAttribute('content'))?.match(/maximum-scale=(\d)/)?.[1],
    )

  await press(page, '全画面で表示')
  await viewer.locator('video').waitFor()
  await runs(viewer.locator('video'))
  await zoom().toBe('2')
  await press(page, '閉じる')
  await zoom().toBe('1')

  await press(page, 'カードを裏返す')
  await press(page, '全画面で表示')
  await viewer.locator('img').waitFor()
  expect(await viewer.locator('video').isVisible()).toBe(false)
  await page.keyboard.press('Escape')

  await press(page, '3 枚の画像を見る')
  await viewer.getByText('1/3').waitFor()
  await press(page, '画像 2')
  await viewer.getByText('2/3').waitFor()
  await viewer.getByAltText('写真 2').waitFor()
  await press(page, '閉じる')
  expect([requests('/drm/'), await page.getByRole('alert').count()]).toEqual([1, 0])

  await show('/posts/hinata-post-3')
  const slide = page.locator('.MuiCard-root button img').first()
  const source = await slide.getAttribute('src')
  await slide.click()
  expect(await viewer.locator('img').getAttribute('src')).toBe(source)
  await zoom().toBe('2')
  await show(away)
  await zoom().toBe('1')
})

test('the menu of an owned item closes after its action', async () => {
  const { page } = await open(owned('media-audio'))
  await press(page, 'メニュー')
  const menu = await page.getByRole('dialog').elementHandle()
  await page.getByRole('dialog').getByText('プロテクトに設定').click()
  await expect.poll(() => menu!.evaluate((sheet) => sheet.isConnected)).toBe(false)
})

const manifest = `<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" type="static" mediaPresentationDuration="PT7.9S" minBufferTime="PT1S">
  <Period><AdaptationSet mimeType="video/webm" codecs="vp9"><Representation id="1" bandwidth="100000" width="360" height="576">
    <SegmentList duration="8"><SegmentURL media="film.webm?segment"/></SegmentList>
  </Representation></AdaptationSet></Period>
</MPD>`

test('the streaming library plays a manifest, is loaded once, and never runs when it was changed', async () => {
  const { page, show, requests } = await open(away, { at: streaming.address })
  const changed = [`${library};window.tampered = true`]
  await page.route('**/player/*', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: changed.pop() ?? library }),
  )
  await page.route('**/film.webm', (route) => route.fulfill({ body: manifest }))

  expectFault('integrity')
  await dressWallpaper(page, resourceOf('film.webm', true))
  await Promise.all([
    page.waitForEvent('console', (message) => message.text().includes('integrity')),
    show(wallpaper),
  ])
  expect(await page.evaluate(() => 'tampered' in window)).toBe(false)

  await show(owned('media-video-protected'))
  await see(page, '限定ライブ映像')
  await playCard(page)
  await runs(page.locator('video'))
  await show(owned('media-picture-protected'))
  await button(page, '10秒戻る').waitFor({ state: 'detached' })
  await see(page, '秘蔵フォト')
  await press(page, '全画面で表示')
  await runs(page.locator('video'))
  expect(requests('/player/')).toBe(2)
})

test('a protected film outlasts a gap in the line: its library comes later, and a press goes on with it', async () => {
  expectFault('ERR_FAILED')
  expectFault('useDRMPlayer')
  const { page, show } = await open(away, { at: streaming.address })
  await page.route('**/film.webm', (route) => route.fulfill({ body: manifest }))
  await page.route('**/film.webm?segment', (route) => route.abort())
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('/player/'))
  await page.route('**/player/*', (route) => route.fulfill({ contentType: 'text/javascript', body: library }))
  await page.route('**/player/*', (route) => route.abort(), { times: 1 })
  await show(owned('media-video-protected'))
  await playCard(page)
  await lost
  await page.getByText(playbackError).waitFor()
  await page.unroute('**/film.webm?segment')
  await press(page, '再生')
  await runs(page.locator('video'))
})
