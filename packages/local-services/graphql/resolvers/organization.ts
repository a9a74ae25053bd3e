import { demoUids } from '../../accounts.ts'
import { page } from '../pages.ts'
import { artistSeeds } from '../seeds/artists.ts'
import { organizationBanners } from '../seeds/purchases.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { assignSent, missing, newest, requireUser } from './shared.ts'

const notices = (store: Store, artistId: string | null) =>
  store
    .filter('OrganizationNotification', (notice) => notice.artistId === artistId)
    .sort(newest('publishedAt'))

const isPublished = ({ status }: { status?: string | null }) => status === 'published'

function ownNotice(id: string, context: Context) {
  const artist = currentArtist(context)
  const notice = context.store.get('OrganizationNotification', id)
  return notice?.artistId === artist.id && notice.status !== 'archived' ? notice : undefined
}

function changeNotice(id: string, fields: Partial<Row<'OrganizationNotification'>>, context: Context) {
  const notice = ownNotice(id, context)
  if (!notice) throw missing('Notice')
  return assignSent(notice, fields)
}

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
    artistOrganizationNotification: (_, { id }, context) => ownNotice(id, context) ?? null,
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
    artistCreateOrganizationNotification: (_, { inputs }, context) =>
      context.store.insert('OrganizationNotification', {
        artistId: currentArtist(context).id,
        title: inputs.title ?? '',
        body: inputs.body ?? null,
        link: inputs.link ?? null,
        status: inputs.status ?? 'published',
        createdAt: Date.now(),
        publishedAt: Date.now(),
      }),
    artistUpdateOrganizationNotification: (_, { id, inputs }, context) => changeNotice(id, inputs, context),
    artistArchiveOrganizationNotification: (_, { id }, context) =>
      changeNotice(id, { status: 'archived' }, context),
    createShortLink(_, { redirectUrl }, { store, origin }) {
      const link = store.insert('ShortLink', { redirectUrl, createdAt: Date.now() })
      return Object.assign(link, { shortLink: `${origin}/zoravit/${link.id}` })
    },
    updateLastNotificationReadAt(_, __, context) {
      requireUser(context).unreadNotificationCount = 0
      return 0
    },
  },
}
