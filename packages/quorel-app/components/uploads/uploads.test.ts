import { expect, test } from 'vitest'
import { centredCropRect } from './cropArea'
import { typeOfFile } from './fileTypes'
import { pickUploadFile } from './pickFiles'
import { checkFile, type UploadKind } from './uploadKinds'

const megabyte = 1024 * 1024

test.each<[UploadKind, string, number, string?]>([
  ['image', 'photo.HEIC', 10 * megabyte],
  ['image', 'photo.jpg', 10 * megabyte + 1, 'uploadErrorMaximumSize'],
  ['image', 'photo.jpg', 0, 'uploadErrorEmptyFile'],
  ['image', 'moving.gif', 1, 'uploadErrorImageOnly'],
  ['wallpaper', 'photo.heic', 1, 'uploadErrorWallpaperOnly'],
  ['video', 'film.mov', 500 * megabyte],
  ['video', 'film.webm', 1, 'uploadErrorVideoOnly'],
  ['audio', 'song.m4a', 200 * megabyte],
  ['benefit', 'film.mp4', 500 * megabyte],
  ['benefit', 'song.m4a', 200 * megabyte + 1, 'uploadErrorMaximumSize'],
  ['benefit', 'book.pdf', 1, 'uploadErrorAudioOrVideoOnly'],
  // A system with a spreadsheet program calls every CSV one of its files.
  ['csv', 'winners.csv', 1],
])('%s takes %s of %i bytes or says why not', (kind, name, size, refusal) => {
  const file = { type: typeOfFile({ name, type: 'application/vnd.ms-excel' }), size }
  if (refusal) expect(() => checkFile(kind, file)).toThrow(refusal)
  else checkFile(kind, file)
})

test('a cancelled choice is told, unless the screen wants it quiet', async () => {
  function cancelled(options?: { quietCancel: boolean }) {
    const choice = pickUploadFile('image', options)
    document.querySelector('input')!.oncancel!(new Event('cancel'))
    return choice
  }
  await expect(cancelled()).rejects.toThrow('interruptedUpload')
  await expect(cancelled({ quietCancel: true })).resolves.toBeUndefined()
})

const aspect = 375 / 281

test.each([
  ['of the shape itself', 750, 562, { x: 0, y: 0, width: 100, height: 100 }],
  ['square', 500, 500, { x: 0, y: 12.53, width: 100, height: 74.93 }],
  ['wide', 1600, 900, { x: 12.47, y: 0, width: 75.07, height: 100 }],
  ['tall', 900, 1600, { x: 0, y: 28.93, width: 100, height: 42.15 }],
])('the first frame of a picture that is %s', (_, width, height, expected) => {
  const crop = centredCropRect(width, height, aspect)
  for (const [side, value] of Object.entries(expected))
    expect(crop[side as keyof typeof expected]).toBeCloseTo(value, 1)
})
