import { wantsLessMotion } from '#/shell/device/lessMotion'

/** Scrolls the window at an even pace. Gives the function that stops it. */
export function smoothScrollTo(target: number, duration: number, onEnd?: () => void) {
  const [from, start] = [window.scrollY, performance.now()]
  let frame = requestAnimationFrame(function step() {
    const progress = wantsLessMotion() ? 1 : Math.min((performance.now() - start) / duration, 1)
    window.scrollTo(0, from + (target - from) * progress)
    if (progress < 1) frame = requestAnimationFrame(step)
    else onEnd?.()
  })
  return () => cancelAnimationFrame(frame)
}
