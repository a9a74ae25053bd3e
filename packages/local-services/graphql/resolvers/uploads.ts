import { addressOfUpload } from '../../storage/uploads.ts'

/** An uploaded file is served from where the upload put it; an address stays as it is. */
export function uploadedImage(path: string) {
  const uri = addressOfUpload(path) ?? path
  return { uri, mediumUri: uri, smallUri: uri, compressedUri: uri }
}
