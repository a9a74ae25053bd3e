import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { IconButton, Icons } from 'quorel-ui'
import { type PointerEvent, Suspense, useRef, useState } from 'react'
import { headerHeight } from '#/components/layout/PageHeader'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { onDemand } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { addMonths, firstDayOf } from './eventDays'
import { useDayInStep } from './useDayInStep'

const MonthView = onDemand(() => import('./MonthView'))

interface EventsCalendarProps {
  /** The days with events, in ascending order. */
  dates: readonly string[]
  month: string
  onFetch: (month: string) => void
  /** Of each day's row in the list below. */
  className: string
}

const barHeight = 44
const unfoldedHeight = 320
const swipeFrom = 60

export function EventsCalendar({ dates, month, onFetch, className }: EventsCalendarProps) {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  const { selectedDay, busy, scrollToDay } = useDayInStep(dates, className)
  const height = open ? unfoldedHeight : barHeight
  const turn = (by: number) => busy || onFetch(addMonths(month, by))

  const startX = useRef(0)
  const swipe = {
    onPointerDown: (event: PointerEvent) => {
      startX.current = event.clientX
    },
    onPointerUp: (event: PointerEvent) => {
      const moved = event.clientX - startX.current
      if (event.pointerType === 'touch' && Math.abs(moved) >= swipeFrom) turn(-Math.sign(moved))
    },
  }

  return (
    <Box sx={{ height }}>
      <Box
        sx={{
          position: 'fixed',
          inset: `calc(${headerHeight}px + ${safeAreaInsets.safeAreaTop}) 0 auto`,
          zIndex: 9,
          maxWidth: 600,
          height,
          mx: 'auto',
          px: 3,
          bgcolor: 'background.default',
          boxShadow: ({ palette }) => `0 1px ${palette.grey[100]}`,
        }}
      >
        <Box
          sx={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', height: barHeight }}
        >
          <IconButton.PrevArrow
            size="medium"
            color="text.primary"
            aria-label={t('previousMonth')}
            aria-disabled={busy}
            onClick={() => turn(-1)}
          />
          <ButtonBase
            aria-expanded={open}
            onClick={() => {
              setOpen(!open)
              scrollToDay(selectedDay)
            }}
            sx={{ height: 1, px: 4, gap: 1, typography: 'h5', color: 'text.primary' }}
          >
            {firstDayOf(month).format('MMMM')}
            {open ? <Icons.UpArrow /> : <Icons.DownArrow />}
          </ButtonBase>
          <IconButton.NextArrow
            size="medium"
            color="text.primary"
            aria-label={t('nextMonth')}
            aria-disabled={busy}
            onClick={() => turn(1)}
          />
        </Box>
        {open && (
          <Box {...swipe} sx={{ '&, & *': { touchAction: 'pan-y pinch-zoom' } }}>
            <Suspense>
              <MonthView
                key={month}
                month={month}
                dates={dates}
                selectedDay={selectedDay}
                onChoose={scrollToDay}
              />
            </Suspense>
          </Box>
        )}
      </Box>
    </Box>
  )
}
