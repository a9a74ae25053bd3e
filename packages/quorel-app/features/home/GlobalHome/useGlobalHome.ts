import { useEffect, useEffectEvent } from 'react'
import { useTabViewer } from '#/components/layout/useTabViewer'
import { createPageHook } from '#/components/page'
import { useLikeComment } from '#/components/posts/useLikeComment'
import { useLikePost } from '#/components/posts/useLikePost'
import { useMessage } from '#/i18n/messages'
import { itemsOf } from '#/shell/data/connection'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { setRedirectAfterLogin } from '#/shell/device/preferences'
import { useLocationChange } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { globalHomeQuery } from './globalHomeQuery'
import { useIdentifiedUser } from './useIdentifiedUser'
import { userTraits } from './userTraits'

const variables = globalHomeQuery.variables()

export const useGlobalHome = createPageHook(() => {
  const { user: account, reloadUser } = useAuth()
  const { showError } = useMessage()
  const query = useAudienceQuery(globalHomeQuery.signed, globalHomeQuery.guest, variables)
  const page = useLoaded(query)
  const { data, loading, error } = query
  const onLikePost = useLikePost()
  const onLikeComment = useLikeComment()
  const organization = data?.organization
  const user = data?.user ?? null
  const entryCampaignRankings = organization?.entryCampaignRankings ?? null

  useIdentifiedUser(
    account,
    userTraits(!!account?.isAnonymous, {
      patrons: user?.organizationPatrons,
      campaigns: entryCampaignRankings,
    }),
  )

  // A page that is left at once is still the one to come back to.
  useLocationChange(({ location }) => {
    setTimeout(() => void setRedirectAfterLogin(location.pathname), 300)
  })

  const refreshAccount = useEffectEvent(() => {
    if (account && !loading && !error) void reloadUser().catch(showError)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each answer
  useEffect(() => refreshAccount(), [loading])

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
