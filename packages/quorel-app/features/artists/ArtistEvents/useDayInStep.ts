import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { formatInJapan } from '#/i18n/japanTime'
import { now } from '#/shell/data/clock'
import { useVisitMemory } from '#/shell/navigation/useVisitState'
import { dayAtScroll, firstDayToShow, rowInset } from './eventDays'
import { smoothScrollTo } from './smoothScrollTo'

const firstPositioningAfter = 1500
const scrollDuration = 300

const today = () => formatInJapan(now())

function measureRows(className: string) {
  const tops = [...document.getElementsByClassName(className)].map((row) => row.getBoundingClientRect().top)
  return tops.map((top) => Math.round(top - tops[0]!))
}

/** Keeps a selected day and the list of days in step; each row of the list carries `className`. */
export function useDayInStep(dates: readonly string[], className: string) {
  const [selectedDay, setSelectedDay] = useState(today)
  const [busy, setBusy] = useState(false)
  const stopScrolling = useRef<() => void>(undefined)

  function scrollToDay(day: string | undefined) {
    const offset = measureRows(className)[dates.indexOf(day ?? '')]
    if (!day || offset === undefined) return
    stopScrolling.current?.()
    stopScrolling.current = smoothScrollTo(offset + rowInset, scrollDuration, () => setSelectedDay(day))
  }

  const position = useEffectEvent((top: number) => {
    setBusy(false)
    // A reload keeps the list's place too, and so does whoever has moved it by then.
    if (window.scrollY === top) scrollToDay(firstDayToShow(dates, today()))
  })
  const days = dates.join()
  const left = useVisitMemory<string>('days')
  useEffect(() => {
    // After a step back the list stands where it was left.
    if (!days || left.recall() === days) return
    setBusy(true)
    const top = left.recall() ? window.scrollY : 0
    const timer = setTimeout(() => position(top), firstPositioningAfter)
    return () => {
      left.remember(days)
      clearTimeout(timer)
      stopScrolling.current?.()
      setBusy(false)
    }
  }, [days, left])

  const follow = useEffectEvent(() => {
    const day = dayAtScroll(dates, measureRows(className), window.scrollY)
    if (day) setSelectedDay(day)
  })
  useEffect(() => {
    const onScroll = () => follow()
    window.addEventListener('scroll', onScroll, { passive: true })
    return () => window.removeEventListener('scroll', onScroll)
  }, [])

  return { selectedDay, busy, scrollToDay }
}
