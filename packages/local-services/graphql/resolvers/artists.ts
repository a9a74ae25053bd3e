import { addPasswordAccount, findByEmail } from '../../accounts.ts'
import { failure } from '../failures.ts'
import { page } from '../pages.ts'
import { newArtist, newUser } from '../seeds/artists.ts'
import type { Context, Resolvers } from '../types.ts'
import { currentLiveOf } from './broadcasts.ts'
import { assignSent, isBlocked, missing, newest, patronOf, requireUser } from './shared.ts'
import { uploadedImage } from './uploads.ts'
import { copyToAccount, hasAccountId, isFree, setNotification } from './users.ts'

export function currentArtist({ store, viewer }: Context) {
  const artist = viewer.role === 'artist' ? store.get('Artist', viewer.id) : undefined
  if (!artist) throw failure('Only the artist may do this.', { code: 'FORBIDDEN' })
  return artist
}

const noNetworks = { twitter: null, tiktok: null, instagram: null, facebook: null, youtube: null }

function setFollow(artistId: string, follows: boolean, context: Context) {
  const { id: userId } = requireUser(context)
  const artist = context.store.get('Artist', artistId)
  if (!artist) throw missing('Artist')
  const id = `${artistId}-${userId}`
  const known = context.store.get('Follower', id)
  if (!!known !== follows) {
    artist.followerCount = (artist.followerCount ?? 0) + (follows ? 1 : -1)
    if (!follows) context.store.remove('Follower', id)
  }
  const follower = { id, artistId, userId }
  return known ?? (follows ? context.store.insert('Follower', follower) : follower)
}

export const artists: Resolvers = {
  Query: {
    artist: (_, { id }, { store, viewer }) => store.get('Artist', id ?? viewer.id) ?? null,
  },

  Artist: {
    follower: (artist, _, { store, viewer }) => store.get('Follower', `${artist.id}-${viewer.id}`) ?? null,
    patron: (artist, _, context) => patronOf(artist.id, context) ?? null,
    isBlocked: (artist, _, context) => isBlocked(artist.id, context),
    patronCount: ({ id }, _, { store }) => store.filter('Patron', ({ artistId }) => artistId === id).length,
    totalPurchasedNumber: ({ id }, _, { store }) =>
      store
        .filter('Item', ({ issuedArtistId }) => issuedArtistId === id)
        .reduce((sum, { purchasedNumber }) => sum + (purchasedNumber ?? 0), 0),
    currentLive: (artist, _, context) => currentLiveOf(artist.id, context) ?? null,
    patrons: (artist, { filters, pageInput }, { store }) =>
      page(
        store
          .filter(
            'Patron',
            ({ artistId, subscription }) =>
              artistId === artist.id &&
              (!filters?.planIds?.length || filters.planIds.includes(subscription?.planId ?? '')),
          )
          .sort(newest('createdAt')),
        pageInput,
      ),
    posts: (artist, { pageInput, resourceType, resourceTypes, status, categoryId }, { store, viewer }) =>
      page(
        store
          .filter(
            'Post',
            (post) =>
              post.artistId === artist.id &&
              (status?.length && viewer.id === artist.id
                ? status.includes(post.status!)
                : post.status === 'published') &&
              (!resourceType || post.resourceType === resourceType) &&
              (!resourceTypes?.length || resourceTypes.includes(post.resourceType!)) &&
              (!categoryId || post.categoryId === categoryId),
          )
          .sort(newest('publishedAt')),
        pageInput,
      ),
  },

  Mutation: {
    follow: (_, { artistId }, context) => setFollow(artistId, true, context),
    unfollow: (_, { artistId }, context) => setFollow(artistId, false, context),
    signupAsArtist(_, { inputs }, { store, organizationId }) {
      const { email, password, accountId, displayName } = inputs
      if (!email || !password || findByEmail(email)) {
        throw failure('The address is taken.', { errorCode: 'ALREADY_EXISTS' })
      }
      const { uid } = addPasswordAccount(email, password, {
        displayName: displayName ?? '',
        claims: { orgs: { [organizationId]: { artist: true } } },
      })
      const user = store.insert('User', newUser(uid, displayName ?? '', email))
      return store.insert('Artist', newArtist({ ...user, accountId }))
    },
    artistUpdateArtistProfile(_, { inputs: { avatarPath, ...inputs } }, context) {
      const artist = currentArtist(context)
      if (inputs.accountId) isFree(hasAccountId(inputs.accountId, context, artist.id), 'accountId')
      if (avatarPath) artist.avatar = uploadedImage(avatarPath)
      return copyToAccount(assignSent(artist, inputs))
    },
    updateArtistProfileText: (_, { profileText }, context) =>
      assignSent(currentArtist(context), { profileText }),
    updateArtistSns: (_, { inputs }, context) =>
      assignSent(currentArtist(context), { sns: { ...noNetworks, ...inputs } }),
    updateArtistTextLink: (_, { inputs }, context) =>
      assignSent(currentArtist(context), { textLink: inputs.filter((link) => link) }),
    artistUpdateArtistBanners: (_, { inputs }, context) =>
      assignSent(currentArtist(context), {
        // The last one sent comes first.
        banners: inputs.banners?.toReversed().map(({ tmpPath, link }) => ({
          thumbnail: uploadedImage(tmpPath ?? ''),
          link,
        })),
      }),
    updateArtistNotificationSettings(_, { inputs }, context) {
      const artist = currentArtist(context)
      setNotification(artist.settings!.notifications as never, inputs)
      return artist
    },
  },
}
