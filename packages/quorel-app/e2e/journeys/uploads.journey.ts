import { readdirSync, readFileSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { openBrowser } from '../browser'
import { watchOperations } from '../service'
import { button, fileDialog, giveFile, group } from '../steps/page'

const { openAs } = openBrowser()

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
    const page = await openAs('artist', '/console/items/create/video')
    const sent = watchOperations(page)
    const field = group(page, '動画を追加')
    const dialog = await fileDialog(button(field, 'ファイルを選択'))
    const before = memoryInUse()
    const registered = page.waitForResponse(
      (response) =>
        response.url().endsWith('/graphql') && !!response.request().postData()?.includes('CreateResource'),
      { timeout: 0 },
    )
    await dialog.setFiles(file)

    const seen = new Set<string | null>()
    let highest = before
    while (!sent.count('CreateResource')) {
      const bars = field.getByRole('progressbar')
      for (const value of await bars.evaluateAll((all) => all.map((bar) => bar.ariaValueNow))) seen.add(value)
      highest = Math.max(highest, memoryInUse())
      await page.waitForTimeout(50)
    }
    expect(seen.size).toBeGreaterThan(1)
    expect(highest - before).toBeLessThan(300)
    expect(sent.variablesOf('CreateResource')[0]?.filePath).toMatch(/^tmp\/\d+\.mp4$/)
    const { data } = await (await registered).json()
    const stored = await page.request.get(data.createResource.uri, {
      headers: { range: 'bytes=0-0' },
    })
    expect(stored.headers()['content-range']).toBe(`bytes 0-0/${450 * 1024 ** 2}`)
  } finally {
    rmSync(file)
  }
})

test('a picture is cut to its shape, uploaded and shown', async () => {
  const page = await openAs('fan', '/hinata-collection-1-item-2/comments')
  const drawn = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 1200 })
    const surface = canvas.getContext('2d')!
    surface.fillStyle = 'red'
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
