import type { FieldPolicy } from '@apollo/client/cache'
import type { StoreObject } from '@apollo/client/utilities'
import { pagedLists } from '#/schema/facts.generated'
import { pageInputPagination } from './pagination'

const list = (...keyArguments: string[]) => pageInputPagination(keyArguments)

/** Screens show pieces of these side by side: each is stored by itself, under all its arguments. */
const apart: FieldPolicy = {}

// The schema tells which arguments make another list. These differ from it.
const exceptions: Record<string, Record<string, FieldPolicy>> = {
  Organization: {
    missions: list(),
    followArtistGachas: apart,
    followArtistMissions: apart,
  },
  Query: {
    artistPreSales: apart,
    artistStepMissions: list('artistId', 'type'),
    organizationArtistRankings: apart,
  },
  User: {
    // Nothing pages it: joined to what was there, it would grow with every visit of the home.
    feeds: apart,
    organizationFollowees: apart,
    // The view of what may be resold is cut out of the one list of tickets.
    organizationPortfolios: pageInputPagination(['type'], (edge, args, readField) => {
      const option = args?.option as { resaleEnabled?: boolean } | undefined
      if (args?.type !== 'ticket' || !option?.resaleEnabled) return true
      const item = readField<StoreObject>('item', edge.node as StoreObject)
      return readField('isResaleAvailable', item) === true
    }),
  },
}

export const pagedFields = Object.fromEntries(
  Object.entries(pagedLists).map(([type, lists]) => [
    type,
    {
      ...Object.fromEntries(Object.entries(lists).map(([field, names]) => [field, list(...names)])),
      ...exceptions[type],
    },
  ]),
)
