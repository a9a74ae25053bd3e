import { translateMessage } from '#/i18n/validation/fieldTexts'
import { type SchemaBuilder, validate } from '#/i18n/validation/validate'
import { capacityOf, hasCapacity, mergeSlots, type Slot, timePattern } from './slots'

const form = 'consoleEventCollectionReceiveTimeEdit.pickupTime'
const text = (key: string) => translateMessage(`${form}.${key}`)

export interface SlotFaults {
  message?: string
  isTimeWrong?: boolean
  isCapacityWrong?: boolean
}

const pickupTimeSchema =
  (least: number): SchemaBuilder =>
  (joi) => ({
    time: joi
      .string()
      .pattern(timePattern)
      .messages({ 'string.empty': text('time.string.empty') }),
    availableUserNumber: joi.number().integer().min(least),
  })

/** What the usual rules find in a row whose capacity must be `least` or more. */
function ownFaults(slot: Slot, least: number): SlotFaults {
  const values = { time: slot.time, availableUserNumber: capacityOf(slot) }
  const { failures } = validate(pickupTimeSchema(least), values, form)
  const isWrong = (name: keyof Slot) => failures.some(({ path }) => path[0] === name)
  return {
    message: failures[0]?.message,
    isTimeWrong: isWrong('time'),
    isCapacityWrong: isWrong('availableUserNumber'),
  }
}

function whatIsLacking(slot: Slot) {
  if (!slot.time) return text('time.string.empty')
  if (!timePattern.test(slot.time)) return text('time.string.pattern')
  if (!slot.availableUserNumber) return text('availableUserNumber.number.empty')
  return hasCapacity(slot) ? undefined : text('availableUserNumber.number.invalid')
}

/** A row of a day speaks of its faults once it has been left; a booked one only of the service's. */
export function dayRowFaults(slot: Slot): SlotFaults {
  const own = slot.typing ? ownFaults(slot, slot.currentUserNumber) : {}
  const speaks = slot.touched && !slot.currentUserNumber
  const message = (speaks && (own.message ?? whatIsLacking(slot))) || slot.serviceError
  return {
    message,
    isTimeWrong: !!message,
    isCapacityWrong:
      own.isCapacityWrong || capacityOf(slot) < slot.currentUserNumber || (speaks && !hasCapacity(slot)),
  }
}

export const bulkRowFaults = (slot: Slot): SlotFaults => (slot.typing ? ownFaults(slot, 1) : {})

/** The day after a field of one of its rows was left: a complete row takes its place among the others. */
export function leaveSlot(slots: readonly Slot[], left: Slot) {
  const settled = {
    ...left,
    availableUserNumber: String(capacityOf(left) || ''),
    touched: true,
    typing: false,
  }
  const day = slots.map((slot) => (slot.key === left.key ? settled : slot))
  return settled.availableUserNumber && !ownFaults(left, left.currentUserNumber).message
    ? mergeSlots(day)
    : day
}
