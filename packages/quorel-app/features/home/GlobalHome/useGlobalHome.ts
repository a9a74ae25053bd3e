import { useHomeVisit } from '#/components/layout/useHomeVisit'
import { useTabViewer } from '#/components/layout/useTabViewer'
import { createPageHook } from '#/components/page'
import { useLikeComment } from '#/components/posts/useLikeComment'
import { useLikePost } from '#/components/posts/useLikePost'
import { itemsOf } from '#/shell/data/connection'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { useAuth } from '#/shell/session/useAuth'
import { globalHomeQuery } from './globalHomeQuery'
import { useIdentifiedUser } from './useIdentifiedUser'
import { userTraits } from './userTraits'

const variables = globalHomeQuery.variables()

export const useGlobalHome = createPageHook(() => {
  const { user: account } = useAuth()
  const query = useAudienceQuery(globalHomeQuery.signed, globalHomeQuery.guest, variables)
  const page = useLoaded(query)
  const { data, loading, error } = query
  const onLikePost = useLikePost()
  const onLikeComment = useLikeComment()
  const organization = data?.organization
  const user = data?.user ?? null
  const entryCampaignRankings = organization?.entryCampaignRankings?.filter((entry) => entry !== null) ?? null

  useIdentifiedUser(
    account,
    userTraits(!!account?.isAnonymous, {
      patrons: user?.organizationPatrons,
      campaigns: entryCampaignRankings,
    }),
  )

  useHomeVisit({ loading, error })

  return {
    state: {
      page,
      loading: page.status !== 'ready',
      user,
      isLoggedIn: !!account,
      viewer: useTabViewer(user),
      banners: organization?.banners ?? null,
      feeds: user?.feeds ?? null,
      prepaidPointBalance: data?.prepaidPointBalance ?? null,
      entryCampaignRankings,
      followArtistGachas: organization?.followArtistGachas ?? null,
      followArtistMissions: organization?.followArtistMissions ?? null,
      blockedUsers: user?.blockedUsers ?? [],
      topDisplayArtistIds: organization?.topDisplayArtistIds ?? null,
      notifications: itemsOf(data?.organizationOfficialNotifications).slice(0, 3),
      organizationArtistRankings: itemsOf(data?.organizationArtistRankings).filter(
        ({ status }) => status === 'active',
      ),
      events: data?.events ?? null,
    },
    actions: { onLikePost, onLikeComment },
  }
})
