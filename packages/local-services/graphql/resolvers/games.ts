import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { commentsOn } from './comments.ts'
import { serialsOf } from './holdings.ts'
import { ifVisible, newest } from './shared.ts'

const followed = ({ store, viewer }: Context) =>
  new Set(store.filter('Follower', ({ userId }) => userId === viewer.id).map(({ artistId }) => artistId))

const takesPart = (userId: string, { id, artistId }: Row<'Ranking'>, store: Store) =>
  store.by('RankingUser', 'userId', userId).some(({ rankingId }) => rankingId === id) ||
  !!store.find('Follower', (follower) => follower.userId === userId && follower.artistId === artistId)

const missionsOf = (store: Store, matches: (mission: Row<'Mission'>) => unknown, types?: string[] | null) =>
  store
    .filter('Mission', (mission) => !!matches(mission) && (!types?.length || types.includes(mission.type!)))
    .sort(newest('createdAt'))

const period = (ranking: Row<'Ranking'>, type: string, store: Store) =>
  store.find('RankingPeriod', ({ rankingId, periodType }) => rankingId === ranking.id && periodType === type)

export const games: Resolvers = {
  Query: {
    gacha: (_, { id }, { store }) => store.get('Gacha', id) ?? null,
    gachas: (_, { artistId, pageInput }, { store }) =>
      page(
        store
          .filter(
            'Gacha',
            (gacha) => (!artistId || gacha.artistId === artistId) && (gacha.endAt ?? 0) > Date.now(),
          )
          .sort(newest('createdAt')),
        pageInput,
      ),
    gachaTicket: (_, { id }, { store }) => store.get('GachaTicket', id) ?? null,
    gachaTicketOrders: (_, { pageInput }, { store, viewer }) =>
      page(
        store.filter('GachaTicketOrder', ({ userId }) => userId === viewer.id).sort(newest('createdAt')),
        pageInput,
      ),

    mission: (_, { id }, context) =>
      ifVisible(context.store.get('Mission', id), ({ isPublished }) => isPublished, context),
    missionsWithFilteres: (_, { artistId, typeFilter, pageInput }, { store }) =>
      page(
        missionsOf(store, (mission) => mission.artistId === artistId && mission.isPublished, typeFilter),
        pageInput,
      ),
    artistMissions(_, { typeFilter, pageInput, orderBy }, context) {
      const artist = currentArtist(context)
      const found = missionsOf(context.store, (mission) => mission.artistId === artist.id, typeFilter)
      return page(orderBy === 'asc' ? found.reverse() : found, pageInput)
    },
    artistStepMissions: (_, { artistId, type, filter, pageInput }, { store, viewer }) =>
      page(
        viewer.id
          ? store.filter(
              'UserStepMission',
              (mission) =>
                mission.artistId === artistId &&
                (!type || mission.type === type) &&
                (!filter || mission.isAccomplished === (filter === 'accomplished')),
            )
          : [],
        pageInput,
      ),

    artistRankings: (_, { artistId }, { store }) =>
      store.find('Ranking', (ranking) => ranking.artistId === artistId) ?? null,
    organizationArtistRankings: (_, { userId, pageInput }, { store }) =>
      page(
        store.filter('Ranking', (ranking) => !userId || takesPart(userId, ranking, store)),
        pageInput,
      ),
  },

  Mission: {
    isAccomplished: (mission, _, { store, viewer }) =>
      store.marks.has(`accomplish ${viewer.id} ${mission.id}`),
    content: ({ content, artistId }, _, { viewer }) =>
      content && 'answer' in content && artistId !== viewer.id ? { ...content, answer: null } : content,
    commentCount: (mission, _, context) => commentsOn(mission.id, context).length,
    comments: (mission, { pageInput }, context) => page(commentsOn(mission.id, context), pageInput),
  },

  ItemCollectContentItem: {
    ownedCount: ({ itemId }, _, { store, viewer }) => serialsOf(store, itemId ?? '', viewer.id).length,
  },

  Ranking: {
    latestRankingPeriod: (ranking, { periodType }, { store }) =>
      period(ranking, periodType ?? 'monthly', store) ?? null,
  },

  RankingPeriod: {
    myRanking: ({ id }, { userId }, { store, viewer }) =>
      store.get('RankingUser', `${id}-${userId ?? viewer.id}`) ?? null,
    rankings: ({ id }, { pageInput }, { store }) =>
      page(
        store.filter('RankingUser', ({ periodId }) => periodId === id),
        pageInput,
      ),
  },

  RankingUser: {
    id: ({ userId }) => userId ?? '',
  },

  Organization: {
    missions: (_, { typeFilter, pageInput }, { store }) =>
      page(
        missionsOf(store, ({ isPublished }) => isPublished, typeFilter),
        pageInput,
      ),
    followArtistMissions(_, { typeFilter, pageInput }, context) {
      const artists = followed(context)
      return page(
        missionsOf(context.store, ({ artistId }) => artists.has(artistId), typeFilter),
        pageInput,
      )
    },
    followArtistGachas(_, { pageInput }, context) {
      const artists = followed(context)
      return page(
        context.store
          .filter('Gacha', ({ artistId, endAt }) => artists.has(artistId) && (endAt ?? 0) > Date.now())
          .sort(newest('createdAt')),
        pageInput,
      )
    },
  },
}
