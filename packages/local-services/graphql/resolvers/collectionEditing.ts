/*
 * Lets artists create, change and remove their collections and put their items in or take them
 * out. Membership is kept on the item, as collectionId and collectionOrder, so removing a
 * collection has to release its items. Apart from creation, each mutation goes through
 * ownCollection, which reports another artist's collection as missing.
 */
import type { UpdateCollectionInput } from '../../../quorel-app/schema/types.generated.ts'
import { failure, refusal, words } from '../failures.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { collectionEntry, itemsOf } from './collections.ts'
import { ownItem } from './items.ts'
import { assignSent, missing } from './shared.ts'
import { uploadedImage } from './uploads.ts'

/**
 * Consulted only for a collection with nft; others take items of any type.
 */
const nftTypes: Row<'Item'>['type'][] = ['audio', 'video', 'magazine', 'wallpaper', 'avatar']

function ownCollection(id: string | null | undefined, context: Context) {
  const collection = context.store.get('Collection', id)
  if (collection?.artistId !== currentArtist(context).id) throw missing('Collection')
  return collection
}

/**
 * Creating and updating both pass through here, so an update must carry a title too, and a title
 * of spaces is refused.
 */
function toFields({ title, description, thumbnailPath, isPublishOnStore }: UpdateCollectionInput) {
  if (!title?.trim()) {
    const details = [
      {
        path: ['title'],
        type: 'string.empty',
        message: words('タイトルを入力してください。', 'Please enter a title.'),
      },
    ]
    throw failure('A title is required.', { details })
  }
  const thumbnail = thumbnailPath ? uploadedImage(thumbnailPath) : undefined
  return { title, description, thumbnail, isPublishOnStore }
}

export const collectionEditing: Resolvers = {
  Mutation: {
    // isPublishOnStore is set again after the spread, so a missing value is stored as false. nft
    // is read only here; toFields leaves it out, so an update doesn't change it.
    createCollection: (_, { inputs }, context) =>
      context.store.insert('Collection', {
        artistId: currentArtist(context).id,
        ...toFields(inputs ?? {}),
        isPublishOnStore: !!inputs?.isPublishOnStore,
        nft: inputs?.nft ?? null,
        status: 'published',
        createdAt: Date.now(),
        // The console compares whole minutes, and would call it unpublished during its first.
        startedAt: Date.now() - 60_000,
        endedAt: null,
        isEventPickup: false,
        labels: [],
      }),

    updateCollection: (_, { inputs }, context) =>
      assignSent(ownCollection(inputs?.id, context), toFields(inputs ?? {})),

    removeCollection(_, { id }, context) {
      const { store } = context
      const collection = ownCollection(id, context)
      // Refused before the first change, so the items of an NFT collection keep their place.
      if (collection.nft)
        throw refusal(
          'NFT_COLLECTION',
          words('NFTのコレクションは削除できません。', 'An NFT collection cannot be deleted.'),
        )
      // The items outlive the collection, so they are released first and can then join another.
      for (const item of itemsOf(id, store)) item.collectionId = null
      // Each viewer has their own row for the collection, so the rows are looked up by
      // collectionId.
      for (const seen of store.by('RecentlyViewedCollection', 'collectionId', id))
        store.remove('RecentlyViewedCollection', seen.id)
      // This row shares the collection's id, so no lookup is needed.
      store.remove('EventCollection', id)
      store.remove('Collection', id)
      return collection
    },

    addItemToCollection(_, { collectionId, itemId }, context) {
      const { nft } = ownCollection(collectionId, context)
      const item = ownItem(itemId, context)
      // An item is in one collection at most; it must be taken out before another can have it.
      if (item.collectionId)
        throw refusal(
          'ALREADY_EXISTS',
          words(
            'このアイテムはすでにコレクションに登録されています。',
            'This item is already in the collection.',
          ),
        )
      if (nft && !nftTypes.includes(item.type))
        throw refusal(
          'INVALID_ITEM_TYPE',
          words(
            'この種類のアイテムはNFTのコレクションに追加できません。',
            'Items of this type cannot be added to an NFT collection.',
          ),
        )
      // Counts on from the last order rather than from the number of items: after a removal that
      // leaves 1 and 3, the next is 4, where the number would give 3 again. The first item gets 1.
      const collectionOrder = (itemsOf(collectionId, context.store).at(-1)?.collectionOrder ?? 0) + 1
      // Outside NFT collections the last argument is null or undefined, which Object.assign skips,
      // so item.nft stays untouched.
      Object.assign(item, { collectionId, collectionOrder }, nft && { nft: { chains: nft.chains } })
      return collectionEntry(item, context)
    },

    removeItemFromCollection(_, { collectionId, itemId }, context) {
      const { nft } = ownCollection(collectionId, context)
      const item = ownItem(itemId, context)
      // Owning both isn't enough: the item must be in this very collection.
      if (item.collectionId !== collectionId) throw missing('Item')
      Object.assign(item, { collectionId: null }, nft && { nft: null })
      return collectionEntry(item, context)
    },
  },
}
