import { expect, test } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { dayRowFaults, leaveSlot } from './slotRules'
import {
  addToDays,
  answerClashes,
  mergeSlots,
  newSlot,
  placeSlotErrors,
  refillDays,
  type Slot,
  seedDays,
  toPickupTimeInput,
} from './slots'

/** "time/capacity/booked", with blanks between rows. */
const rows = (text: string) =>
  text.split(' ').map((row) => {
    const [time, availableUserNumber, booked] = row.split('/')
    return newSlot({ time, availableUserNumber, currentUserNumber: Number(booked ?? 0) })
  })
const written = (slots: Slot[]) =>
  slots
    .map(({ time, availableUserNumber, currentUserNumber }) =>
      [time, availableUserNumber, ...(currentUserNumber ? [currentUserNumber] : [])].join('/'),
    )
    .join(' ')
const may = (day: number, hour: number) => new Date(Date.UTC(2030, 4, day, hour - 9))
const dayOf = (day: number, text: string) => ({ pickupDate: `2030/05/0${day}`, slots: rows(text) })

test.each([
  ['sorts, blanks last', '/ 12:00/1 09:30/2', 1, '09:30/2 12:00/1 /'],
  ['keeps the later of two at one time', '10:00/1 / 10:00/2 /', 2, '10:00/2 /'],
  ['hands bookings on to the row that stays', '10:00/5/3 10:00/9', 1, '10:00/9/3'],
  ['leaves a row without capacity where it is', '10:00/5/3 10:00/0', 1, '10:00/5/3 10:00/'],
  ['leaves a row with half a time where it is', '12:00/1 09:--/2', 1, '12:00/1 09:--/2'],
])('leaving a row %s', (_, before, left, after) => {
  const slots = rows(before)
  expect(written(leaveSlot(slots, slots[left]!))).toBe(after)
})

test('a bulk setting changes the ticked days alone, and keeps their bookings', () => {
  const days = addToDays(
    [dayOf(1, '10:00/5/3 /'), dayOf(2, '10:00/5')],
    ['2030/05/01'],
    rows('10:00/8 09:00/1'),
  )
  expect(days.map(({ slots }) => written(slots))).toEqual(['/ 09:00/1 10:00/8/3', '10:00/5'])
})

test('what others have stored meanwhile is taken over beside what was changed here', () => {
  const before = [dayOf(1, '10:00/5'), dayOf(2, '09:00/5 10:00/5 11:00/5 12:00/5')]
  const entered = [before[0]!, dayOf(2, '09:00/8 11:00/9 13:00/5')]
  const stored = [
    dayOf(1, '10:00/7'),
    dayOf(2, '09:00/6 10:00/5/1 11:00/5/2 12:00/5 14:00/5'),
    dayOf(3, '09:00/1'),
  ]
  const days = refillDays(entered, before, stored)
  expect(days.map(({ slots }) => written(slots))).toEqual([
    '10:00/7',
    '09:00/8 10:00/5/1 11:00/9/2 13:00/5 14:00/5',
    '09:00/1',
  ])
  expect(days[1]?.slots.filter(({ isAsked }) => isAsked).map(({ time }) => time)).toEqual(['09:00'])
  expect(answerClashes(answerClashes(days)!)).toBeUndefined()
})

test.each(['10:00/', '10:00/1e1', '10:00/0', '10:00/-1', '10:00/1.5', '/5', '24:00/5', '1-:--/5'])(
  'the row %s stops the save',
  (row) => expect(toPickupTimeInput([dayOf(1, `09:00/1 ${row}`)])).toBeUndefined(),
)

onDevicesAbroad(() => {
  test('each day of the event takes its slots, and those of a closed day are left out', () => {
    const stored = [may(1, 23), may(2, 10), may(3, 0)].map((time) => ({
      options: { time: time.getTime(), availableUserNumber: 5, currentUserNumber: 2 },
    }))
    const days = seedDays(['2030/05/01', '2030/05/03', '2030/05/04'], stored as never)
    expect(days.map(({ slots }) => written(slots))).toEqual(['23:00/5/2', '00:00/5/2', ''])
  })

  test('slots are sent in the order of their instants, without blank rows', () =>
    expect(toPickupTimeInput([dayOf(2, '09:00/1'), dayOf(1, '15:00/2/4 / 10:00/3')])).toEqual(
      (
        [
          [may(1, 10), 3],
          [may(1, 15), 2],
          [may(2, 9), 1],
        ] as const
      ).map(([time, availableUserNumber]) => ({
        options: { time: time.toISOString(), availableUserNumber },
      })),
    ))

  test("the service's error stays with its slot when the day is sorted, until the next refusal", () => {
    const failures = [may(1, 12), may(1, 20)].map((time) => ({
      errorCode: 'INVALID_DATE',
      userMessage: 'Late',
      pickupTime: time.toISOString(),
    }))
    const days = placeSlotErrors([dayOf(1, '12:00/1 09:00/1'), dayOf(2, '12:00/1')], failures)
    const errors = (of: typeof days) =>
      of.map(({ slots }) => mergeSlots(slots).map(({ serviceError }) => serviceError))
    expect(errors(days)).toEqual([[undefined, 'Late'], [undefined]])
    expect(errors(placeSlotErrors(days, [])).flat().filter(Boolean)).toEqual([])
  })
})

test.each([
  ['10:00/', {}, undefined, false],
  ['10:00/', { touched: true }, '対応可能人数を入力してください', true],
  ['10:00/0', { touched: true, typing: true }, '適切な対応可能人数を入力してください', true],
  ['/5', { touched: true }, '有効な時間を入力してください', false],
  ['25:00/5', { touched: true }, '時間は半角数字の形式で入力してください(例 12:00)', false],
  ['10:00/2/3', { touched: true }, undefined, true],
])('what the row %s says with %o', (row, marks, message, isCapacityWrong) => {
  const faults = dayRowFaults({ ...rows(row)[0]!, ...marks })
  expect([faults.message, !!faults.isCapacityWrong]).toEqual([message, isCapacityWrong])
})
