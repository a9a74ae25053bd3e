import type { APNG, Frame } from 'apng-js'
import { noteMove } from '#/shell/device/stillness'

export async function loadApng(url: string, signal?: AbortSignal) {
  const [library, response] = await Promise.all([import('apng-js'), fetch(url, { signal })])
  // The package is CommonJS: one bundler gives its function, another the object that holds it.
  const parse = (library.default as { default?: typeof library.default }).default ?? library.default
  const animation = parse(await response.arrayBuffer())
  if (animation instanceof Error) throw animation
  return animation
}

const framesAhead = 8

/**
 * A picture is unpacked as it is drawn, which takes longer than a frame; a bitmap comes unpacked. All of them would
 * fill a phone's memory, so only the next few frames get one. A frame whose bitmap is late is drawn from its picture.
 */
function unpackAhead(frames: Frame[]) {
  const bitmaps = new Map<Frame, Promise<ImageBitmap | undefined>>()

  async function unpack(frame: Frame) {
    const bitmap = await createImageBitmap(frame.imageData!)
    // The player hands it to `drawImage`, which takes either.
    if (bitmaps.has(frame)) frame.imageElement = bitmap as unknown as HTMLImageElement
    return bitmap
  }

  return function moveTo(next: number) {
    const wanted = frames.slice(next, next + framesAhead)
    for (const [frame, unpacking] of bitmaps) {
      if (wanted.includes(frame)) continue
      bitmaps.delete(frame)
      void unpacking.then((bitmap) => bitmap?.close())
    }
    for (const frame of wanted)
      if (!bitmaps.has(frame))
        bitmaps.set(
          frame,
          unpack(frame).catch(() => undefined),
        )
    return Promise.all(bitmaps.values())
  }
}

/** Plays it once, whatever its file says. Resolves at its end, or when `signal` stops it. */
export async function playApngOnCanvas(
  canvas: HTMLCanvasElement | null,
  animation: APNG,
  signal: AbortSignal,
) {
  const context = canvas?.getContext('2d')
  if (!canvas || !context || signal.aborted) return
  // Films for sharp screens are larger than others, and would be cropped, not scaled.
  Object.assign(canvas, { width: animation.width, height: animation.height })
  animation.numPlays = 1
  noteMove(animation.playTime)
  const moveTo = unpackAhead(animation.frames)
  signal.addEventListener('abort', () => moveTo(Infinity))
  await moveTo(0)
  const player = await animation.getPlayer(context)
  if (signal.aborted) return
  player.on('frame', (shown) => moveTo(shown + 1))
  await new Promise<void>((resolve) => {
    player.once('end', resolve)
    signal.addEventListener('abort', () => {
      player.pause()
      resolve()
    })
    player.play()
  })
}
