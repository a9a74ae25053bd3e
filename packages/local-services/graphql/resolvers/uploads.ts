/** An uploaded file is served from where the upload put it. */
export function uploadedImage(tmpPath: string) {
  const uri = /^(https?:|\/)/.test(tmpPath)
    ? tmpPath
    : `/v0/b/local/o/${encodeURIComponent(tmpPath)}?alt=media`
  return { uri, mediumUri: uri, smallUri: uri, compressedUri: uri }
}
