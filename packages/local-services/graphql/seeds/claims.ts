import type { Store } from '../store.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays, unitId } from './make.ts'
import { type Copy, seedCopies } from './mediaItems.ts'

const picture = 1
const wallpaper = 6
const shirt = 8

const superRare: Copy[3] = ({ rarityIconImage }) => {
  const uri = rarityIconImage?.uri?.replace(/Rarity\w+/, 'RarityThree')
  return { rarity: { id: 'superrare', name: 'Super Rare' }, rarityIconImage: { uri, smallUri: uri } }
}

const ownUnits: Copy[3] = ({ skuSettings }) => {
  const units = skuSettings?.units?.map((unit, index) => ({ ...unit, id: unitId('code-shirt', index + 1) }))
  return { skuSettings: { ...skuSettings, units } }
}

const items: Copy[] = [
  ['code-card', picture, '会場限定カード', superRare],
  ['code-wallpaper', wallpaper, '来場記念の壁紙'],
  ['code-shirt', shirt, '来場記念Tシャツ', ownUnits],
]

const fresh = () => ({ authenticatedAt: null, expiredAt: inDays(30) })

const seals = {
  fresh,
  claimed: () => ({ authenticatedAt: inDays(-3), expiredAt: inDays(30) }),
  expired: () => ({ authenticatedAt: null, expiredAt: inDays(-1) }),
  spare: fresh,
}

/** Codes of each kind in each state, for items that the fan doesn't hold. */
export function seedClaims(store: Store, gachaTicketId: string) {
  seedCopies(store, { artist: artistSeeds[3]!, id: 'code-collection', title: '来場者特典' }, items)

  function itemCode(
    itemId: string,
    id: string,
    seal: ReturnType<typeof seals.claimed | typeof fresh>,
    skuId?: string,
  ) {
    const number = store.by('ItemSerial', 'itemId', itemId).length + 1
    const serial = issueSerial(store, store.get('Item', itemId)!, fanIds[5]!, number, skuId)
    const userId = seal.authenticatedAt ? serial.userId : null
    store.remove('ItemSerial', serial.id)
    store.insert('ItemSerial', { ...serial, id, userId, ownerId: userId, authentication: seal })
  }

  itemCode('code-shirt', 'second-unit', fresh(), unitId('code-shirt', 2))
  for (const [id, seal] of Object.entries(seals)) {
    itemCode('code-card', id, seal())
    store.insert('Serial', {
      id,
      gachaTicketId,
      issueCount: 3,
      createdAt: inDays(-7),
      updatedAt: inDays(-7),
      authentication: seal(),
    })
    store.insert('MultiItemSerial', {
      id,
      ...seal(),
      items: [
        { itemId: 'code-card', itemSkuId: null, count: 1 },
        { itemId: 'code-wallpaper', itemSkuId: null, count: 2 },
        { itemId: 'code-shirt', itemSkuId: unitId('code-shirt', 3), count: 1 },
      ],
    })
  }
}
