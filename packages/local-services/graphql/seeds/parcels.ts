import type { Store } from '../store.ts'
import { fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { at, inDays, range, unitId } from './make.ts'

const names = ['佐藤 さくら', '鈴木 陸', '高橋 美緒', '田中 晴', '伊藤 結衣', '渡辺 颯太', '中村 杏']

const addresses = [
  { postalCode: '0600001', prefecture: '北海道', city: '札幌市中央区', line1: '北一条西2-1', line2: null },
  { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '神宮前4-5-6', line2: '青葉荘302' },
  { postalCode: '5300005', prefecture: '大阪府', city: '大阪市北区', line1: '中之島7-8', line2: null },
  { postalCode: '8100001', prefecture: '福岡県', city: '福岡市中央区', line1: '天神9-1', line2: '港ビル5階' },
]

/** The demo artist's parcels: every third is shipped, and the fourth lacks its city. */
export function seedParcels(store: Store) {
  const shirt = store.get('Item', 'hinata-collection-2-item-8')!
  for (const index of range(60)) {
    const userId = at(fanIds.slice(1), index)
    const serial = issueSerial(store, shirt, userId, 201 + index, unitId(shirt.id, (index % 4) + 1))
    const isShipped = index % 3 === 2
    store.insert('DeliveryItem', {
      id: `parcel-${index + 1}`,
      userId,
      itemId: shirt.id,
      serialId: serial.id,
      itemSerialId: serial.id,
      status: isShipped ? 'shipped' : 'arranging',
      appliedAt: inDays(-2 - index / 8),
      shippedAt: isShipped ? inDays(-1 - index / 8) : null,
      deliveryInfo: {
        fullName: at(names, index),
        phoneNumber: `0901234${5000 + index}`,
        address: { ...at(addresses, index), ...(index === 3 && { city: null }) },
      },
    })
  }
}
