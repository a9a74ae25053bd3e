import { findObject } from '../../storage/uploads.ts'

/** An uploaded file is served from where the upload put it; an address stays as it is. */
export function uploadedImage(path: string) {
  const object = findObject(path)
  const uri = object
    ? `/v0/b/${object.bucket}/o/${encodeURIComponent(object.name)}?alt=media&token=${object.token}`
    : path
  return { uri, mediumUri: uri, smallUri: uri, compressedUri: uri }
}
