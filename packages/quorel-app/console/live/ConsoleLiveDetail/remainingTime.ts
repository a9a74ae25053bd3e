import { padTwoDigits, splitSeconds } from '#/i18n/formats'

const longestBroadcast = 2 * 3600

/** In seconds. The device's clock may be behind the service's. */
export const remainingTime = (startedAt: number, now: number) =>
  Math.max(0, longestBroadcast - Math.max(0, Math.floor((now - startedAt) / 1000)))

export const formatRemainingTime = (seconds: number) =>
  Object.values(splitSeconds(seconds)).map(padTwoDigits).join(':')
