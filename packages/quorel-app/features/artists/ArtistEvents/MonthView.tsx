import { DateCalendar } from '@mui/x-date-pickers/DateCalendar'
import dayjs, { type Dayjs } from 'dayjs'
import { PickerLocale } from 'quorel-ui/controls/PickerLocale.tsx'
import { dayPattern, firstDayOf } from './eventDays'

interface MonthViewProps {
  month: string
  dates: readonly string[]
  selectedDay: string
  onChoose: (day: string) => void
}

const weekdays: Record<string, string> = {
  日: 'SUN',
  月: 'MON',
  火: 'TUE',
  水: 'WED',
  木: 'THU',
  金: 'FRI',
  土: 'SAT',
}
const weekdayOf = (day: Dayjs) => weekdays[day.format('dd')] ?? day.format('dd')

const NoHeader = () => null

const look = {
  width: 1,
  height: 276,
  '& .MuiDayCalendar-header, & .MuiDayCalendar-weekContainer': { justifyContent: 'space-around' },
  '& .MuiDayCalendar-weekDayLabel': { height: 36 },
  '& .MuiPickerDay-root': { fontSize: 16 },
  // The library draws today's ring in spite of `disableHighlightToday`.
  '& .MuiPickerDay-root:not(:focus-visible)': { outline: 0 },
  '& .MuiPickerDay-root.Mui-selected': { color: 'common.white' },
  // The days that can be chosen are those with events.
  '& button.MuiPickerDay-root:not(.Mui-disabled, .Mui-selected)::after': {
    content: '""',
    position: 'absolute',
    bottom: 0,
    width: 6,
    height: 6,
    borderRadius: '50%',
    bgcolor: 'primary.main',
  },
}

export default function MonthView({ month, dates, selectedDay, onChoose }: MonthViewProps) {
  const first = firstDayOf(month)
  const selected = dayjs(selectedDay)
  return (
    <PickerLocale>
      <DateCalendar
        views={['day']}
        value={selected.isSame(first, 'month') ? selected : null}
        referenceDate={first}
        minDate={first}
        maxDate={first.endOf('month')}
        shouldDisableDate={(day) => !dates.includes(day.format(dayPattern))}
        onChange={(day) => day && onChoose(day.format(dayPattern))}
        dayOfWeekFormatter={weekdayOf}
        disableHighlightToday
        reduceAnimations
        slots={{ calendarHeader: NoHeader }}
        sx={look}
      />
    </PickerLocale>
  )
}
