import { useTranslator } from '#/i18n/useTranslator'
import { hasLine } from '#/shell/data/patience'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { isNativeApp } from '#/shell/device/platform'
import { isHttpUrl } from '#/shell/navigation/links'
import { getAppAlbumIdentifier, savePhotoToAlbum, writeDocumentFile } from './phoneFiles'

const notSaved = () => new Error('fileNotSaved')

export const fileNameFromUrl = (address: string, fallback: string) =>
  new URL(address, location.href).pathname.split('/').at(-1) || fallback

/** A kept copy may be an older export, or a picture that no page may read. */
const fetchFile = (address: string) => fetch(address, { cache: 'no-store' })

function readFile(response: Response) {
  if (!response.ok) throw notSaved()
  return response
}

// A browser ignores the name of a file from elsewhere and may open it in place of the application.
async function saveInBrowser(address: string, name: string) {
  const response = await fetchFile(address).catch(() => undefined)
  if (!response) return handToBrowser(address)
  const link = document.createElement('a')
  link.download = name
  link.href = URL.createObjectURL(await readFile(response).blob())
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** For a host that lets no other page read its files. */
async function handToBrowser(address: string) {
  if (!isHttpUrl(address)) throw notSaved()
  if (!(await hasLine())) throw new NoAnswerError()
  const opened = window.open(address)
  if (opened) opened.opener = null
  // So long after the tap Safari opens no window, and doesn't say so.
  else location.assign(address)
}

export async function saveCsv(address: string, write = writeDocumentFile) {
  const name = fileNameFromUrl(address, `${Date.now()}.csv`)
  if (!isNativeApp()) return saveInBrowser(address, name)
  const written = await write({ data: await readFile(await fetchFile(address)).text(), path: name })
  if (!written?.uri) throw notSaved()
}

export async function saveImage(address: string, store = savePhotoToAlbum) {
  const name = fileNameFromUrl(address, `${Date.now()}`)
  if (!isNativeApp()) return saveInBrowser(address, name)
  const albumIdentifier = await getAppAlbumIdentifier()
  if (!(await store({ path: address, fileName: name, albumIdentifier }))) throw notSaved()
}

/** A failure carries the text for the user. */
function useSaving(save: (address: string) => Promise<void>) {
  const { t } = useTranslator()
  return (address: string) =>
    save(address).catch((error: unknown) => {
      const text = t((error as Error).message, '')
      throw text ? new Error(text) : error
    })
}

export const useDownloadCsv = () => ({ downloadCsv: useSaving((address) => saveCsv(address)) })

export const useDownloadImage = () => ({ downloadImage: useSaving((address) => saveImage(address)) })
