import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { activeRankings } from '#/components/profile/activeRankings'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { UserProfileDocument, type UserProfileQuery } from './UserProfile.generated'

function toProfile({
  user,
  organization,
  ownedUserCollections,
  organizationArtistRankings,
}: UserProfileQuery) {
  if (!user) return null
  const { avatarItem, wallpaperItem } = user.customProfile ?? {}
  return {
    user,
    isCustom: !!(avatarItem || wallpaperItem),
    rankings: organization?.entryCampaignRankings?.filter((entry) => entry !== null) ?? [],
    items: itemsOf(user.organizationPortfolios),
    collections: itemsOf(ownedUserCollections).filter((owned) => owned.collection && owned.itemOwnedCount),
    organizationArtistRankings: activeRankings(organizationArtistRankings).filter(
      ({ latestRankingPeriod }) => latestRankingPeriod,
    ),
  }
}

export type Profile = NonNullable<ReturnType<typeof toProfile>>

export const useUserProfile = createPageHook(() => {
  const { userId = '' } = useRouteNavigation().router.query
  const query = useQuery(UserProfileDocument, {
    variables: { id: userId, userId, pageInputCollection: { limit: 10 } },
  })
  return { state: { userId, profile: useLoaded(query, toProfile) }, actions: {} }
})
