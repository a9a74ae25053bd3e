import dayjs from 'dayjs'
import type Joi from 'joi'
import { EventStatus } from '#/api/enumerations/events'
import type { ConsoleEventEditDetailFragment as StoredEvent } from '#/api/fragments/events.generated'
import { fromJapaneseTime, type JapaneseTime, toJapaneseTime } from '#/console/shared/moments'
import { formatInJapan } from '#/i18n/japanTime'
import { translateLabel, translateMessage } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { safeEncodeUri } from '#/shell/navigation/links'

export interface EventValues {
  title: string
  description: string
  /** The path of an upload, or the address of the stored picture. */
  thumbnailPath: string
  note: string
  /** What the clocks at the venue show, as a text. */
  startedAt: JapaneseTime
  endedAt: JapaneseTime
  closeDate: { date: JapaneseTime }[]
  location: { latitude: number; longitude: number; approximateAddress: string; mapUri: string }
  isPublished: boolean
}

export const textLimits = { title: 100, description: 1000, note: 1000 }

/** The first and the last day that may be closed. */
export const closeDateLimits = ({ startedAt, endedAt }: Pick<EventValues, 'startedAt' | 'endedAt'>) => ({
  minDate: startedAt ? dayjs(startedAt).add(1, 'day') : undefined,
  maxDate: endedAt ? dayjs(endedAt).subtract(1, 'day') : undefined,
})

const insideEvent: Joi.CustomValidator<Date> = (date, { state, message }) => {
  const { minDate, maxDate } = closeDateLimits(state.ancestors.at(-1))
  const isOutside = minDate?.isAfter(date, 'day') || maxDate?.isBefore(date, 'day')
  return isOutside ? message({ custom: translateMessage('consoleEventCreate.closeDate.outside') }) : date
}

const afterStart: Joi.CustomValidator<Date> = (end, { state, message }) => {
  const { startedAt }: EventValues = state.ancestors.at(-1)
  return startedAt && dayjs(startedAt).isAfter(end)
    ? message({ custom: translateMessage('consoleEventCreate.endedAt.early') })
    : end
}

export const eventSchema: SchemaBuilder = (joi) => {
  const moment = joi.date().raw().allow(null, '')
  const mayBeEmpty = joi.string().allow('')
  return {
    title: joi.string().max(textLimits.title),
    description: joi.paragraphs().max(textLimits.description),
    thumbnailPath: joi.string(),
    note: joi.paragraphs().allow('').max(textLimits.note),
    startedAt: moment,
    endedAt: moment.custom(afterStart),
    closeDate: joi.array().items({
      date: joi
        .day()
        .raw()
        .allow(null, '')
        .custom(insideEvent)
        .label(translateLabel('consoleEventCreate.closeDate')),
    }),
    location: joi.object({
      latitude: joi.number(),
      longitude: joi.number(),
      approximateAddress: joi
        .string()
        .max(50)
        .when('latitude', { not: 0, otherwise: joi.when('mapUri', { not: '', otherwise: mayBeEmpty }) }),
      // Fans open this link: another scheme could run code.
      mapUri: joi
        .string()
        .uri({ scheme: ['http', 'https'], encodeUri: true })
        .messages({ 'string.uriCustomScheme': translateMessage('consoleMyProfileEdit.link.string.uri') })
        .when('latitude', { not: 0, otherwise: mayBeEmpty }),
    }),
    isPublished: joi.boolean(),
  }
}

export const toEventValues = ({
  thumbnail,
  location,
  closeDate,
  ...event
}: Partial<StoredEvent>): EventValues => ({
  title: event.title ?? '',
  description: event.description ?? '',
  thumbnailPath: thumbnail?.mediumUri ?? '',
  note: event.note ?? '',
  startedAt: toJapaneseTime(event.startedAt),
  endedAt: toJapaneseTime(event.endedAt),
  closeDate: (closeDate?.length ? closeDate : [null]).map((date) => ({ date: formatInJapan(date) })),
  location: {
    latitude: location?.latitude ?? 0,
    longitude: location?.longitude ?? 0,
    approximateAddress: location?.approximateAddress ?? '',
    mapUri: location?.mapUri ?? '',
  },
  isPublished: event.status === EventStatus.Published,
})

const twoDays = 48 * 3_600_000

/** A closed day needs a day between start and end. */
export function allowsCloseDates(startedAt: JapaneseTime, endedAt: JapaneseTime) {
  if (!startedAt || !endedAt) return !!(startedAt || endedAt)
  return Math.abs(new Date(endedAt).getTime() - new Date(startedAt).getTime()) >= twoDays
}

export const toEventLocationInput = (location: EventValues['location']) =>
  Object.values(location).some(Boolean) ? { ...location, mapUri: safeEncodeUri(location.mapUri) } : null

export const toEventCreateInput = (values: EventValues) => ({
  title: values.title,
  description: values.description,
  thumbnailPath: values.thumbnailPath,
  note: values.note || null,
  location: toEventLocationInput(values.location),
  startedAt: fromJapaneseTime(values.startedAt),
  endedAt: fromJapaneseTime(values.endedAt),
  status: values.isPublished ? EventStatus.Published : EventStatus.Unpublished,
  closeDate: values.closeDate.flatMap(({ date }) => fromJapaneseTime(date) ?? []),
})

export function toEventUpdateInput(values: EventValues, storedPicture: string | null | undefined) {
  const { location, thumbnailPath, ...input } = toEventCreateInput(values)
  return {
    ...input,
    ...(location && { location }),
    ...(thumbnailPath !== storedPicture && { thumbnailPath }),
  }
}
