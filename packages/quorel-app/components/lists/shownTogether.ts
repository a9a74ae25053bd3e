import { pause, whenAtRest } from '#/shell/device/stillness'

const longestWait = 400
const loaded = new Set<HTMLImageElement>()

async function showSoon({ target }: Event) {
  loaded.add(target as HTMLImageElement)
  if (loaded.size > 1) return
  await Promise.race([whenAtRest(), pause(longestWait)])
  for (const picture of loaded) picture.style.visibility = ''
  loaded.clear()
}

/**
 * For the pictures of cards that join a list ahead of the user. Each one that arrives under a finger costs a frame, so
 * those of a moment are shown in one.
 */
export function shownTogether(picture: HTMLImageElement | null) {
  if (!picture?.closest('[data-far]') || picture.complete) return
  picture.style.visibility = 'hidden'
  picture.addEventListener('load', showSoon, { once: true })
  picture.addEventListener('error', showSoon, { once: true })
}
