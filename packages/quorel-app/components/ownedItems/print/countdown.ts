import { useSyncExternalStore } from 'react'
import { padTwoDigits } from '#/i18n/formats'
import { now } from '#/shell/data/clock'

export function formatCountdown(seconds: number) {
  const left = Math.max(seconds, 0)
  return {
    day: padTwoDigits(left / 86_400),
    time: [(left / 3600) % 24, (left / 60) % 60, left % 60].map(padTwoDigits).join(':'),
  }
}

// Aimed at the clock's own seconds: an interval would drift and now and then skip one.
function everySecond(listener: () => void) {
  let timer: ReturnType<typeof setTimeout>
  const wait = () => {
    timer = setTimeout(
      () => {
        wait()
        listener()
      },
      1000 - (now() % 1000),
    )
  }
  wait()
  return () => clearTimeout(timer)
}

/** Draws its component anew each second until that time has come. */
export const useSecondsUntil = (time: number) =>
  useSyncExternalStore(everySecond, () => Math.max(Math.floor(time / 1000) - Math.floor(now() / 1000), 0))
