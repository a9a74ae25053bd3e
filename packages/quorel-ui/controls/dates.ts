import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat.js'

dayjs.extend(customParseFormat)

export type DateInput = Dayjs | Date | string | number | null | undefined

/** What a date field gives for a text that is no date, so that nobody takes it for an empty field. */
export const notADate = 'Invalid Date'

/** Nothing for an empty value, an invalid moment for one that is no date. */
export const toMoment = (value: DateInput): Dayjs | null => (value || value === 0 ? dayjs(value) : null)

export const toLimit = (value: DateInput) => {
  const moment = toMoment(value)
  return moment?.isValid() ? moment : undefined
}

/** A year that no calendar offers is a slip: 2127 for 2027. */
export function parseTyped(text: string, format: string) {
  if (!text.trim()) return null
  const date = dayjs(text, format, true)
  return date.year() < 1900 || date.year() > 2099 ? dayjs(notADate) : date
}

/** Lays typed digits over a mask such as "____/__/__". What ends a single digit makes it "04" of "4/". */
export const layDigits = (mask: string, text: string) => {
  const digits = text
    .normalize('NFKC')
    .replace(/(\D)([1-9])(?=\D)/g, '$10$2')
    .replace(/\D/g, '')
  let taken = 0
  let laid = ''
  for (const place of mask) {
    if (taken === digits.length) break
    laid += place === '_' ? digits[taken++] : place
  }
  return laid
}
