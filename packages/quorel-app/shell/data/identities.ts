import type { StoreObject } from '@apollo/client'
import type { FieldFunctionOptions } from '@apollo/client/cache'

type Identity = (field: (...path: string[]) => unknown) => unknown

const uri: Identity = (field) => field('uri')

/** Named after what is owned: one entry for each owner. */
const ownedBy =
  (...path: string[]): Identity =>
  (field) => {
    const owner = field(...path)
    return owner ? `${field('id')}-${owner}` : field('id')
  }

// Types that are told apart by something else than their id.
const identities: Record<string, Identity> = {
  UserItem: ownedBy('user', 'id'),
  UserCollection: ownedBy('userId'),
  Card: (field) => field('front', 'uri') ?? field('back', 'uri'),
  PrepaidPointBalance: (field) => field('prepaidPointId') ?? field('id'),
  CollectionThumbnail: (field) => uri(field) ?? field('id'),
  Resource: uri,
  Avatar: uri,
  ItemMetadataDetail: () => undefined,
  // Its id is what opens it.
  ShortLink: () => undefined,
  // Named after its collection, while each cart and order has its own amount.
  Fee: () => undefined,
  // May be named after the ticket, while each mission gives its own number.
  MissionRewardGachaTicket: () => undefined,
  // Named after its campaign, while each user has their own place.
  EntryCampaignRanking: () => undefined,
  // Named after its fan, who has a place in each period of each ranking.
  RankingUser: () => undefined,
  // May be named after its month, which each artist's ranking has.
  RankingPeriod: () => undefined,
  // May be named after its number, which each mission has.
  MissionStep: () => undefined,
}

/** The key under which the cache stores an object; without one it stays inside its owner. */
export function identifyCacheObject(
  object: Readonly<StoreObject>,
  { typename, readField }: { typename?: string; readField: FieldFunctionOptions['readField'] },
) {
  const type = typename ?? object.__typename
  if (!type) return undefined
  const field = (...path: string[]) =>
    path.reduce<unknown>(
      (from, fieldName) => from && readField({ fieldName, from: from as StoreObject }),
      object,
    )
  const identity = (identities[type] ?? ((read) => read('id')))(field)
  return identity === undefined || identity === null || identity === '' ? undefined : `${type}:${identity}`
}
