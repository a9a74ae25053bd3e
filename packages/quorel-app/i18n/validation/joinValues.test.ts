import { expect, test } from 'vitest'
import { joinValues } from './joinValues'

const red = { id: 'r', name: 'Red', stock: 1 }
const blue = { id: 'b', name: 'Blue', stock: 2 }
const address = { city: 'Tokyo', line: '1-1' }

type Case = [
  title: string,
  before: object,
  mine: object,
  stored: object,
  joined: object,
  clashes?: string[],
  sent?: object,
]

test.each<Case>([
  ['other fields', { a: 1, b: 1 }, { a: '2', b: 1 }, { a: 1, b: 3 }, { a: '2', b: 3 }],
  ['the same field', { a: 1 }, { a: '2' }, { a: 3 }, { a: '2' }, ['a']],
  ['the same field alike', { a: 1 }, { a: '2' }, { a: 2 }, { a: '2' }],
  [
    'a field inside a group',
    { g: { a: 1, b: 1 } },
    { g: { a: 2, b: 1 } },
    { g: { a: 1, b: 3 } },
    { g: { a: 2, b: 3 } },
  ],
  [
    'two halves of one address',
    address,
    { ...address, line: '2-2' },
    { ...address, city: 'Osaka' },
    { ...address, line: '2-2' },
    ['city'],
  ],
  [
    'a row each: one renamed, one added',
    { rows: [red] },
    { rows: [{ ...red, name: 'Crimson' }] },
    { rows: [red, blue] },
    { rows: [{ ...red, name: 'Crimson' }, blue] },
  ],
  [
    'a row each, and both have added one',
    { rows: [red] },
    { rows: [{ name: 'Mine' }, red] },
    { rows: [{ ...red, stock: 5 }, blue] },
    { rows: [{ name: 'Mine' }, { ...red, stock: 5 }, blue] },
  ],
  [
    'two fields of one row',
    { rows: [red, blue] },
    { rows: [blue, { ...red, name: 'Crimson' }] },
    { rows: [{ ...red, stock: 5 }, blue] },
    { rows: [blue, { ...red, name: 'Crimson', stock: 5 }] },
    ['rows.1.stock'],
  ],
  [
    'a row that the other has removed',
    { rows: [red, blue] },
    { rows: [{ ...red, name: 'Crimson' }, blue] },
    { rows: [] },
    { rows: [{ ...red, id: undefined, name: 'Crimson' }] },
    ['rows.0.name'],
  ],
  [
    'a row that was removed here',
    { rows: [red, blue] },
    { rows: [] },
    { rows: [red, { ...blue, stock: 9 }] },
    { rows: [{ ...blue, stock: 9 }] },
    ['rows.0.name'],
  ],
  [
    'a list without ids',
    { d: ['1'] },
    { d: ['1', '2'] },
    { d: ['1', '3', '4'] },
    { d: ['1', '2', '3', '4'] },
  ],
  ['one slot each', { d: ['', ''] }, { d: ['1', ''] }, { d: ['', '2'] }, { d: ['1', '2'] }],
  ['the same slot', { d: ['', '', ''] }, { d: ['1', '', ''] }, { d: ['2', '', ''] }, { d: ['2', '1', ''] }],
  [
    'nothing of a file that was chosen in place of a link',
    { g: { link: '' } },
    { g: { path: 'tmp/1' } },
    { g: { link: '' } },
    { g: { path: 'tmp/1' } },
  ],
  ['a value taken back after a lost answer', { a: 1 }, { a: '1' }, { a: 2 }, { a: '1' }, [], { a: '2' }],
  [
    'a value that never arrived',
    { a: 1, b: 1 },
    { a: '2', b: 1 },
    { a: 1, b: 3 },
    { a: '2', b: 3 },
    [],
    { a: '2', b: 1 },
  ],
  [
    'a date that has arrived and was changed since',
    { a: null },
    { a: '2099/01/03 10:00' },
    { a: +new Date(2099, 0, 2, 10) },
    { a: '2099/01/03 10:00' },
    [],
    { a: '2099/01/02 10:00' },
  ],
  [
    'an upload that has arrived',
    { a: '' },
    { a: 'tmp/1' },
    { a: '/1.png' },
    { a: '/1.png' },
    [],
    { a: 'tmp/1' },
  ],
  [
    'a new row that has arrived',
    { rows: [red] },
    { rows: [red, { name: 'Green', stock: '3' }] },
    { rows: [red, { id: 'g', name: 'Blue', stock: 3 }] },
    { rows: [red, { id: 'g', name: 'Green', stock: '3' }] },
    [],
    { rows: [red, { name: 'Blue', stock: '3' }] },
  ],
])('two windows have changed %s', (_, before, mine, stored, joined, clashes = [], sent) => {
  const sides = { before, mine, stored, sent: sent ? [sent] : [] }
  expect(joinValues(sides, [['city', 'line']])).toEqual({ values: joined, clashes })
})
