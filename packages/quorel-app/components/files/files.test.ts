import { Capacitor } from '@capacitor/core'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fileNameFromUrl, saveCsv, saveImage } from './downloads'
import { ensureStoragePermission } from './storagePermission'

beforeEach(() => void vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios'))
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const address = 'https://files.example.com/exports/a%20b.csv?token=1'

test('a CSV is written under the last part of its address', async () => {
  vi.stubGlobal('fetch', async () => new Response('a,b'))
  const write = vi.fn(async () => ({ uri: 'file:///documents/a.csv' }))
  await saveCsv(address, write)
  expect(write).toHaveBeenCalledExactlyOnceWith({ path: 'a%20b.csv', data: 'a,b' })
  expect(fileNameFromUrl('https://files.example.com/exports/', '1.csv')).toBe('1.csv')
})

test('nothing counts as saved that was not', async () => {
  const write = vi.fn(async () => undefined)
  vi.stubGlobal('fetch', async () => new Response('a,b'))
  await expect(saveCsv(address, write)).rejects.toThrow('fileNotSaved')
  await expect(saveImage(address, write)).rejects.toThrow('fileNotSaved')
  expect(write).toHaveBeenCalledTimes(2)
  vi.stubGlobal('fetch', async () => new Response('<Error/>', { status: 403 }))
  await expect(saveCsv(address, write)).rejects.toThrow('fileNotSaved')
  expect(write).toHaveBeenCalledTimes(2)
})

test('a browser that opens no window saves the file of a closed host all the same', async () => {
  vi.mocked(Capacitor.getPlatform).mockReturnValue('web')
  const assign = vi.fn()
  vi.stubGlobal('location', { href: location.href, assign })
  vi.spyOn(window, 'open').mockReturnValue(null)
  vi.stubGlobal('fetch', async (asked: string) => {
    if (asked === address) throw new TypeError('Load failed')
    return new Response('{}')
  })
  await saveCsv(address)
  expect(assign).toHaveBeenCalledExactlyOnceWith(address)

  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Load failed')))
  await expect(saveCsv(address)).rejects.toThrow('No answer came')
  expect(assign).toHaveBeenCalledOnce()
})

test('the phone is asked for its storage once, and a refusal of before is told', async () => {
  const phone = (before: 'granted' | 'denied' | 'prompt', after: 'granted' | 'denied') => ({
    checkPermissions: async () => ({ publicStorage: before }),
    requestPermissions: async () => ({ publicStorage: after }),
  })
  expect(await ensureStoragePermission(phone('granted', 'denied'))).toBe(true)
  expect(await ensureStoragePermission(phone('prompt', 'granted'))).toBe(true)
  expect(await ensureStoragePermission(phone('prompt', 'denied'))).toBe(false)
  await expect(ensureStoragePermission(phone('denied', 'granted'))).rejects.toThrow('storageDeniedError')
})
