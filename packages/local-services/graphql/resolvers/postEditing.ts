/*
 * Lets an artist write, schedule and edit posts and keep the categories they are sorted into. The
 * mutations start from the current artist and check what was sent before they store it, so a
 * refusal leaves the data as it was. Categories live in a list on the artist, while a post holds
 * nothing but a `categoryId`; removing a category therefore has to touch both. A post with a
 * future time is stored as 'scheduled' and changes state when `publishDuePosts` next runs after
 * that time.
 */
import { randomUUID } from 'node:crypto'
import type { CreatePostInput, UpdatePostInput } from '../../../quorel-app/schema/types.generated.ts'
import { addressOfUpload } from '../../storage/uploads.ts'
import { words, wrongField } from '../failures.ts'
import { artistSeeds } from '../seeds/artists.ts'
import { image } from '../seeds/make.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { assignSent, missing } from './shared.ts'

type Artist = Row<'Artist'>

/**
 * The artist may be undefined, as `Post.category` passes on whatever the store finds; both that
 * and an artist without categories give an empty list.
 */
const categoriesOf = (artist?: Artist) => artist?.postCategory?.categories ?? []

/** Runs before every request, in place of a timer. */
export function publishDuePosts(store: Store) {
  // A post whose time is this very millisecond is already due.
  for (const post of store.all('Post'))
    if (post.status === 'scheduled' && post.publishedAt! <= Date.now()) post.status = 'published'
}

function checkPost({ content, categoryId, planId }: UpdatePostInput, artist: Artist) {
  const { plans, products } = artist.subscription ?? {}
  // Plans sit in two places, on the subscription itself and inside its products. Both go into one
  // list, so a `planId` from either is accepted.
  const allPlans = [...(plans ?? []), ...(products ?? []).flatMap((product) => product.plans ?? [])]
  // An empty text is refused even when the post carries media. `length` counts UTF-16 units, so
  // many emoji count as two or more.
  if (!content || content.length > 10_000)
    throw wrongField(
      words('本文は1〜10000文字で入力してください。', 'Please enter a text of 1 to 10,000 characters.'),
      'content',
    )
  // A null or empty id means "no category" and skips the check; the same goes for the plan below.
  if (categoryId && !categoriesOf(artist).some(({ id }) => id === categoryId))
    throw wrongField(
      words('このカテゴリは削除されています。', 'This category has been deleted.'),
      'categoryId',
    )
  if (planId && !allPlans.some((plan) => plan.planId === planId))
    throw wrongField(words('このプランは見つかりません。', 'This plan does not exist.'), 'planId')
}

function uploaded(path: string | null | undefined, field: string) {
  // A path that was not sent and one without an address end in the same refusal, under the field
  // that the caller names.
  const uri = path && addressOfUpload(path)
  if (!uri)
    throw wrongField(
      words('アップロードされたファイルが見つかりません。', 'The uploaded file could not be found.'),
      field,
    )
  return { uri, videoId: null }
}

const thumbnail = (uri: string) => ({ uri, blurUri: uri })

function mediaOf({ resourceType, resource, resources }: CreatePostInput, artist: Artist) {
  if (resourceType === 'image') {
    // Ten pictures pass, eleven do not.
    if (!resources?.length || resources.length > 10)
      throw wrongField(words('画像は1〜10枚添付してください。', 'Please attach 1 to 10 images.'), 'resources')
    // One bad path refuses the whole post. The first picture also serves as the thumbnail, and the
    // length check above guarantees that there is one.
    const pictures = resources.map(({ tmpPath }) => uploaded(tmpPath, 'resources'))
    return { resources: pictures, imageThumbnail: thumbnail(pictures[0]!.uri) }
  }
  if (resourceType === 'sound') {
    if (!resource?.uri)
      throw wrongField(words('音声ファイルを添付してください。', 'Please attach an audio file.'), 'resource')
    return { resource: { uri: resource.uri, videoId: null } }
  }
  // A text post, or one without a type, adds nothing here, so the empty media members set in
  // `createPost` stand.
  if (resourceType !== 'video') return {}
  // A film known by its `videoId` needs no upload and returns before a still is made; its
  // `videoThumbnail` stays null.
  if (resource?.videoId) return { resource: { uri: null, videoId: resource.videoId } }
  // Nothing here cuts a still out of a film.
  const scene = artistSeeds.find(({ id }) => id === artist.id)?.scene ?? 'garden'
  const still = image({ scene, format: 'photo', key: String(Date.now()) })
  return { resource: uploaded(resource?.tmpPath, 'resource'), videoThumbnail: thumbnail(still.uri) }
}

/** Without a time, a post goes out now. */
function timing(publishedAt?: string | null) {
  const time = publishedAt ? Date.parse(publishedAt) : Date.now()
  // Without a time, `time` was read from the clock just before, so it is not in the future and the
  // post is published. A past time also gives 'published', but keeps its own date.
  return { publishedAt: time, status: time > Date.now() ? 'scheduled' : 'published' } as const
}

