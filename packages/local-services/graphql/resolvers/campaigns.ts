/*
 * Ranks artists and fans by the scores kept on a campaign. No ranking is stored: each request sums
 * the scores afresh, sorts the sums and numbers them. The ranking query and the viewer's own place
 * in an organization's list rest on the same sums, and ownArtistId settles which artist stands for
 * a fan.
 */
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'

type Campaign = Row<'Campaign'>

const sides = {
  artist: { record: 'Artist', key: 'artistId', name: 'ArtistCampaignRanking' },
  user: { record: 'User', key: 'userId', name: 'UserCampaignRanking' },
} as const

/**
 * A missing endedAt counts as 0, so a campaign without an end is left out as expired.
 */
const isUnexpired = ({ endedAt }: Campaign) => (endedAt ?? 0) > Date.now()

/** Who stands where. With `artistId`, fans are ranked by what they have earned for that artist. */
function placesOf(campaign: Campaign, type: keyof typeof sides, store: Store, artistId?: string | null) {
  const { record, key } = sides[type]
  // Entrants start at 0, so an artist without points still has a place. Users appear only once
  // they have a score.
  const points = new Map(type === 'artist' ? campaign.entrantIds?.map((id) => [id, 0]) : [])
  for (const score of campaign.scores ?? [])
    if (type === 'artist' || !artistId || score.artistId === artistId)
      points.set(score[key], (points.get(score[key]) ?? 0) + score.point)
  // Equal points still get different ranks, in the order in which they entered the map: 50, 50 and
  // 30 become 1, 2 and 3.
  return [...points]
    .sort(([, one], [, other]) => other - one)
    .map(([id, point], index) => {
      // An id without a record keeps its rank and points, just without name and avatar.
      const { displayName, avatar } = store.get(record, id) ?? {}
      return { id, [key]: id, rank: index + 1, point, displayName, avatar }
    })
}

/** An artist's own place is theirs; a fan's is that of the artist whom they have earned most for. */
function ownArtistId({ scores = [] }: Campaign, ownId: string | null) {
  // filter makes a new array, so sorting leaves campaign.scores in its order.
  const own = scores.filter(({ userId }) => userId === ownId).sort((one, other) => other.point - one.point)
  // Without a score the id itself is kept, which fits a viewer who is an artist.
  return own[0]?.artistId ?? ownId
}

function ownPlace(campaign: Campaign, ownId: string | null, store: Store) {
  // A place among the users goes first, unless the campaign ranks artists only. Whoever has none
  // there is looked for among the artists.
  const asUser =
    campaign.rankingType !== 'artist' && placesOf(campaign, 'user', store).find(({ id }) => id === ownId)
  if (asUser) return { ...asUser, __typename: 'EntryCampaignUserMyRank' }
  const artistId = ownArtistId(campaign, ownId)
  const asArtist = placesOf(campaign, 'artist', store).find(({ id }) => id === artistId)
  return asArtist && { ...asArtist, __typename: 'EntryCampaignArtistMyRank' }
}

export const campaigns: Resolvers = {
  Query: {
    campaign: (_, { code }, { store }) => store.get('Campaign', code) ?? null,
    campaigns: (_, { excludeExpired, pageInput }, { store }) =>
      page(
        store.filter('Campaign', (campaign) => !excludeExpired || isUnexpired(campaign)),
        pageInput,
      ),
    campaignRanking(_, { inputs }, context) {
      const campaign = context.store.get('Campaign', inputs?.code)
      if (!campaign) return null
      const type = inputs?.type ?? 'artist'
      const artistId = inputs?.artistId
      const ranker = placesOf(campaign, type, context.store, artistId)
      // For artists, an artistId that was sent decides whose place is myRank; otherwise it is the
      // viewer's artist.
      const ownId =
        type === 'user' ? context.viewer.id : (artistId ?? ownArtistId(campaign, context.viewer.id))
      // The id includes artistId when there is one, so a fan ranking for one artist differs from
      // the overall one.
      return {
        __typename: sides[type].name,
        id: [campaign.id, type, artistId].filter(Boolean).join('-'),
        createdAt: Date.now(),
        ranker,
        myRank: ranker.find(({ id }) => id === ownId) ?? null,
      }
    },
  },

  Campaign: {
    isEntry: ({ entrantIds }, _, { viewer }) => !!entrantIds?.some((id) => id === viewer.id),
  },

  Organization: {
    campaigns: (_, { pageInput }, { store }) => page(store.filter('Campaign', isUnexpired), pageInput),
    // Where somebody has no place, the list has a gap.
    entryCampaignRankings: (_, { id }, { store, viewer }) =>
      store.filter('Campaign', isUnexpired).map((campaign) => {
        const myRank = ownPlace(campaign, id ?? viewer.id, store)
        return myRank ? { id: campaign.id, thumbnail: campaign.thumbnail, myRank } : null
      }),
  },
}
