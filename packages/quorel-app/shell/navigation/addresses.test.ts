import { expect, it } from 'vitest'
import { generatePath, generateQueryPath, getRouteTable, routes } from './routes'
import { toAppPath } from './toAppPath'
import { toLinkedPath } from './toLinkedPath'

it.each([
  ['/wallet', '/wallet'],
  ['/wallet?tab=a b#top', '/wallet?tab=a%20b#top'],
  ['/artists/a1/../a2/home', '/artists/a2/home'],
  ['/%2F%2Fevil.example', '/%2F%2Fevil.example'],
  ['/login?redirectUri=//evil.example', '/login?redirectUri=//evil.example'],
  ['//evil.example', null],
  ['/\\evil.example', null],
  ['\\\\evil.example', null],
  ['/\t/evil.example', null],
  ['/.//evil.example', null],
  ['/a/..//evil.example', null],
  ['///evil.example', null],
  ['https://evil.example/wallet', null],
  ['http:/wallet', null],
  ['javascript:alert(1)', null],
  ['%2F%2Fevil.example', null],
  ['wallet', null],
  [' /wallet', null],
  ['', null],
  [null, null],
])('admits paths of the application only: %j', (text, path) => {
  expect(toAppPath(text)).toBe(path)
})

const hosts = ['app.example']

it.each([
  ['https://app.example/posts/p1?x=1#y', '/posts/p1'],
  ['example.fan.app://app.example/posts/p1', '/posts/p1'],
  ['https://app.example', '/'],
  ['https://evil.example/posts/p1', null],
  ['https://evil.example/app.example', null],
  ['https://app.example.evil.example/posts/p1', null],
  ['https://app.example@evil.example/posts/p1', null],
  ['https://app.example//evil.example', null],
  ['javascript:app.example', null],
  ['not an address', null],
])('opens links of the own hosts: %s', (url, path) => {
  expect(toLinkedPath(url, hosts)).toBe(path)
})

it('fills paths', () => {
  expect(generatePath(routes.GlobalEvents)).toBe('/campaign-events')
  expect(generatePath(routes.GlobalEvents, { tab: 'mission' })).toBe('/campaign-events/mission')
  expect(generatePath(routes.ArtistTop, { artistId: '#' })).toBe('/artists/%23/home')
  expect(generatePath(routes.ArtistTop, { artistId: 'a/../b' })).toBe('/artists/a%2F..%2Fb/home')
  expect(generateQueryPath(routes.OwnedItemDetail, { itemId: 'i1' }, { skuId: '' })).toBe('/ownedItems/i1')
  expect(generateQueryPath(routes.OwnedItemDetail, { itemId: 'i1' }, { skuId: 's 1', a: null, b: '2' })).toBe(
    '/ownedItems/i1?skuId=s+1&b=2',
  )
  expect(getRouteTable('standalone').ArtistTop).toEqual({ path: '/home', name: 'ホーム', guard: 'open' })
  expect(getRouteTable().ArtistTop.path).toBe('/artists/:artistId/home')
})
