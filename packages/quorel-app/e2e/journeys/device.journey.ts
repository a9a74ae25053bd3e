import { readdirSync, readFileSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { CDPSession, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { desktop, openBrowser, phone } from '../browser'
import { serveTestPage } from '../serveTestPage'

const { openPage } = openBrowser()
const served = serveTestPage('DevicePage.tsx')

// The sheet of the test page rests at 60 and at 95 per cent of the screen.
const half = 844 * 0.4
const whole = 844 * 0.05

const topOf = (page: Page) => page.getByRole('dialog').evaluate((sheet) => sheet.getBoundingClientRect().top)
const restsAt = (page: Page, top: number) => expect.poll(() => topOf(page)).toBeCloseTo(top, -1)

const scrolls = (page: Page) =>
  expect
    .poll(() => page.getByText('Row 1', { exact: true }).evaluate((row) => row.getBoundingClientRect().top))
    .toBeLessThan(0)

async function openSheet(options = phone) {
  const page = await openPage(`${served.address}/login`, options)
  await page.getByRole('button', { name: 'Open' }).click()
  await restsAt(page, options.viewport!.height * 0.4)
  return page
}

async function swipe(session: CDPSession, from: number, to: number, steps = 20) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] })
  await touch('touchStart', from)
  for (let step = 1; step <= steps; step++) await touch('touchMove', from + ((to - from) * step) / steps)
  return () => touch('touchEnd')
}

test('the sheet stays under the finger', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  const release = await swipe(session, 500, 320)
  await expect.poll(() => topOf(page)).toBeCloseTo(half - 180, 0)
  await release()
  await restsAt(page, whole)
})

test('at its highest stop the content scrolls, and a swipe at the handle closes', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  await (await swipe(session, 500, 200))()
  await restsAt(page, whole)
  await (await swipe(session, 700, 300))()
  await scrolls(page)
  expect(await topOf(page)).toBeCloseTo(whole, 0)

  await (await swipe(session, whole + 12, 800, 5))()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await page.evaluate(() => getComputedStyle(document.body).overflowY)).not.toBe('hidden')
})

