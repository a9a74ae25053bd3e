import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { OwnerRow } from '#/components/items/SerialOwnerTable'
import { ownerRows } from './ownerRows'

const numbered = (...numbers: string[]) =>
  numbers.map((formattedSerialNumber) => fixture<OwnerRow & { serial: null }>({ formattedSerialNumber }))

test("the holder's serials come first, by their number, and none is listed twice", () => {
  const rows = ownerRows(
    numbered('#0012', '#3', 'A'),
    { id: 'me', displayName: null, avatar: null },
    numbered('#0020', '#0012', '#0001'),
  )
  expect(rows.map((row) => row && [row.formattedSerialNumber, row.user?.id])).toEqual([
    ['A', 'me'],
    ['#3', 'me'],
    ['#0012', 'me'],
    ['#0020', undefined],
    null,
    ['#0001', undefined],
  ])
})
