import type { APNG } from 'apng-js'

export async function loadApng(url: string, signal?: AbortSignal) {
  const [library, response] = await Promise.all([import('apng-js'), fetch(url, { signal })])
  // The package is CommonJS: one bundler gives its function, another the object that holds it.
  const parse = (library.default as { default?: typeof library.default }).default ?? library.default
  const animation = parse(await response.arrayBuffer())
  if (animation instanceof Error) throw animation
  return animation
}

/** Plays it once, whatever its file says. Resolves at its end, or when `signal` stops it. */
export async function playApngOnCanvas(
  canvas: HTMLCanvasElement | null,
  animation: APNG,
  signal: AbortSignal,
) {
  const context = canvas?.getContext('2d')
  if (!context) return
  animation.numPlays = 1
  const player = await animation.getPlayer(context)
  if (signal.aborted) return
  await new Promise<void>((resolve) => {
    player.once('end', resolve)
    signal.addEventListener('abort', () => {
      player.pause()
      resolve()
    })
    player.play()
  })
}
