import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { HeldItem } from '#/components/items/itemRecords'
import { chooseReader } from './chooseReader'
import { indexOfSliderValue, placeInRecord, placeToResume, sliderValueOf, tapStep } from './pages/pageRules'
import { pageAt, pageCountOf, secondBefore, secondOfPage } from './protected/pageSeconds'
import { checkItemCanView, type Story, storyNeighbours, storyStep } from './stories/storyRules'

const itemOf = (id: string, edges: { node: Story }[]) =>
  fixture<HeldItem>({ id, collection: { collectionItems: { edges } } })
const story = (item: DeepPartial<Story['item']> = {}, itemId = 'a') => fixture<Story>({ itemId, item })
const owned = (item?: DeepPartial<Story['item']>) =>
  fixture<Story>({ ...story(item), userItem: { id: 'held' } })

test.each<[string, DeepPartial<HeldItem>, string]>([
  [
    'encrypted pictures',
    { resource: { drm: { encryptingStatus: 'encrypted' } }, metadata: { magazine: { pageType: 'image' } } },
    'protected',
  ],
  ['pictures', { metadata: { magazine: { pageType: 'image' } } }, 'pictures'],
  ['a PDF with a protected cover', { isDrm: true, resource: { uri: 'a.pdf' } }, 'pdf'],
])('the reader of %s', (_, item, reader) => expect(chooseReader(fixture<HeldItem>(item))).toBe(reader))

test.each([
  ['a', undefined, 'b'],
  ['b', 'a', 'c'],
  ['c', 'b', undefined],
  ['elsewhere', undefined, undefined],
])('story %s stands between %s and %s', (id, prev, next) => {
  const edges = ['a', 'b', 'c'].map((itemId) => ({ node: story({}, itemId) }))
  const { prevItem, nextItem } = storyNeighbours(itemOf(id, edges))
  expect([prevItem?.itemId, nextItem?.itemId]).toEqual([prev, next])
})

test('a reader that sells nothing leads to owned stories alone', () => {
  const edges = [owned(), story({}, 'b'), story({ price: 100 }, 'c')].map((node) => ({ node }))
  const item = itemOf('b', edges)
  expect(storyNeighbours(item)).toMatchObject({ hasPrevItem: true, hasNextItem: true })
  expect(storyNeighbours(item, { ownedOnly: true })).toMatchObject({ hasPrevItem: true, hasNextItem: false })
})

test.each<[string, Story | undefined, boolean]>([
  ['none', undefined, false],
  ['an entry without its item', owned(null), false],
  [
    'owned, though stopped and sold out',
    owned({ salesStatus: 'stopped', issuedNumber: 5, purchasedNumber: 5 }),
    true,
  ],
  ["over the buyer's limit", story({ buyOverLimit: true }), false],
  ['stopped', story({ salesStatus: 'stopped' }), false],
  ['sold out', story({ issuedNumber: 5, purchasedNumber: 5 }), false],
  ['sold above its number', story({ issuedNumber: 5, purchasedNumber: 6 }), false],
  ['the last copy', story({ issuedNumber: 5, purchasedNumber: 4 }), true],
  ['unlimited', story({ issuedNumber: 0, purchasedNumber: 5 }), true],
])('whether a story opens: %s', (_, entry, opens) => expect(checkItemCanView(entry)).toBe(opens))

test.each<[string, Story, Parameters<typeof storyStep>[1], string]>([
  ['in the console', owned(), { isConsolePage: true }, 'preview'],
  ['owned', owned({ price: 100 }), { point: 0 }, 'read'],
  ['free', story({ price: null }), { point: 0 }, 'ask'],
  ['for cash', story({ price: 100, paymentType: 'cash' }), { point: 0 }, 'ask'],
  ['short of points', story({ price: 100 }), { point: 99 }, 'charge'],
  ['just enough points', story({ price: 100 }), { point: 100 }, 'ask'],
  ['without a balance', story({ price: 100 }), {}, 'ask'],
])("a story's button, %s", (_, entry, reader, step) => expect(storyStep(entry, reader)).toBe(step))

test.each([
  [0.2, true, -1],
  [0.3, true, 0],
  [0.3, false, -1],
  [0.7, true, 0],
  [0.7, false, 1],
  [0.8, true, 1],
  [-0.4, false, -1],
])('a tap at %d (phone: %s) moves by %d, and the other way from right to left', (share, isPhone, step) => {
  expect(tapStep(share, { isPhone, isRightToLeft: false })).toBe(step)
  expect(tapStep(share, { isPhone, isRightToLeft: true })).toBe(0 - step)
})

test.each([
  [false, 1, 0],
  [false, 10, 9],
  [true, 10, 0],
  [true, 1, 9],
])('slider from right to left: %s, value %d is index %d', (isRightToLeft, value, index) => {
  expect(indexOfSliderValue(value, 10, isRightToLeft)).toBe(index)
  expect(sliderValueOf(index, 10, isRightToLeft)).toBe(value)
})

test.each([
  ['pdf', { itemId: 'a', numPages: 11, activeIndex: 4, open: false }, 4],
  ['pictures', { itemId: 'a', numPages: 7, activeIndex: 0 }, 6],
  ['pictures', { itemId: 'a', numPages: 0 }, 0],
  ['pdf', { itemId: 'a', activeIndex: -3 }, 0],
  ['pdf', { itemId: 'a', activeIndex: 1.5 }, 0],
  ['pdf', { itemId: 'a' }, 0],
  ['pdf', { itemId: 'other', activeIndex: 4 }, undefined],
] as const)('a reader of %s with the record %j resumes at %s', (form, record, place) =>
  expect(placeToResume(form, record, 'a')).toBe(place),
)

test('each reader stores its place in the form that devices already hold', () => {
  expect(placeInRecord('pdf', 4, 11)).toEqual({ numPages: 11, activeIndex: 4 })
  expect(placeInRecord('pictures', 4, 13)).toEqual({ numPages: 5, activeIndex: 0 })
})

test.each([
  [22, 10],
  [23.9, 10],
  [24, 11],
  [1, 0],
  [Number.NaN, 0],
])('a film of %d s has %d pages', (duration, pages) => expect(pageCountOf(duration)).toBe(pages))

test.each([
  [0, 1],
  [3, 1],
  [19, 9],
  [22.2, 10],
  [23.9, 10],
])('second %d is on page %d of ten', (position, page) => expect(pageAt(position, 23.9)).toBe(page))

test.each([
  [5, 3],
  [21, 19],
  [22.2, 21],
])('a step back from second %d goes to %d', (position, second) => expect(secondBefore(position)).toBe(second))

test('a jump stays within the film', () => {
  expect([1, 10, 11].map((page) => secondOfPage(page, 22.5))).toEqual([3, 21, 22])
})
