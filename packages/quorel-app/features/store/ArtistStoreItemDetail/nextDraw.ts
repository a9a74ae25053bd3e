import { nextDraw, padTwoDigits, splitSeconds } from '#/i18n/formats'
import { now } from '#/shell/data/clock'

/** The time left until the resale's next draw; during its minute it stands at zero. */
export function countdownToNextDraw() {
  const { hours, minutes, seconds } = splitSeconds(Math.max(0, nextDraw() - now()) / 1000)
  return [hours, minutes, seconds].map(padTwoDigits).join(':')
}
