import { makeVar } from '@apollo/client'
import { useSyncExternalStore } from 'react'
import { i18n, subscribeToLanguage } from '#/i18n/translations'

type Time = number | null | undefined

const minute = 60_000
const ticks = makeVar(0)
const language = makeVar(i18n.language)
const listeners = new Set<() => void>()
let alarm: { time: number; timer: ReturnType<typeof setTimeout> } | undefined

function tick() {
  // Whoever still waits for a time says so again when asked anew.
  clearTimeout(alarm?.timer)
  alarm = undefined
  ticks(ticks() + 1)
  for (const listener of listeners) listener()
}

/** What the cache has computed from the time or in a language is computed anew when these move on. */
export function keepDerivedFieldsFresh() {
  setInterval(tick, minute)
  // Timers stand still while a phone sleeps.
  document.addEventListener('visibilitychange', () => document.hidden || tick())
  subscribeToLanguage(() => language(i18n.language))
}

export function now() {
  ticks()
  return Date.now()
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
export const isAhead = (time: Time) => typeof time === 'number' && timeUntil(time) > 0

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Draws the component anew as each of these times passes: for what a view itself decides by the clock. */
export function useMoments(times: Time[]) {
  useSyncExternalStore(subscribe, () => times.filter(isPast).length)
}

/** Marks a text whose words are the date library's own. */
export function inLanguage<Text>(text: Text) {
  language()
  return text
}
