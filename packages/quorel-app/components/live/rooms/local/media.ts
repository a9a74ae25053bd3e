import { type FacingMode, type MediaKind, roomError } from '../VideoRoom'

const formats = { video: 'video/webm;codecs=vp8', audio: 'audio/webm;codecs=opus' }
const pieceLength = 100

// Seconds behind the newest piece: from when a viewer skips ahead, and to where.
const longestLag = 0.6
const usualLag = 0.2

const deviceFailures: Record<string, string> = {
  NotAllowedError: 'PERMISSION_DENIED',
  NotFoundError: 'DEVICE_NOT_FOUND',
  NotReadableError: 'NOT_READABLE',
  OverconstrainedError: 'CONSTRAINT_NOT_SATISFIED',
}

export async function openDevice(kind: MediaKind, facingMode: FacingMode) {
  if (!navigator.mediaDevices) throw roomError('WEB_SECURITY_RESTRICT')
  if (!window.MediaRecorder?.isTypeSupported(formats[kind])) throw roomError('NOT_SUPPORTED')
  try {
    return await navigator.mediaDevices.getUserMedia(
      kind === 'video' ? { video: { facingMode } } : { audio: true },
    )
  } catch (error) {
    throw roomError(deviceFailures[(error as Error).name] ?? 'UNEXPECTED_ERROR')
  }
}

export function closeDevice(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

export function createPicture() {
  const video = Object.assign(document.createElement('video'), { muted: true, playsInline: true })
  video.style.cssText = 'display: block; width: 100%; height: 100%; object-fit: cover'
  return video
}

/** Gives the function that stops it. */
export function record(stream: MediaStream, kind: MediaKind, onPiece: (piece: Blob) => void) {
  // Skipping ahead decodes from the last whole frame.
  const options = { mimeType: formats[kind], videoKeyFrameIntervalDuration: 1000 }
  const recorder = new MediaRecorder(stream, options)
  recorder.ondataavailable = ({ data }) => data.size && onPiece(data)
  recorder.start(pieceLength)
  return () => {
    recorder.ondataavailable = null
    recorder.stop()
  }
}

export type PiecePlayer = ReturnType<typeof createPiecePlayer>

/** Plays a recording while its pieces arrive. */
export function createPiecePlayer(kind: MediaKind, onRefused: () => void) {
  if (!window.MediaSource?.isTypeSupported(formats[kind])) throw roomError('NOT_SUPPORTED')
  const element = kind === 'video' ? createPicture() : new Audio()
  const source = new MediaSource()
  const pieces: ArrayBuffer[] = []
  let buffer: SourceBuffer | undefined

  function advance() {
    if (!buffer || buffer.updating || source.readyState !== 'open' || element.error) return
    const { buffered } = buffer
    const end = buffered.length ? buffered.end(buffered.length - 1) : 0
    if (end - element.currentTime > longestLag && !element.seeking) element.currentTime = end - usualLag
    const piece = pieces.shift()
    if (piece) buffer.appendBuffer(piece)
  }

  element.src = URL.createObjectURL(source)
  source.addEventListener(
    'sourceopen',
    () => {
      URL.revokeObjectURL(element.src)
      buffer = source.addSourceBuffer(formats[kind])
      buffer.addEventListener('updateend', advance)
      advance()
    },
    { once: true },
  )

  function stop() {
    element.pause()
    element.remove()
  }

  return {
    add(piece: ArrayBuffer) {
      pieces.push(piece)
      advance()
    },
    play(elementId: string) {
      if (kind === 'video') document.getElementById(elementId)?.append(element)
      element
        .play()
        .catch((error: Error) => kind === 'audio' && error.name === 'NotAllowedError' && onRefused())
    },
    stop,
    close() {
      stop()
      element.removeAttribute('src')
      element.load()
    },
  }
}
