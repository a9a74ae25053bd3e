import { addressOfUpload } from '../../storage/uploads.ts'

/** An uploaded file is served from where the upload put it; an address stays as it is. */
export function uploadedImage(path: string) {
  const uri = addressOfUpload(path) ?? path
  return { uri, mediumUri: uri, smallUri: uri, compressedUri: uri }
}

/** A picture that comes back as its address stays what it was. */
export const keptOrNew = <File extends { uri?: string | null }>(
  path: string,
  stored?: (File | null | undefined)[] | null,
) => stored?.find((file) => file?.uri === path) ?? uploadedImage(path)