/**
 * Looks in this artist's own list alone, so the id of another artist's category counts as missing.
 */
function findCategory(artist: Artist, categoryId?: string | null) {
  const category = categoriesOf(artist).find(({ id }) => id === categoryId)
  if (!category) throw missing('Category')
  return category
}

/**
 * `ownId` is the category being renamed: it may keep its name without clashing with itself. A new
 * category passes none, so an equal name anywhere in the list is refused. The comparison is exact,
 * capitals included.
 */
function checkName(artist: Artist, name?: string | null, ownId?: string | null) {
  if (!name || name.length > 20)
    throw wrongField(
      words(
        'カテゴリ名は1〜20文字で入力してください。',
        'Please enter a category name of 1 to 20 characters.',
      ),
      'name',
    )
  if (categoriesOf(artist).some((other) => other.name === name && other.id !== ownId))
    throw wrongField(
      words('このカテゴリ名はすでに使われています。', 'This category name is already in use.'),
      'name',
    )
}

/**
 * Replaces the whole list on the artist; callers must pass every category that is to remain.
 */
function setCategories(artist: Artist, categories: ReturnType<typeof categoriesOf>) {
  artist.postCategory = { id: artist.id, categories }
  return { categories }
}

export const postEditing: Resolvers = {
  Post: {
    // Resolved on each read from the artist's present list, so a new category name shows on old
    // posts too.
    category: ({ artistId, categoryId }, _, { store }) =>
      categoriesOf(store.get('Artist', artistId)).find(({ id }) => id === categoryId) ?? null,
  },

  Mutation: {
    createPost(_, { inputs }, context) {
      const artist = currentArtist(context)
      checkPost(inputs, artist)
      // The order of the spreads matters: `mediaOf` must follow the null defaults to replace those
      // it has values for. Both calls finish before `insert` runs, so a bad upload stores no post.
      // A `publishedAt` sent without the status 'scheduled' is ignored.
      return context.store.insert('Post', {
        artistId: artist.id,
        content: inputs.content,
        resourceType: inputs.resourceType ?? 'text',
        categoryId: inputs.categoryId ?? null,
        isPremium: !!inputs.isPremium,
        planId: inputs.planId ?? null,
        createdAt: Date.now(),
        likeCount: 0,
        resource: null,
        resources: [],
        imageThumbnail: null,
        videoThumbnail: null,
        ...mediaOf(inputs, artist),
        ...timing(inputs.status === 'scheduled' ? inputs.publishedAt : null),
      })
    },
    // `publishedAt` is split off because it arrives as text while the row holds milliseconds;
    // `assignSent` must not copy it.
    updatePost(_, { postId, inputs: { publishedAt, ...inputs } }, context) {
      const artist = currentArtist(context)
      const post = context.store.get('Post', postId)
      // A post that does not exist and one of another artist give the same answer.
      if (post?.artistId !== artist.id) throw missing('Post')
      // The stored text stands in when none was sent, so an edit of the category alone passes the
      // check of the content.
      checkPost({ content: post.content, ...inputs }, artist)
      // The time of a published post is fixed, but sending back the same time is no change and
      // passes.
      if (post.status === 'published' && publishedAt && Date.parse(publishedAt) !== post.publishedAt)
        throw wrongField(
          words('このポストはすでに投稿されています。', 'This post has already been published.'),
          'publishedAt',
        )
      // Undefined leaves the schedule alone, while null publishes the post at once, since `timing`
      // then takes the present time.
      if (post.status === 'scheduled' && publishedAt !== undefined) Object.assign(post, timing(publishedAt))
      return assignSent(post, inputs)
    },
    artistCreatePostCategory(_, { inputs: { name, description } }, context) {
      const artist = currentArtist(context)
      checkName(artist, name)
      const category = { id: randomUUID(), name, description, createdAt: Date.now(), updatedAt: Date.now() }
      return setCategories(artist, [...categoriesOf(artist), category])
    },
    artistUpdatePostCategory(_, { inputs: { categoryId, ...texts } }, context) {
      const artist = currentArtist(context)
      const category = findCategory(artist, categoryId)
      checkName(artist, texts.name ?? category.name, categoryId)
      // `category` is the very object in the artist's list, so changing it in place is enough and
      // `setCategories` is not needed.
      assignSent(category, { ...texts, updatedAt: Date.now() })
      return { categories: categoriesOf(artist) }
    },
    artistRemovePostCategory(_, { inputs: { categoryId } }, context) {
      const artist = currentArtist(context)
      const category = findCategory(artist, categoryId)
      // Clears the id from the posts first, so that none keeps pointing to a category that is
      // gone.
      for (const post of context.store.all('Post')) if (post.categoryId === categoryId) post.categoryId = null
      return setCategories(
        artist,
        categoriesOf(artist).filter((other) => other !== category),
      )
    },
  },
}
