import { padTwoDigits } from '#/i18n/formats'

/** Minutes never turn into hours. */
export const formatPlaybackTime = (seconds: number) =>
  `${padTwoDigits(seconds / 60)}:${padTwoDigits(seconds % 60)}`

/** The same with the minutes as they are: 5:07. */
export const formatShortTime = (seconds: number) => formatPlaybackTime(seconds).replace(/^0/, '')

/** Whole seconds of both, so that elapsed and remaining time step together. Nothing while the end is unknown. */
export const formatRemainingTime = (position: number, duration: number) =>
  Number.isFinite(duration)
    ? formatPlaybackTime(Math.max(Math.floor(duration) - Math.floor(position), 0))
    : ''

export const withinMedia = (seconds: number, duration: number) =>
  Math.max(0, Number.isNaN(duration) ? seconds : Math.min(seconds, duration))
