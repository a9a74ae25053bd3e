import { wantsLessMotion } from '#/shell/device/lessMotion'

const uses = ['wheel', 'touchstart', 'keydown']
/** In so many milliseconds about two thirds of what is left are done. */
const pace = 120

/**
 * Scrolls the window to its end, unless the user does something meanwhile. Each frame looks anew where that is: older
 * comments that join on the way would stop a glide of the browser's own.
 */
export function glideToEnd() {
  const listeners = new AbortController()
  const { signal } = listeners
  for (const use of uses) addEventListener(use, () => listeners.abort(), { passive: true, signal })
  let last = performance.now()
  const step = (now: number) => {
    if (signal.aborted) return
    const rest = document.documentElement.scrollHeight - innerHeight - scrollY
    if (rest < 1) return listeners.abort()
    scrollBy(0, wantsLessMotion() ? rest : Math.max(1, rest * Math.min(1, (now - last) / pace)))
    last = now
    requestAnimationFrame(step)
  }
  requestAnimationFrame(step)
}
