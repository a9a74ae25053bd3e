import { expect, test } from 'vitest'
import { nftState, shortTokenId } from './nftState'

test.each([
  [undefined, 'unregistered'],
  [{ tokenId: null, isNft: true }, 'unregistered'],
  [{ tokenId: '0', nftToken: null }, 'ready'],
  [{ tokenId: '1', isNft: true, nftToken: null }, 'completed'],
  [{ tokenId: '1', nftToken: { status: 'completed' } }, 'completed'],
  [{ tokenId: '1', isNft: false, nftToken: { status: 'failed' } }, 'failed'],
  [{ tokenId: null, nftToken: { status: 'processing' } }, 'processing'],
] as const)('%j is %s', (serial, state) => {
  expect(nftState(serial)).toBe(state)
})

test('a token id is cut from its ninth character on', () => {
  expect(['12345678', '123456789'].map(shortTokenId)).toEqual(['12345678', '12345...'])
})
