import dayjs, { type ConfigType } from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)
dayjs.extend(timezone)
dayjs.tz.setDefault('Asia/Tokyo')

/** A moment as the clocks of a zone show it, Japan's unless given. Slow: only for real conversions. */
export const inTimeZone = (date: ConfigType, zone?: string) => dayjs(date).tz(zone)
