import { makeVar } from '@apollo/client'
import { useSyncExternalStore } from 'react'

type Time = number | null | undefined

const second = 1000
const minute = 60 * second
const ticks = makeVar(0)
const listeners = new Set<() => void>()
let alarm: { time: number; timer: ReturnType<typeof setTimeout> } | undefined
/** How far the service's clock is ahead of the device's, which may show any time. */
let difference = 0
/** The least that it can be, once the service was heard: a device that is only seconds fast isn't put right. */
let leastDifference: number | undefined

function tick() {
  // Whoever still waits for a time says so again when asked anew.
  clearTimeout(alarm?.timer)
  alarm = undefined
  ticks(ticks() + 1)
  for (const listener of listeners) listener()
}

/** What has been decided by the time is decided anew each minute. */
export function startClock() {
  setInterval(tick, minute)
  // Timers stand still while a phone sleeps.
  document.addEventListener('visibilitychange', () => document.hidden || tick())
}

/** The service's time: every rule compares with it. */
export function now() {
  ticks()
  return Date.now() + difference
}

/** The service's time or a little earlier: whatever is sent now, the service does later than this. */
export const earliestNow = () => Date.now() + (leastDifference ?? difference)

/**
 * Takes a time that the service wrote into an answer, in whole seconds. `askedAt` and `receivedAt` are the
 * device's own: between the two it was written. What was stored meanwhile tells nothing.
 */
export function learnServiceTime(written: number, askedAt: number, receivedAt = Date.now()) {
  if (Number.isNaN(written)) return
  const [least, most] = [written - receivedAt, written + second - askedAt]
  const isPossible = (known?: number) => known !== undefined && known >= least && known <= most
  if (!isPossible(leastDifference)) leastDifference = least
  if (isPossible(difference)) return
  difference = least
  tick()
}

/** How far off a time is. The clock also ticks as it passes; one that is minutes away is asked about again. */
function timeUntil(time: number) {
  const wait = time - now()
  if (wait >= 0 && wait < 2 * minute && (!alarm || time < alarm.time)) {
    clearTimeout(alarm?.timer)
    alarm = { time, timer: setTimeout(tick, wait + 1) }
  }
  return wait
}

export const isPast = (time: Time) => typeof time === 'number' && timeUntil(time) < 0
export const isToCome = (time: Time) => typeof time === 'number' && timeUntil(time) > 0

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Draws the component anew as each of these times passes: for what a view itself decides by the clock. */
export function useMoments(times: Time[]) {
  useSyncExternalStore(subscribe, () => times.filter(isPast).length)
}
