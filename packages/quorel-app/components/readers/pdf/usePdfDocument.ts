// The plain build needs newer browsers than ours.
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentProxy,
  VerbosityLevel,
  version,
} from 'pdfjs-dist/legacy/build/pdf.mjs'
import { useEffect, useState } from 'react'
import { reportError } from '#/shell/services/crashReporting'

const shipped = `${location.origin}/assets/pdf/${version}`
const withVersion = (setting?: string) => setting?.replace('{version}', version)

GlobalWorkerOptions.workerSrc = withVersion(import.meta.env.QUOREL_PDF_WORKER_URL) ?? `${shipped}/worker.js`

const options = {
  cMapUrl: withVersion(import.meta.env.QUOREL_PDF_CHARACTER_MAPS_URL) ?? `${shipped}/cmaps/`,
  cMapPacked: true,
  standardFontDataUrl: `${shipped}/standard_fonts/`,
  wasmUrl: `${shipped}/wasm/`,
  iccUrl: `${shipped}/iccs/`,
  // Nothing of an uploaded file is turned into code.
  isEvalSupported: false,
  verbosity: VerbosityLevel.ERRORS,
}

/** Once the file is open it stays, also when a refetch brings a newly signed address. */
export function usePdfDocument(address: string) {
  const [result, setResult] = useState<{ url: string; pdf?: PDFDocumentProxy }>()
  const url = result?.pdf ? result.url : address

  useEffect(() => {
    if (!url) return
    const task = getDocument({ ...options, url })
    task.promise.then(
      (pdf) => task.destroyed || setResult({ url, pdf }),
      (error) => {
        if (task.destroyed) return
        reportError(error, 'MagazinePlayerOnLoadError')
        setResult({ url })
      },
    )
    return () => void task.destroy()
  }, [url])

  return { pdf: result?.pdf, failed: result?.url === url && !result.pdf }
}
