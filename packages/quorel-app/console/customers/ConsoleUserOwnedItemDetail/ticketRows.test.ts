import { expect, test } from 'vitest'
import { ticketChanges, ticketRows } from './ticketRows'

const serial = (id: string, formattedAssignedNumber: string | null, seat: string | null, isUsed = false) => ({
  id,
  formattedSerialNumber: `#${id}`,
  serial: { formattedAssignedNumber, ticketStatus: { isUsed: false, throughTicket: [{ isUsed, seat }] } },
})
const owned = {
  item: { metadata: { ticket: { isThroughTicket: true } } },
  serials: [serial('1', 'A-1', 'Row 5', true), serial('2', 'A-2', null), serial('3', null, null)],
} as never

test.each([
  [undefined, ['A-1', 'A-2', '-'], ['A-1', 'A-2', '#3']],
  [0, ['Row 5', null, null], ['Row 5', 'A-2', '#3']],
])('day %s: every serial has a label, also without a seat or a number', (day, numbers, labels) => {
  const rows = ticketRows(owned, day)
  expect(rows.map(({ number }) => number)).toEqual(numbers)
  expect(rows.map(({ label }) => label)).toEqual(labels)
})

test.each([
  [['1'], [], []],
  [['1', '2'], ['2'], []],
  [[], [], ['1']],
  [['3', 'of another variant'], ['3'], ['1']],
])('ticking %j uses %j and frees %j', (selected, toUse, toUnuse) => {
  expect(ticketChanges(ticketRows(owned, 0), selected)).toEqual({ toUse, toUnuse })
})
