/*
 * Sends files through the upload fields and checks what arrives: a large video in parts, a picture
 * cut in the page, and a small video whose connection fails. Observers and waits are set up before
 * the file is given, since the upload starts by itself. The results are read from the stored file
 * or from the decoded picture and not from messages alone.
 */
import { truncateSync } from 'node:fs'
import type { CDPSession, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { openBrowser } from '../browser'
import { fileOnDisk } from '../fileOnDisk'
import { button, fileDialog, giveFile, group, see } from '../steps/page'

const { openAs, expectFault } = openBrowser()

/** What a page and the services hold in memory, in megabytes. */
async function memoryInUse(device: CDPSession) {
  // Array buffers lie outside the script heap, so the heap size alone would miss a file held in
  // one. The arrayBuffers of the test's own process are added for the services' share.
  const { usedSize, backingStorageSize } = await device.send('Runtime.getHeapUsage')
  return (usedSize + backingStorageSize + process.memoryUsage().arrayBuffers) / 1024 ** 2
}

test('a video of 450 MB uploads with its progress and without filling the memory', async () => {
  const size = 450 * 1024 ** 2
  const file = fileOnDisk('film.mp4', Buffer.alloc(0))
  // Stretches the empty file to 471859200 bytes without building them in memory, which would spoil
  // the measurement.
  truncateSync(file, size)
  const page = await openAs('artist', '/console/items/create/video')
  const field = group(page, '動画を追加')
  // The set stays in the page and is read through the handle later. It gathers each value the bar
  // ever shows, so more than one entry means that the progress moved.
  const progress = await page.evaluateHandle(() => {
    const shown = new Set<string | null>()
    new MutationObserver(() => {
      for (const bar of document.querySelectorAll('[role=progressbar]')) shown.add(bar.ariaValueNow)
    }).observe(document.body, { subtree: true, childList: true, attributeFilter: ['aria-valuenow'] })
    return shown
  })
  const device = await page.context().newCDPSession(page)
  const before = await memoryInUse(device)
  const atEachPart: Promise<number>[] = []
  page.on('request', (request) => {
    // The handler does not wait for the measurement. It keeps the promise, and all of them are
    // awaited together after the upload.
    if (request.url().includes('upload_id=')) atEachPart.push(memoryInUse(device))
  })
  const registered = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('CreateResource'),
    { timeout: 0 },
  )
  await (await fileDialog(button(field, 'ファイルを選択'))).setFiles(file)

  const answer = await registered
  expect(await progress.evaluate((shown) => shown.size)).toBeGreaterThan(1)
  expect(atEachPart.length).toBeGreaterThan(1)
  // The allowance of 300 MB is well below the file's 450, so holding the whole video at once would
  // break it.
  expect(Math.max(...(await Promise.all(atEachPart)))).toBeLessThan(before + 300)
  expect(answer.request().postDataJSON().variables.filePath).toMatch(/^tmp\/\d+\.mp4$/)
  const { data } = await answer.json()
  // Asks for one byte and takes the full size from the header, "bytes 0-0/471859200", without
  // downloading the video.
  const stored = await page.request.get(data.createResource.uri, { headers: { range: 'bytes=0-0' } })
  expect(stored.headers()['content-range']).toBe(`bytes 0-0/${size}`)
})

test('a picture is cut to its shape, uploaded and shown', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 1200 })
    const surface = canvas.getContext('2d')!
    surface.fillStyle = 'red'
    // The upper half is red and the lower half stays transparent, so the colour of the cut tells
    // which part was kept.
    surface.fillRect(0, 0, 800, 600)
    return canvas.toDataURL().split(',')[1]!
  })
  await giveFile(button(page, '画像を添付'), 'photo.png', Buffer.from(drawn, 'base64'))

  const frame = page.getByRole('group', { name: '枠内が表示されます' })
  const { x, y, height } = (await frame.boundingBox())!
  // The marks hold the frame's corners.
  const mark = await frame.locator('.ord-nw').boundingBox()
  expect(mark).toMatchObject({ x: x - 4, y: y - 4 })
  await page.mouse.move(x + 100, y + 100)
  await page.mouse.down()
  // Dragging by a whole frame height moves the cut to the top. The intermediate steps give the
  // page several move events, as a real hand would.
  await page.mouse.move(x + 100, y + 100 - height, { steps: 4 })
  await page.mouse.up()
  await page.getByRole('button', { name: '保存' }).click()

  const cut = await page.locator('form img').evaluate(async (image: HTMLImageElement) => {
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

test('without a line a field says so, goes on by itself, and can be stopped at any time', async () => {
  const page = await openAs('artist', '/console/items/create/video')
  const field = group(page, '動画を追加')
  // Kept under a name because unroute must be given the same function to take the route away
  // again.
  const away = (route: Route) => route.abort()
  const toStorage = /\/v0\/b\//
  expectFault('ERR_FAILED')
  await page.route(toStorage, away)
  const choose = async () =>
    (await fileDialog(button(field, 'ファイルを選択'))).setFiles(fileOnDisk('film.mp4', Buffer.alloc(9)))

  await choose()
  await button(page, 'アップロードを中止').click()
  await expect.poll(() => button(field, 'ファイルを選択').isEnabled()).toBe(true)

  await choose()
  await see(page, 'ネットワークエラーが発生しました。')
  await page.unroute(toStorage, away)
  // The requests were aborted, but the browser itself was never offline and sends no such event,
  // so the test does. The upload must then resume without another press.
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await button(field, 'ファイルを選択').waitFor({ state: 'detached' })
})
