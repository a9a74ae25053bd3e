import type { Store } from '../store.ts'
import { artistSeeds, fanIds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays, unitId } from './make.ts'
import { seedCopies } from './mediaItems.ts'

const artist = artistSeeds[4]!
const [, staged = '', papered = ''] = fanIds

/** One fan with a full stage and every kind of holding, and one with a wallpaper alone. */
export function seedOtherFans(store: Store) {
  const give = (userId: string, itemId: string, number: number, skuId?: string) => {
    const item = store.get('Item', itemId)!
    issueSerial(store, item, userId, number, skuId, inDays(0))
    return item
  }
  const shirt = store.get('Item', 'hinata-collection-1-item-24')!

  seedCopies(store, { artist, id: 'shown-collection', title: 'アトリエの小品' }, [
    ['shown-free', 1, '朝の習作'],
    ['shown-protected', 9, '夜の習作'],
  ])
  for (const number of [1, 2]) give(staged, 'shown-free', number)
  store.marks.add(`protect ${staged} ${give(staged, 'shown-protected', 1).id}`)
  store.insert('Item', {
    ...structuredClone(shirt),
    id: 'shown-units',
    title: 'アトリエTシャツ',
    issuedArtistId: artist.id,
    collectionId: 'shown-collection',
    collectionOrder: 3,
    publishedAt: inDays(-120),
    skuSettings: {
      ...shirt.skuSettings,
      units: shirt.skuSettings?.units?.map((unit, index) => ({
        ...unit,
        id: unitId('shown-units', index + 1),
      })),
    },
  })
  for (const [copy, size] of [1, 2, 2].entries())
    give(staged, 'shown-units', copy + 1, unitId('shown-units', size))

  store.get('User', staged)!.customProfile = {
    avatarItem: give(staged, 'profile-avatar-protected', 2),
    wallpaperItem: give(staged, 'profile-wallpaper-1', 2),
  }
  store.get('User', papered)!.customProfile = {
    avatarItem: null,
    wallpaperItem: give(papered, 'profile-wallpaper-2', 2),
  }
}
