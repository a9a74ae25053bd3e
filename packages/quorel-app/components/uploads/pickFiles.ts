import { Camera, MediaTypeSelection } from '@capacitor/camera'
import { isNativeApp } from '#/shell/device/platform'
import { toExtension, toMimeType, typeOfFile } from './fileTypes'
import { checkUpload, type UploadKind, uploadKinds } from './uploadKinds'

const interrupted = () => new Error('interruptedUpload')

class Cancelled extends Error {
  override message = 'interruptedUpload'
}

/** The browser's own file dialog; a phone's web view opens the phone's. */
function chooseFiles(accept: readonly string[], multiple = false) {
  return new Promise<File[]>((resolve, reject) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.hidden = true
    input.multiple = multiple
    // Some systems don't know every type, but all know the ending.
    input.accept = accept.flatMap((type) => [type, toExtension(type) && `.${toExtension(type)}`]).join()
    const settle = (finish: () => void) => () => {
      input.remove()
      finish()
    }
    input.onchange = settle(() =>
      resolve(
        [...(input.files ?? [])].map((file) => new File([file], file.name, { type: typeOfFile(file) })),
      ),
    )
    input.oncancel = settle(() => reject(new Cancelled()))
    // Safari forgets an input that isn't on the page.
    document.body.append(input)
    input.click()
  })
}

async function choosePhotos(accept: readonly string[], limit?: number): Promise<File[]> {
  if (!isNativeApp()) return chooseFiles(accept, limit !== 1)
  const { results } = await Camera.chooseFromGallery({
    mediaType: MediaTypeSelection.Photo,
    allowMultipleSelection: limit !== 1,
    limit,
    editable: limit === 1 ? 'in-app' : 'no',
    includeMetadata: true,
  }).catch((error) => {
    throw /cancel/i.test(error?.message) ? new Cancelled() : interrupted()
  })
  return Promise.all(
    results.map(async ({ webPath, metadata }) => {
      if (!webPath) throw new Error('get photo failed')
      const content = await (await fetch(webPath)).blob()
      const type = toMimeType(metadata?.format ?? '') || content.type
      return new File([content], String(Math.random()), { type })
    }),
  )
}

const matches = (patterns: readonly string[], { type }: File) =>
  patterns.some((pattern) => new RegExp(pattern, 'i').test(type))

/** One photo of the library. Fails with the key of a text. */
export async function pickPhotoFile(acceptPatterns: readonly string[] = ['image/*'], kind = 'Image') {
  const [photo] = await choosePhotos(acceptPatterns, 1)
  if (!photo) throw new Error('get photo failed')
  if (!matches(acceptPatterns, photo)) throw new Error(`uploadError${kind}Only`)
  return photo
}

/** Several photos of the library. Fails with the key of a text. */
export async function pickImageFiles(acceptPatterns: readonly string[] = ['image/*'], limit?: number) {
  const photos = await choosePhotos(acceptPatterns, limit)
  if (!photos.length) throw new Error('get photos failed')
  if (limit && photos.length > limit) throw new Error('uploadLimitError')
  if (!photos.some((photo) => matches(acceptPatterns, photo))) throw new Error('uploadErrorImageOnly')
  return photos
}

/** One file of the device, whatever its type: the caller checks it. */
export async function pickMediaFile(mimeTypes: readonly string[]) {
  const [file] = await chooseFiles(mimeTypes)
  if (!file) throw interrupted()
  return file
}

const photoKinds: UploadKind[] = ['image', 'avatar', 'wallpaper']

/** One file of a kind, checked. Fails with the key of a text; a `quietCancel` gives nothing instead. */
export async function pickUploadFile(kind: UploadKind, { quietCancel = false } = {}) {
  const { mimeTypes } = uploadKinds[kind]
  const choosing = photoKinds.includes(kind) ? choosePhotos(mimeTypes, 1) : chooseFiles(mimeTypes)
  const [file] = await choosing.catch((error) => {
    if (error instanceof Cancelled && quietCancel) return []
    throw error
  })
  if (file) await checkUpload(kind, file)
  return file
}
