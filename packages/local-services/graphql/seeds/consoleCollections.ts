import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { image, inDays } from './make.ts'

const nft = (salesType: 'user_activation' | 'nft_sales', royalty: number) => ({
  nft: { salesType, chains: [{ chainName: 'polygon', royalty }] },
})

const collections: [id: string, title: string, fields?: Partial<Row<'Collection'>>][] = [
  ['console-planned', '春の星座めぐり', { createdAt: inDays(-8), startedAt: inDays(14) }],
  ['console-ended', '夏の流星群ツアー', { endedAt: inDays(-30) }],
  ['console-empty', '未発表スケッチ集'],
  ['console-nft-activation', '月明かりの音源集', nft('user_activation', 10)],
  ['console-nft-sales', '一点ものの夜空', nft('nft_sales', 5)],
]

const items: [id: string, type: Row<'Item'>['type'], title: string, collectionId: string | null][] = [
  ['console-planned-item', 'image', '春の大三角 フォトカード', 'console-planned'],
  ['console-ended-item', 'image', 'ツアー最終日のフォトカード', 'console-ended'],
  ['console-loose-avatar', 'avatar', '星あかりのアバター', null],
  ['console-loose-magazine', 'magazine', '制作ノート 第1号', null],
  ['console-loose-merch', 'merch', '星座のトートバッグ', null],
]

/** The demo artist's collections in the states that only the console shows, and the types that no other loose item has. */
export function seedConsoleCollections(store: Store) {
  const model = store.get('Collection', 'hinata-collection-4')!
  collections.forEach(([id, title, fields], index) => {
    const createdAt = inDays(-400 - 10 * index)
    const thumbnail = image({ scene: 'night', format: 'wide', key: id })
    store.insert('Collection', { ...model, id, title, thumbnail, createdAt, startedAt: createdAt, ...fields })
  })
  items.forEach(([id, type, title, collectionId], index) => {
    const like = store.find(
      'Item',
      (item) => item.collectionId === 'hinata-collection-2' && item.type === type,
    )
    store.insert('Item', {
      ...structuredClone(like!),
      id,
      title,
      collectionId,
      skuSettings: null,
      nft: null,
      purchasedNumber: 0,
      isPublished: false,
      salesStatus: 'stopped',
      publishedAt: inDays(-150 - index),
    })
  })
}
