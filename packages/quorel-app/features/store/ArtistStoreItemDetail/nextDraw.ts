import { padTwoDigits } from '#/i18n/formats'

/** The time left until the resale's draw at noon of the device's clock; during that minute it stands at zero. */
export function countdownToNextDraw(now: Date) {
  const draw = new Date(now)
  draw.setHours(12, 0, 0, 0)
  if (now.getTime() >= draw.getTime() + 60_000) draw.setDate(draw.getDate() + 1)
  const seconds = Math.max(0, Math.floor((draw.getTime() - now.getTime()) / 1000))
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(padTwoDigits).join(':')
}
