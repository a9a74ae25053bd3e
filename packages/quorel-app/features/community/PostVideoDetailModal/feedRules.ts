import type { ArtistPostVideoFragment } from '#/api/fragments/posts.generated'
import type { PremiumAccess } from '#/components/memberships/premiumAccess'

export type FeedPost = ArtistPostVideoFragment

export type EntryFace = Exclude<PremiumAccess, 'open'> | 'player' | 'still'

/** What an entry shows, `distance` places from the current one. */
export function entryFace(access: PremiumAccess, distance: number): EntryFace {
  if (access !== 'open') return access
  return Math.abs(distance) <= 1 ? 'player' : 'still'
}

export const isNearEnd = (index: number, count: number) => index > count - 4
