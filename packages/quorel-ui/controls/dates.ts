import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat.js'

dayjs.extend(customParseFormat)

export type DateInput = Dayjs | Date | string | number | null | undefined

export const toMoment = (value: DateInput): Dayjs | null => {
  const moment = value || value === 0 ? dayjs(value) : null
  return moment?.isValid() ? moment : null
}

/** Nothing for a date that isn't complete. */
export const parseTyped = (text: string, format: string) => {
  const moment = dayjs(text, format, true)
  return moment.isValid() ? moment : null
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
