import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type NftState, nftState, type Serial, shortTokenId } from './nftState'

test.each<[Parameters<typeof fixture<Serial>>[0] | undefined, NftState]>([
  [undefined, 'unregistered'],
  [{ tokenId: null, isNft: true }, 'unregistered'],
  [{ tokenId: '0', nftToken: null }, 'ready'],
  [{ tokenId: '1', isNft: true, nftToken: null }, 'completed'],
  [{ tokenId: '1', nftToken: { status: 'completed' } }, 'completed'],
  [{ tokenId: '1', isNft: false, nftToken: { status: 'failed' } }, 'failed'],
  [{ tokenId: '1', isNft: true, nftToken: { status: 'processing' } }, 'processing'],
  [{ tokenId: null, nftToken: { status: 'processing' } }, 'processing'],
  [{ tokenId: null, nftToken: { status: 'a newer status' as 'failed' } }, 'processing'],
])('%j is %s', (serial, state) => {
  expect(nftState(serial && fixture<Serial>(serial))).toBe(state)
})

test('a token id is cut from its ninth character on', () => {
  expect(['12345678', '123456789'].map(shortTokenId)).toEqual(['12345678', '12345...'])
})
