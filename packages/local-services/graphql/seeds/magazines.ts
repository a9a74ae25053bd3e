import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { issueSerial } from './items.ts'
import { image, inDays, media, protectedMedia, range } from './make.ts'

type Item = Partial<Row<'Item'>>
type Story = [id: string, title: string, fields: Item, isOwned?: 'owned']

// The fan is no member here.
const artist = artistSeeds[3]!
const models = `${artist.key}-collection-1`

const pdf = (pageDirection: 'left' | 'right' | 'vertical' = 'right', name = 'magazine.pdf'): Item => ({
  resource: media(name),
  metadata: { ticket: null, wallpaper: null, merch: null, magazine: { pageType: 'pdf', pageDirection } },
})

const manga = (pages: number): Item => ({
  resource: null,
  resources: range(pages).map((index) => ({
    ...media(''),
    ...image({ scene: artist.scene, format: 'card', key: `manga-${index}`, page: index + 1 }),
  })),
  metadata: { ...pdf().metadata, magazine: { pageType: 'image', pageDirection: 'right' } },
})

// Every story that the fan lacks stands next to one that the fan can open.
const series: Story[] = [
  ['magazine-free', '第1話 はじめての窯', { price: 0, paymentType: null }],
  ['magazine-right', '第2話 夜明けの仕込み', pdf('right'), 'owned'],
  ['magazine-points', '第3話 ひみつの酵母', {}],
  ['magazine-cash', '第4話 雨の日のお客さま', { price: 1200, paymentType: 'cash' }],
  ['magazine-left', '第5話 森の配達', pdf('left'), 'owned'],
  ['magazine-members', '第6話 常連さんの朝', { isPremium: true }],
  ['magazine-sold-out', '第7話 幻のメロンパン', { issuedNumber: 50, purchasedNumber: 50 }],
  ['magazine-vertical', '第8話 屋根裏のレシピ', pdf('vertical'), 'owned'],
  ['magazine-stopped', '第9話 冬じたく', { salesStatus: 'stopped' }],
]

const specials: Story[] = [
  ['manga-short', 'こぐまの一日', manga(12), 'owned'],
  ['manga-long', 'こぐまの一年', manga(150), 'owned'],
  ['magazine-long', 'パン大全', pdf('left', 'magazine-long.pdf'), 'owned'],
  ['magazine-protected', '門外不出のレシピ', { resource: protectedMedia('magazine.webm') }, 'owned'],
  ['magazine-broken', '焦げたノート', pdf('left', 'broken.pdf'), 'owned'],
]

function seedCollection(store: Store, collectionId: string, title: string, stories: Story[]) {
  const publishedAt = inDays(-150)
  store.insert('Collection', {
    ...store.get('Collection', models)!,
    id: collectionId,
    title,
    createdAt: publishedAt,
    labels: [],
  })
  const model = store.find('Item', (item) => item.collectionId === models && item.type === 'magazine')!
  stories.forEach(([id, title, fields, isOwned], index) => {
    const cover = image({ scene: artist.scene, format: 'card', key: id, overlays: ['cover', 'card'] })
    const item = store.insert('Item', {
      ...structuredClone(model),
      id,
      title,
      collectionId,
      collectionOrder: index + 1,
      publishedAt,
      thumbnail: { ...model.thumbnail, front: { ...model.thumbnail?.front, ...cover } },
      price: 100,
      requiredPrepaidPoint: fields.price ?? 100,
      issuedNumber: null,
      purchaseLimitByUser: null,
      ...pdf(),
      ...fields,
    })
    if (isOwned) issueSerial(store, item, demoUids.fan, 1, undefined, inDays(-100))
  })
}

/** A series with a story for each way of getting one, and a magazine for each reader. */
export function seedMagazines(store: Store) {
  seedCollection(store, 'magazine-series', 'こぐまのパン屋ものがたり', series)
  seedCollection(store, 'magazine-specials', 'こぐまの別冊', specials)
}
