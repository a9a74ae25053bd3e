/** Whoever asks their device for less motion is shown where things are, not the way there. */
export const wantsLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** How a row or a page moves by itself. */
export const scrollManner = (): ScrollBehavior => (wantsLessMotion() ? 'instant' : 'smooth')