test('nothing closes the sheet while a payment runs', async () => {
  const page = await openSheet()
  const session = await page.context().newCDPSession(page)
  await page.getByRole('button', { name: 'Pay' }).click()
  await (await swipe(session, 500, 830, 5))()
  await page.mouse.click(195, 50)
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Dismiss' }).click()
  await page.getByRole('button', { name: 'Close' }).click()
  await page
    .getByRole('dialog')
    .evaluate((sheet) => Promise.allSettled(sheet.getAnimations().map(({ finished }) => finished)))
  await restsAt(page, half)

  await page.getByRole('button', { name: 'Paid' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await page.getByLabel('Times closed').textContent()).toBe('1')
})

test('the mouse wheel opens the sheet whole and scrolls on', async () => {
  const page = await openSheet(desktop)
  await page.mouse.move(640, 600)
  await page.mouse.wheel(0, 100)
  await restsAt(page, 40)
  await page.mouse.wheel(0, 500)
  await scrolls(page)
})

test.each([
  ['the backdrop', (page: Page) => page.mouse.click(195, 50)],
  ['the Escape key', (page: Page) => page.keyboard.press('Escape')],
  ['its owner', (page: Page) => page.getByRole('button', { name: 'Close' }).click()],
  [
    'the mouse at its handle',
    async (page: Page) => {
      await page.mouse.move(640, 332)
      await page.mouse.down()
      await page.mouse.move(640, 780, { steps: 5 })
      await page.mouse.up()
    },
  ],
])('%s closes the sheet', async (_, close) => {
  const page = await openSheet(desktop)
  await close(page)
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

/** What this process and all that it started hold in memory of their own, in megabytes. */
function memoryInUse() {
  const processes = readdirSync('/proc')
    .filter(Number)
    .flatMap((id) => {
      try {
        const status = readFileSync(`/proc/${id}/status`, 'utf8')
        const read = (name: string) => Number(new RegExp(`^${name}:\\s+(\\d+)`, 'm').exec(status)?.[1] ?? 0)
        return [{ id: Number(id), parent: read('PPid'), used: read('RssAnon') + read('RssShmem') }]
      } catch {
        return []
      }
    })
  const sumFrom = (id: number): number =>
    processes
      .filter(({ parent }) => parent === id)
      .reduce((sum, child) => sum + child.used + sumFrom(child.id), 0)
  return sumFrom(process.pid) / 1024
}

test('a video of 450 MB uploads with its progress and without filling the memory', async () => {
  const file = join(tmpdir(), `video-${process.pid}.mp4`)
  writeFileSync(file, '')
  truncateSync(file, 450 * 1024 ** 2)
  try {
    const page = await openPage(`${served.address}/login`)
    const choosing = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Video' }).click()
    const before = memoryInUse()
    await (await choosing).setFiles(file)

    const progress = page.getByRole('progressbar')
    const seen = new Set<number>()
    let highest = before
    const link = page.getByRole('link', { name: /^tmp\/\d+\.mp4$/ })
    while (!(await link.count())) {
      seen.add(Number(await progress.getAttribute('value')))
      highest = Math.max(highest, memoryInUse())
      await page.waitForTimeout(50)
    }
    expect(seen.size).toBeGreaterThan(1)
    expect(highest - before).toBeLessThan(300)
    const stored = await page.request.get((await link.getAttribute('href'))!, {
      headers: { range: 'bytes=0-0' },
    })
    expect(stored.headers()['content-range']).toBe(`bytes 0-0/${450 * 1024 ** 2}`)
  } finally {
    rmSync(file)
  }
})

test('a picture is cut to its shape, uploaded and shown', async () => {
  const page = await openPage(`${served.address}/login`)
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 1200 })
    const surface = canvas.getContext('2d')!
    surface.fillStyle = 'red'
    surface.fillRect(0, 0, 800, 600)
    return canvas.toDataURL().split(',')[1]!
  })
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Picture' }).click()
  const buffer = Buffer.from(drawn, 'base64')
  await (await choosing).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer })

  const frame = page.getByRole('group', { name: '枠内が表示されます' })
  const { x, y, height } = (await frame.boundingBox())!
  await page.mouse.move(x + 100, y + 100)
  await page.mouse.down()
  await page.mouse.move(x + 100, y + 100 - height, { steps: 4 })
  await page.mouse.up()
  await page.getByRole('button', { name: '保存' }).click()

  const cut = await page.getByAltText('Cut').evaluate(async (image: HTMLImageElement) => {
    await image.decode()
    const canvas = document.createElement('canvas')
    const surface = canvas.getContext('2d')!
    const picture = await createImageBitmap(await (await fetch(image.src)).blob())
    surface.drawImage(picture, 0, 0)
    return {
      width: picture.width,
      height: picture.height,
      colour: [...surface.getImageData(5, 5, 1, 1).data],
    }
  })
  expect(cut).toEqual({ width: 800, height: 599, colour: [254, 0, 0, 255] })
})

test('a place is found by its name and taken over', async () => {
  const page = await openPage(`${served.address}/login`)
  await page.getByRole('button', { name: 'Place' }).click()
  await page.getByRole('button', { name: '検索' }).click()
  await page.getByRole('searchbox').fill('中之島')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: /川のほとり劇場.+中之島/ }).click()
  const specify = page.getByRole('button', { name: '指定する' })
  await specify.click()
  expect(JSON.parse((await page.getByLabel('Place', { exact: true }).textContent())!)).toEqual({
    latitude: 34.6913,
    longitude: 135.4909,
    formattedAddress: '大阪府大阪市北区中之島4-5',
  })
})

test.each([
  ['特定エリアにいます', 35.6712],
  ['特定エリアにいません', 35.6802],
])('%s', async (answer, latitude) => {
  const page = await openPage(`${served.address}/login`, {
    ...phone,
    geolocation: { latitude, longitude: 139.7027 },
    permissions: ['geolocation'],
  })
  await page.getByRole('button', { name: 'Locate' }).click()
  await page.getByRole('button', { name: 'Area' }).click()
  await page.getByText(answer, { exact: true }).waitFor()
  await page.getByRole('button', { name: '現在地を表示' }).click()
})
