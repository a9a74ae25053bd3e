import type { EventCollectionBoxFragment } from '#/api/fragments/events.generated'
import { formatInJapan, fromJapan } from '#/i18n/japanTime'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import { joinValues } from '#/i18n/validation/joinValues'
import { toPlainNumber } from '#/i18n/validation/plainNumber'
import type { ItemFailure } from '#/shell/data/serviceFailure'

export interface Slot {
  /** Stays with the row wherever it is sorted to. */
  key: number
  /** "HH:mm" once it is complete. */
  time: string
  /** As typed; empty for none. */
  availableUserNumber: string
  currentUserNumber: number
  /** One of its fields has been left. */
  touched?: boolean
  /** It was changed since then. */
  typing?: boolean
  serviceError?: string
  /** Another window has changed it too: the next save asks first. */
  isAsked?: boolean
}

export interface PickupDay {
  /** "YYYY/MM/DD" */
  pickupDate: string
  slots: Slot[]
}

export const maxSlots = 20
export const timePattern = /^([01]\d|2[0-3]):[0-5]\d$/

let lastKey = 0

export function newSlot({
  time = '',
  availableUserNumber = '',
  currentUserNumber = 0,
}: Partial<Slot> = {}): Slot {
  lastKey += 1
  return { key: lastKey, time, availableUserNumber, currentUserNumber }
}

/** As in other fields; "1e3" is none. */
export function capacityOf({ availableUserNumber }: Pick<Slot, 'availableUserNumber'>) {
  const digits = toPlainNumber(availableUserNumber)
  return /^[-.\d\s]*$/.test(digits) ? Number(digits) : Number.NaN
}

export const hasCapacity = (slot: Slot) => Number.isInteger(capacityOf(slot)) && capacityOf(slot) > 0

/** Slots on a day that is no day of the event are left out. */
export function seedDays(
  days: readonly string[],
  stored: EventCollectionBoxFragment['pickupTime'],
): PickupDay[] {
  const slots = stored?.flatMap(({ options }) => options ?? []) ?? []
  return days.map((pickupDate) => ({
    pickupDate,
    slots: slots
      .filter(({ time }) => formatInJapan(time) === pickupDate)
      .map(({ time, availableUserNumber, currentUserNumber }) =>
        newSlot({
          time: formatInJapan(time, 'HH:mm') ?? '',
          availableUserNumber: String(availableUserNumber || ''),
          currentUserNumber: currentUserNumber ?? 0,
        }),
      ),
  }))
}

type Blanks = 'first' | 'last'

export function sortSlots(slots: readonly Slot[], blanks: Blanks = 'last') {
  const rank = ({ time }: Slot) => time || (blanks === 'last' ? '24:00' : '')
  return slots.toSorted((one, other) => Number(rank(one) > rank(other)) - Number(rank(one) < rank(other)))
}

/** Of several slots at one time the last stays, and takes over the bookings. */
export function mergeSlots(slots: readonly Slot[], blanks?: Blanks) {
  const byTime = new Map<string, Slot>()
  for (const slot of slots) {
    const booked = byTime.get(slot.time)?.currentUserNumber
    byTime.set(slot.time, booked ? { ...slot, currentUserNumber: booked } : slot)
  }
  return sortSlots([...byTime.values()], blanks)
}

const written = (day?: PickupDay) =>
  day?.slots.map((slot) => [slot.time, slot.availableUserNumber, slot.currentUserNumber]).join(' ')

const toRows = (slots: readonly Slot[] = []) =>
  slots
    .filter(({ time }) => time)
    .map(({ time, availableUserNumber }) => ({ id: time, time, availableUserNumber }))

