import { Icons } from 'quorel-ui'
import { useEffect, useState } from 'react'
import { OverlayChip } from '#/components/live/chips'
import { useTranslator } from '#/i18n/useTranslator'
import { now } from '#/shell/data/clock'
import { formatRemainingTime, remainingTime } from './remainingTime'

const warnFrom = 300

/** Counts from the clock, since timers sleep in a hidden window. */
export function LiveCountdownChip({ startedAt }: { startedAt: number }) {
  const { t } = useTranslator('consoleLiveDetail')
  const [seconds, setSeconds] = useState(() => remainingTime(startedAt, now()))
  useEffect(() => {
    // More often than it changes, so that no second is skipped.
    const timer = setInterval(() => setSeconds(remainingTime(startedAt, now())), 250)
    return () => clearInterval(timer)
  }, [startedAt])
  return (
    <OverlayChip
      role="timer"
      aria-label={t('remainingTime')}
      sx={{ color: seconds <= warnFrom ? 'like.tap' : 'white' }}
    >
      <Icons.Timer />
      {formatRemainingTime(seconds)}
    </OverlayChip>
  )
}
