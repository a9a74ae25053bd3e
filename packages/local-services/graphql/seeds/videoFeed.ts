import { postThumbnail } from '../pictures/drawPicture.ts'
import type { Store } from '../store.ts'
import { artistSeeds } from './artists.ts'
import { at, image, inDays, media, range } from './make.ts'

const { id: artistId, key, scene, motifs } = artistSeeds[4]!

/** A category of 35 videos, of which the fifth is for members. */
export function seedVideoFeed(store: Store) {
  const category = {
    id: `${key}-category-videos`,
    name: 'メイキング',
    description: '制作の様子を動画でお届けします',
    createdAt: inDays(-90),
    updatedAt: inDays(-40),
  }
  store.get('Artist', artistId)!.postCategory!.categories!.push(category)
  for (const index of range(35)) {
    const id = `feed-${index + 1}`
    const { uri } = image({ scene, format: 'card', key: id })
    store.insert('Post', {
      ...store.get('Post', `${key}-post-1`)!,
      id,
      content: `「${at(motifs, index)}」のメイキング その${index + 1}`,
      resourceType: 'video',
      isPremium: index === 4,
      planId: null,
      categoryId: category.id,
      category: { ...category },
      likeCount: 9,
      publishedAt: inDays(-40 - index),
      createdAt: inDays(-40 - index),
      resources: [],
      resource: { uri: media('film.webm').uri, videoId: null },
      videoThumbnail: postThumbnail(uri),
      imageThumbnail: null,
    })
  }
}
