import { demoUids } from '../../accounts.ts'
import { page } from '../pages.ts'
import { artistSeeds } from '../seeds/artists.ts'
import { organizationBanners } from '../seeds/purchases.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { missing, newest, requireUser } from './shared.ts'

const notices = (store: Store, artistId: string | null) =>
  store
    .filter('OrganizationNotification', (notice) => notice.artistId === artistId)
    .sort(newest('publishedAt'))

const isPublished = ({ status }: { status?: string | null }) => status === 'published'

/** Gives a user, the demo fan unless named, a new and unread notification. */
export function notify({ userId = demoUids.fan, ...texts }: Partial<Row<'Notification'>>, store: Store) {
  const user = store.get('User', userId)
  if (!user) throw missing('User')
  user.unreadNotificationCount = (user.unreadNotificationCount ?? 0) + 1
  return store.insert('Notification', {
    title: '新しいお知らせ',
    body: '',
    link: null,
    ...texts,
    userId,
    date: Date.now(),
  })
}

export const organization: Resolvers = {
  Query: {
    organization: (_, __, { organizationId }) => ({
      __typename: 'Organization',
      id: organizationId,
      topDisplayArtistIds: artistSeeds.map(({ id }) => id),
      banners: organizationBanners(),
    }),
    organizationOfficialNotifications: (_, { pageInput }, { store }) =>
      page(notices(store, null), pageInput, isPublished),
    organizationOfficialNotification: (_, { id }, { store }) =>
      store.find('OrganizationNotification', (notice) => notice.id === id && isPublished(notice)) ?? null,
    organizationOfficialArtistNotifications: (_, { artistId, pageInput }, { store }) =>
      page(notices(store, artistId), pageInput, isPublished),
    artistOrganizationNotification(_, { id }, context) {
      const artist = currentArtist(context)
      const notice = context.store.get('OrganizationNotification', id)
      return notice?.artistId === artist.id ? notice : null
    },
    artistOrganizationOfficialNotifications(_, { status, pageInput }, context) {
      const found = notices(context.store, currentArtist(context).id)
      return page(
        found.filter((notice) => !status?.length || status.includes(notice.status!)),
        pageInput,
      )
    },
    shortLink: (_, { id }, { store }) => store.get('ShortLink', id) ?? null,
  },

  Organization: {
    notifications: (_, { pageInput }, { store, viewer }) =>
      page(
        store.filter('Notification', ({ userId }) => userId === viewer.id).sort(newest('date')),
        pageInput,
      ),
    notification: (_, { id }, { store, viewer }) =>
      store.find(
        'Notification',
        (notification) => notification.id === id && notification.userId === viewer.id,
      ) ?? null,
  },

  Mutation: {
    createShortLink: (_, { redirectUrl }, { store }) => store.insert('ShortLink', { redirectUrl }),
    updateLastNotificationReadAt(_, __, context) {
      requireUser(context).unreadNotificationCount = 0
      return 0
    },
  },
}