function joinSlots(mine: readonly Slot[], before: readonly Slot[] | undefined, stored: readonly Slot[]) {
  const { values, clashes } = joinValues({
    before: toRows(before),
    mine: toRows(mine),
    stored: toRows(stored),
  })
  const at = (slots: readonly Slot[], time: string) => slots.find((slot) => slot.time === time)
  const joined = values.map(({ time, availableUserNumber }, index) => {
    const theirs = at(stored, time)
    const isClash = clashes.some((path) => path.startsWith(`.${index}.`))
    return {
      ...(at(mine, time) ?? theirs ?? newSlot({ time })),
      availableUserNumber,
      currentUserNumber: theirs?.currentUserNumber ?? 0,
      ...(isClash && {
        isAsked: true,
        serviceError: translateMessage(theirs ? 'record.changedTo' : 'record.changed', {
          value: theirs?.availableUserNumber,
        }),
      }),
    }
  })
  const booked = stored.filter(({ currentUserNumber }) => currentUserNumber > 0)
  return mergeSlots([...booked, ...mine.filter(({ time }) => !time), ...joined])
}

/** Takes over what others have `stored` since, beside what was changed here. */
export const refillDays = (
  entered: readonly PickupDay[],
  before: readonly PickupDay[],
  stored: PickupDay[],
) =>
  stored.map((day) => {
    const isDay = ({ pickupDate }: PickupDay) => pickupDate === day.pickupDate
    const [mine, old] = [entered.find(isDay), before.find(isDay)]
    return !mine || written(mine) === written(old)
      ? day
      : { ...day, slots: joinSlots(mine.slots, old?.slots, day.slots) }
  })

export const isSameDays = (one: readonly PickupDay[], other: readonly PickupDay[]) =>
  one.every((day, index) => written(day) === written(other[index]))

export interface EnteredDays {
  days: PickupDay[]
  /** What was stored as they were entered. */
  before: PickupDay[]
}

/** What was `entered` on an earlier visit, beside what is `stored` by now. */
export const recallDays = (entered: EnteredDays | undefined, stored: PickupDay[]) =>
  entered
    ? refillDays(
        // A run counts its rows anew.
        entered.days.map((day) => ({ ...day, slots: day.slots.map((slot) => newSlot(slot)) })),
        entered.before,
        stored,
      )
    : stored

/** The days once the user has been asked about slots that another window has changed too. */
export function answerClashes(days: readonly PickupDay[]) {
  if (!days.some(({ slots }) => slots.some(({ isAsked }) => isAsked))) return undefined
  return days.map((day) => ({ ...day, slots: day.slots.map((slot) => ({ ...slot, isAsked: false })) }))
}

export const addToDays = (days: readonly PickupDay[], ticked: readonly string[], rows: readonly Slot[]) =>
  days.map((day) =>
    rows.length && ticked.includes(day.pickupDate)
      ? { ...day, slots: mergeSlots([...day.slots, ...rows.map((row) => newSlot(row))], 'first') }
      : day,
  )

/** Undefined when a slot is begun but not complete. */
export function toPickupTimeInput(days: readonly PickupDay[]) {
  const entered = days
    .flatMap(({ pickupDate, slots }) => slots.map((slot) => ({ ...slot, pickupDate })))
    .filter((slot) => slot.time || capacityOf(slot))
  if (!entered.every((slot) => timePattern.test(slot.time) && hasCapacity(slot))) return undefined
  return entered
    .map((slot) => ({
      options: {
        time: fromJapan(`${slot.pickupDate} ${slot.time}`).toISOString(),
        availableUserNumber: capacityOf(slot),
      },
    }))
    .sort((one, other) => Date.parse(one.options.time) - Date.parse(other.options.time))
}

/** Puts each refusal at the slot that it names, in place of those of the last try. */
export function placeSlotErrors(days: readonly PickupDay[], failures: readonly ItemFailure[]): PickupDay[] {
  const messages = new Map(
    failures
      .filter(({ errorCode }) => errorCode === 'INVALID_DATE')
      .map(({ pickupTime, userMessage }) => [
        formatInJapan(Date.parse(pickupTime ?? ''), 'YYYY/MM/DD HH:mm'),
        userMessage,
      ]),
  )
  return days.map(({ pickupDate, slots }) => ({
    pickupDate,
    slots: slots.map((slot) => ({ ...slot, serviceError: messages.get(`${pickupDate} ${slot.time}`) })),
  }))
}
