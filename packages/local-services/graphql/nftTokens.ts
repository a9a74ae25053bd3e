import { createHash } from 'node:crypto'
import type { Store } from './store.ts'
import type { Row } from './types.ts'

type Serial = Row<'ItemSerial'>

const chainOf = (serial: Serial, store: Store) => store.get('Item', serial.itemId)?.nft?.chains?.[0]

/** Null for an item without chains, and until the serial is registered on its chain. */
export function tokenIdOf(serial: Serial, store: Store) {
  if (!chainOf(serial, store) || serial.isUnregistered) return null
  return BigInt(`0x${createHash('sha256').update(serial.id).digest('hex').slice(0, 24)}`).toString()
}

export const tokenOf = (serial: Serial, store: Store) => store.get('NftToken', `token-${serial.id}`) ?? null

export function addToken(
  serial: Serial,
  store: Store,
  order: Row<'NftToken'>['order'],
  createdAt = Date.now(),
) {
  const tokenId = tokenIdOf(serial, store)
  return store.insert('NftToken', {
    id: `token-${serial.id}`,
    status: 'processing',
    chain: chainOf(serial, store)?.chainName,
    createdAt,
    tokenId,
    tokenURI: `https://tokens.example.com/${tokenId}.json`,
    ownedByUserAddress: null,
    tokenDetailUri: null,
    metadata: { item: { itemId: serial.itemId, itemSerial: serial } },
    order,
  })
}

/** Stands for the chain: tokens whose time has come are completed, or fail. */
export function settleDueTokens(store: Store) {
  for (const token of store.filter('NftToken', ({ status }) => status === 'processing')) {
    const { order, chain, tokenId, metadata } = token
    const serial = metadata?.item?.itemSerial
    if (!order || !serial || order.dueAt > Date.now()) continue
    token.status = order.fails ? 'failed' : 'completed'
    if (order.fails) continue
    token.ownedByUserAddress = order.address
    token.tokenDetailUri = `https://tokens.example.com/${chain}/${tokenId}`
    serial.isNft = true
  }
}
