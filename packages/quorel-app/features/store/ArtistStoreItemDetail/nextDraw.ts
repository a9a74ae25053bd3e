import { DateFormatter, nextDraw } from '#/i18n/formats'
import { now } from '#/shell/data/clock'

/** The time left until the resale's next draw; during its minute it stands at zero. */
export const countdownToNextDraw = () => DateFormatter.durationDate(now(), nextDraw())
