import { expect, test } from 'vitest'
import { findOwn } from './claims'

const second = 1000
const at = (...seconds: number[]) => seconds.map((time) => ({ id: time, createdAt: 100_000 + time * second }))
/** An equal charge that was sent then, and answered so many seconds later. */
const equal = (from: number, lasted = 0.2) => ({
  from: 100_000 + from * second,
  to: 100_000 + (from + lasted) * second,
})

test.each<[string, number[], ReturnType<typeof equal>[], number | undefined]>([
  ['the only one since', [-60, 0.1], [], 0.1],
  ['none', [-60], [], undefined],
  ['that of an equal one a second before', [-0.9], [equal(-1)], undefined],
  ['that one and another', [-0.9, 0.1], [equal(-1)], 0.1],
  ['that of an equal one that was sent after it', [3], [equal(2.9)], undefined],
  ['that of one which overlapped, and still runs', [1], [equal(-2, 120)], undefined],
  ['both', [1, 2], [equal(-2, 120)], 2],
  ['its own, late, behind an answered one', [2.1, 30], [equal(2)], 30],
  ['those of a row of quick ones', [-8, -6, -4, -2], [equal(-8), equal(-6), equal(-4), equal(-2)], undefined],
  ['the same and one more', [-8, -6, -4, -2, 0.2], [equal(-8), equal(-6), equal(-4), equal(-2)], 0.2],
  ['nothing that came an hour later, as from another device', [3600], [], undefined],
  ['a last page, which lacks the first of the row', [-4, -2, 0.2], [equal(-90), equal(-4), equal(-2)], 0.2],
])('among equal entries, a charge has its own: %s', (_, entries, answered, own) =>
  expect(findOwn(at(...entries).reverse(), 100_000, answered)?.id).toBe(own),
)
