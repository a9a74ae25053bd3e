import { expect, test } from 'vitest'
import { formatBirthday, formatInJapan, fromJapan } from './japanTime'
import { onDevicesAbroad } from './onDevicesAbroad'

onDevicesAbroad(() =>
  test.each([
    // The clocks of New York and of Auckland change on some of these days, and skip an hour of them.
    ['2027/03/14', '2027-03-13T15:00:00.000Z'],
    ['2027/03/14 16:30', '2027-03-14T07:30:00.000Z'],
    ['2027/03/14 02:30', '2027-03-13T17:30:00.000Z'],
    ['2027/09/26 02:30', '2027-09-25T17:30:00.000Z'],
    ['2027/11/07 23:59', '2027-11-07T14:59:00.000Z'],
  ])('%s in Japan is one moment', (text, moment) => {
    expect(fromJapan(text).toISOString()).toBe(moment)
    expect(formatInJapan(Date.parse(moment), 'YYYY/MM/DD HH:mm').startsWith(text)).toBe(true)
  }),
)

test.each([
  ['Japan', '1998-04-11T15:00Z', '1998/04/12'],
  ["Japan's summer of 1950", '1950-05-31T14:00Z', '1950/06/01'],
  ['Auckland', '1998-01-11T11:00Z', '1998/01/12'],
  ['Hawaii', '1998-04-12T10:00Z', '1998/04/12'],
])('a birthday stored as the midnight of %s keeps its day', (_, time, day) =>
  expect(formatBirthday(Date.parse(time))).toBe(day),
)
