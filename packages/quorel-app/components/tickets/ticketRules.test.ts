import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import {
  type DayIndex,
  getTicketDisplayNumber,
  inSerialOrder,
  isAwaitingSeatAssignment,
  isTicketUsable,
  type SerialRow,
  serialRowOf,
  statusOf,
  summarizeTicketUsage,
  type TicketEntry,
  type TicketSerial,
} from './ticketRules'

type Serial = DeepPartial<TicketSerial>
type Status = NonNullable<Serial['ticketStatus']>

const fresh = { canUseTicket: true, isUsed: false }
const expired = { canUseTicket: false, isUsed: false, isExpired: true }
const used = (usedAt: number) => ({
  canUseTicket: false,
  isUsed: true,
  usedAt,
  formattedUsedAt: `at ${usedAt}`,
})
const usedOnFirstDay = (usedAt: number) => ({ ...fresh, throughTicket: [used(usedAt), { isUsed: false }] })
const entriesOf = (serials: Serial[]) => serials.map((serial) => fixture<TicketEntry>({ serial }))
const statusesOf = (statuses: Status[]) => entriesOf(statuses.map((ticketStatus) => ({ ticketStatus })))

test.each<[Status, DayIndex, boolean]>([
  [fresh, undefined, true],
  [used(1), undefined, false],
  [usedOnFirstDay(1), 0, false],
  [usedOnFirstDay(1), '1', true],
  [usedOnFirstDay(1), '', true],
  [{ ...usedOnFirstDay(1), isExpired: true }, 1, false],
])('%j on day %j is usable: %s', (status, day, usable) =>
  expect(isTicketUsable(statusOf(statusesOf([status])[0]!), day)).toBe(usable),
)

const seated = {
  formattedSerialNumber: '#1',
  formattedAssignedNumber: 'A-1',
  ticketStatus: { throughTicket: [{ seat: 'C12' }, { seat: 'F3' }, { seat: null }] },
}

test.each<[Serial, DayIndex, string]>([
  [seated, 0, 'C12'],
  [seated, '1', 'F3'],
  [seated, 2, 'A-1'],
  [seated, undefined, 'A-1'],
  [{ ...seated, formattedAssignedNumber: null }, 2, '#1'],
  [{}, 0, ''],
])('number %#', (serial, day, number) =>
  expect(getTicketDisplayNumber(fixture<TicketSerial>(serial), day)).toBe(number),
)

const unnumbered = { formattedAssignedNumber: null, ticketStatus: { throughTicket: [] } }

test.each<[string, Serial[], number, boolean]>([
  ['seat', [{ formattedAssignedNumber: 'A-1' }, unnumbered], 0, true],
  ['admission', [unnumbered], 0, false],
  ['seat', [], 0, false],
  ['seat', [{ ...seated, formattedAssignedNumber: null }], 1, false],
  ['seat', [seated], 2, true],
  ['seat', [seated], 3, false],
])('awaiting a seat %#', (type, serials, day, awaits) => {
  expect(isAwaitingSeatAssignment(type, entriesOf(serials), day)).toBe(awaits)
})

test.each<[string, Status[], DayIndex, [boolean, number, boolean, string?]]>([
  ['one fresh', [fresh], undefined, [false, 1, false]],
  ['one used', [used(5)], undefined, [true, 1, true, 'at 5']],
  ['one expired', [expired], undefined, [true, 1, false]],
  ['one of two left', [used(5), fresh], undefined, [false, 1, false, 'at 5']],
  ['all used', [used(5), used(9), used(7)], undefined, [true, 0, true, 'at 9']],
  ['all expired', [expired, expired], undefined, [true, 0, false]],
  ['used or expired', [used(5), expired], undefined, [true, 0, false, 'at 5']],
  ['a day that is used', [usedOnFirstDay(3), usedOnFirstDay(4)], 0, [true, 0, true, 'at 4']],
  ['the day after', [usedOnFirstDay(3), usedOnFirstDay(4)], 1, [false, 2, false]],
  ['an expired through ticket', [{ ...usedOnFirstDay(3), isExpired: true }], 1, [false, 1, false]],
])('the summary of %s', (_, statuses, day, [disabled, unusedCount, succeed, formattedUsedAt]) =>
  expect(summarizeTicketUsage(statusesOf(statuses), day)).toEqual({
    disabled,
    unusedCount,
    succeed,
    formattedUsedAt,
  }),
)

const received = { user: { id: 'friend' }, isExpired: true }
const [select, copy] = ['TicketShareSelect', 'TicketShareCopy'] as const

test.each<[Serial['ticketDistributionLink'], object, SerialRow]>([
  [received, { isDistributionOn: false }, { state: 'handedOn', opens: copy }],
  [received, { isUsed: true }, { state: 'handedOn' }],
  [received, { userId: 'friend' }, { state: 'received' }],
  [{ isExpired: true }, {}, { state: 'linkExpired', opens: select }],
  [{ isExpired: false }, {}, { state: 'distributing', opens: copy }],
  [{ isExpired: false }, { isUsed: true }, {}],
  [{ isExpired: false }, { isDistributionOn: false }, {}],
  [null, {}, { opens: select }],
])('a row with the link %j and %j', (ticketDistributionLink, facts, row) => {
  const usual = { userId: 'owner', isUsed: false, isDistributionOn: true }
  const serial = fixture<TicketSerial>({ owner: { id: 'owner' }, ticketDistributionLink })
  expect(serialRowOf(serial, { ...usual, ...facts })).toEqual(row)
})

test('serials sort as text', () => {
  const entries = ['9', '0010', '10', '0009'].map((formattedSerialNumber) =>
    fixture<TicketEntry>({ formattedSerialNumber }),
  )
  expect(inSerialOrder(entries).map((entry) => entry.formattedSerialNumber)).toEqual([
    '0009',
    '0010',
    '10',
    '9',
  ])
})
