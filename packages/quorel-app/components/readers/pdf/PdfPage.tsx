import { AnnotationMode, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { useEffect, useRef, useState } from 'react'
import { reportError } from '#/shell/services/crashReporting'
import type { PageSize } from '../pages/PageCarousel'

async function drawPage(pdf: PDFDocumentProxy, pageNumber: number, box: PageSize, signal: AbortSignal) {
  const page = await pdf.getPage(pageNumber)
  signal.throwIfAborted()
  const natural = page.getViewport({ scale: 1 })
  const fit = Math.min(box.width / natural.width, box.height / natural.height)
  const viewport = page.getViewport({ scale: fit * devicePixelRatio })
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(viewport.width)
  canvas.height = Math.round(viewport.height)
  canvas.style.width = `${natural.width * fit}px`
  const task = page.render({ canvas, viewport, annotationMode: AnnotationMode.DISABLE })
  signal.addEventListener('abort', () => task.cancel())
  try {
    await task.promise
    signal.throwIfAborted()
    return canvas
  } catch (error) {
    free(canvas)
    throw error
  } finally {
    page.cleanup()
  }
}

// Safari keeps the pixels of a dropped canvas for long, and soon refuses new ones.
function free(canvas: Element | null) {
  if (canvas instanceof HTMLCanvasElement) canvas.width = 0
}

type Props = PageSize & { pdf: PDFDocumentProxy; pageNumber: number }

/** One page, whole and sharp. After a change of size the old drawing stays until the new one is done. */
export function PdfPage({ pdf, pageNumber, width, height }: Props) {
  const host = useRef<HTMLDivElement>(null)
  const [isDrawing, setDrawing] = useState(true)

  useEffect(() => {
    const box = host.current!
    const drawing = new AbortController()
    drawPage(pdf, pageNumber, { width, height }, drawing.signal)
      .then(
        (canvas) => {
          free(box.firstElementChild)
          box.replaceChildren(canvas)
        },
        (error) => drawing.signal.aborted || reportError(error, 'MagazinePlayerOnRenderError'),
      )
      .finally(() => drawing.signal.aborted || setDrawing(false))
    return () => drawing.abort()
  }, [pdf, pageNumber, width, height])

  useEffect(() => {
    const box = host.current!
    return () => free(box.firstElementChild)
  }, [])

  return <div ref={host} role="img" aria-label={String(pageNumber)} aria-busy={isDrawing} style={centred} />
}

const centred = { display: 'grid', placeContent: 'center', height: '100%', overflow: 'hidden' }
