import { demoUids } from '../../accounts.ts'
import { addToken, settleDueTokens } from '../nftTokens.ts'
import type { Store } from '../store.ts'
import { artistSeeds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays } from './make.ts'
import { seedCopies } from './mediaItems.ts'

const address = '0x5a3c9e1f7b2d4c6e8a0f1b3d5c7e9a2b4d6f8c01'

/** The fan's serials 1 to 3 are ready; 4 to 7 are in each of the other states. */
export function seedNfts(store: Store) {
  const nft = { chains: [{ chainName: 'polygon', royalty: 10 }] }
  seedCopies(store, { artist: artistSeeds[4]!, id: 'nft-collection', title: 'デジタル原画' }, [
    ['nft-card', 1, 'はじまりの線', () => ({ nft })],
  ])
  const serial = (number: number) =>
    issueSerial(store, store.get('Item', 'nft-card')!, demoUids.fan, number, undefined, inDays(-170))
  const asked = inDays(-30)

  for (const number of [1, 2, 3]) serial(number)
  serial(4).isUnregistered = true
  addToken(serial(5), store, { address, fails: false, dueAt: Infinity })
  addToken(serial(6), store, { address, fails: false, dueAt: asked }, asked)
  addToken(serial(7), store, { address, fails: true, dueAt: asked }, asked)
  settleDueTokens(store)
}
