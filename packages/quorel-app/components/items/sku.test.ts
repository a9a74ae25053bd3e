import { expect, test } from 'vitest'
import { itemInformationPath, ownedItemPath } from './itemPaths'
import {
  applySkuToItem,
  applySkuToOwnedItem,
  expandCartEntriesBySku,
  expandOwnedItemEdgesBySku,
  expandOwnedItemsBySku,
  fromSkuUrlId,
  getSkuAwarePrice,
  toSkuUrlId,
} from './sku'

const a = { id: 'a:1', price: 1200, thumbnail: { mediumUri: 'a.png' } }
const b = { id: 'b:2-x', price: null, thumbnail: null }
// Its form in an address doesn't read back.
const c = { id: 'c-3:y', price: 0, thumbnail: { mediumUri: null } }
const item = {
  id: 'item',
  price: 1000,
  sku: a as typeof a | typeof b | typeof c,
  skuSettings: { units: [a, b, c] },
  thumbnail: { front: { uri: 'large.png', mediumUri: 'item.png' }, back: { uri: 'back.png' } },
}
const plain = { ...item, sku: null, skuSettings: null }
const copyOf = ({ id }: { id: string }) => ({ serial: { sku: { id } } })
const owned = { number: 3, item, serials: [b, a, a].map(copyOf) }

test.each([
  ['a:b:c', 'a-b:c', 'a:b:c'],
  ['x-y:z', 'x-y-z', 'x:y-z'],
  ['', '', ''],
])('the unit %j is %j in an address, which reads back as %j', (id, inAddress, readBack) => {
  expect(toSkuUrlId(id)).toBe(inAddress)
  expect(fromSkuUrlId(inAddress)).toBe(readBack)
})

test.each([
  ['a-1', a, 'a.png'],
  ['b-2-x', b, 'item.png'],
  ['b:2-x', b, 'item.png'],
  ['c-3-y', c, null],
  ['unknown', a, 'a.png'],
])('an item narrowed to %s shows that unit and its picture', (skuId, sku, mediumUri) => {
  expect(applySkuToItem(item, skuId)).toEqual({
    ...item,
    sku,
    thumbnail: { front: { uri: 'large.png', mediumUri }, back: { uri: 'back.png' } },
  })
  expect(item.thumbnail.front.mediumUri).toBe('item.png')
})

test('without a unit to choose, everything stays as it is', () => {
  expect(applySkuToItem(item, '')).toBe(item)
  expect(applySkuToItem(plain, 'a-1')).toBe(plain)
  expect(applySkuToOwnedItem(owned, undefined)).toBe(owned)
  expect(applySkuToOwnedItem(undefined, 'a-1')).toBeNull()
  expect(expandOwnedItemEdgesBySku(undefined)).toBeNull()
  expect(expandOwnedItemsBySku(null)).toEqual([])
  expect(expandCartEntriesBySku(undefined)).toBeNull()
})

test.each([
  ['a-1', 2],
  ['b:2-x', 1],
  ['c-3-y', 0],
])('a holding narrowed to %s counts %i copies', (skuId, number) => {
  const narrowed = applySkuToOwnedItem(owned, skuId)
  expect([narrowed?.number, narrowed?.serials.length]).toEqual([number, number])
})

test('a holding of one unit shows that unit, also where none is named', () => {
  expect(applySkuToOwnedItem({ ...owned, serials: [b, b].map(copyOf) }, undefined)?.item.sku).toBe(b)
})

test('holdings are listed unit by unit; only the pick-up keeps all serials and empty holdings', () => {
  const unitless = { ...plain, skuSettings: { units: [] } }
  const all = [owned, { number: 0, item: plain, serials: [] }, { number: 1, item: unitless, serials: [] }]
  const brief = (entry: (typeof all)[number]) => [entry.item.sku?.id, entry.number, entry.serials.length]
  const pageInfo = { hasNextPage: true }

  const list = expandOwnedItemEdgesBySku({ pageInfo, edges: all.map((node) => ({ node })) })
  expect(list?.pageInfo).toBe(pageInfo)
  expect(list?.edges.map(({ node }) => brief(node))).toEqual([
    [a.id, 2, 2],
    [b.id, 1, 1],
    [undefined, 1, 0],
  ])
  expect(expandOwnedItemsBySku(all).map(brief)).toEqual([
    [a.id, 2, 3],
    [b.id, 1, 3],
    [undefined, 0, 0],
    [undefined, 1, 0],
  ])
})

test('a cart has a line for each unit, at the price of the unit or else of the item', () => {
  const skus = [
    { count: 2, skuId: a.id, sku: a },
    { count: 1, skuId: b.id, sku: b },
    { count: 1, skuId: c.id, sku: c },
  ]
  const lines = expandCartEntriesBySku([
    { count: 4, totalPrice: 3400, item, skus },
    { count: 5, totalPrice: 5000, item: plain, skus: [] },
  ])
  expect(lines?.map((line) => [line.item?.sku?.id, line.count, line.totalPrice])).toEqual([
    [a.id, 2, 2400],
    [b.id, 1, 1000],
    [c.id, 1, 0],
    [undefined, 5, 5000],
  ])
})

test.each([
  [{ id: 'own', price: 1200 }, 1200, '1,200'],
  [{ id: 'none', price: null }, 500, '500'],
  [{ id: 'free', price: 0 }, 0, '0'],
])('an item of 500 as the unit %j costs %i', (sku, price, formattedPrice) => {
  expect(getSkuAwarePrice({ price: 500, sku })).toEqual({ price, formattedPrice })
})

test('a path names the unit only where there is one', () => {
  expect(ownedItemPath({ id: 'i', sku: a })).toBe('/ownedItems/i?skuId=a-1')
  expect(ownedItemPath({ id: 'i', sku: null }, 'u')).toBe('/userProfile/u/ownedItems/i')
  expect(itemInformationPath({ id: 'i', sku: a }, 'u')).toBe(
    '/userProfile/u/ownedItem/i/information?skuId=a-1',
  )
})
