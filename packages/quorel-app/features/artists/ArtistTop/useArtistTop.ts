import { useEffect, useEffectEvent } from 'react'
import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { SalesStatus } from '#/api/enumerations/items'
import { MissionType } from '#/api/enumerations/missions'
import { createPageHook } from '#/components/page'
import { useLikePost } from '#/components/posts/useLikePost'
import { useShare } from '#/components/sharing/shareContent'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemsOf } from '#/shell/data/connection'
import { currentArtistVar } from '#/shell/data/sharedValues'
import { useAudienceQuery } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { setRedirectAfterLogin } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLocationChange, useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { isArtistOf } from '#/shell/session/user'
import {
  ArtistTopDocument,
  ArtistTopForGuestDocument,
  type ArtistTopQueryVariables,
} from './ArtistTop.generated'
import { useCurrentLive } from './useCurrentLive'
import { useFollow } from './useFollow'

const { applicationType, organizationId } = runtimeConfig
const isStandalone = applicationType === 'standalone'

const variablesFor = (artistId: string): ArtistTopQueryVariables => ({
  artistId,
  artistIdString: artistId,
  rankingArtistId: artistId,
  missionsTypeFilter: [MissionType.Quiz, MissionType.ItemCollect],
  artistThreadChannelsInput: { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } },
  filters: { isPublished: true, reviewStatus: 'accepted', salesStatus: SalesStatus.Active },
})

export const useArtistTop = createPageHook(() => {
  const { user: account, userClaims, reloadUser } = useAuth()
  const { showError } = useMessage()
  const { t } = useTranslator('artistTop')
  const { router } = useRouteNavigation()
  const artistId = router.query.artistId ?? runtimeConfig.artistId

  const query = useAudienceQuery(ArtistTopDocument, ArtistTopForGuestDocument, variablesFor(artistId))
  const page = useLoaded(query, (answer) => answer.artist)
  const { data, loading, error } = query
  const artist = data?.artist ?? null
  const user = data?.user ?? null
  const ranking = data?.artistRankings
  const liveStream = useCurrentLive(artistId)
  const onLikePost = useLikePost()
  const { onFollow, onUnfollow, followQuietly } = useFollow({ ...artist, id: artistId }, account?.uid)
  const sharePage = useShare(generatePath(routes.ArtistTop, { artistId }))

  useEffect(() => {
    if (artist) currentArtistVar(artist)
  }, [artist])

  // A page that is left at once is still the one to come back to.
  useLocationChange(({ location }) => {
    setTimeout(() => void setRedirectAfterLogin(location.pathname), 300)
  })

  const followOwnArtist = useEffectEvent(() => {
    if (account && isStandalone && runtimeConfig.artistId && !artist?.follower) void followQuietly()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each user
  useEffect(() => followOwnArtist(), [account?.uid])

  const refreshAccount = useEffectEvent(() => {
    if (account && isStandalone && !loading && !error) void reloadUser().catch(showError)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each answer
  useEffect(() => refreshAccount(), [loading])

  async function onClickShare() {
    const metaTitle = t('metaTitle', runtimeConfig.appName)
    const title = `${artist?.displayName ?? ''} | ${metaTitle}`
    await sharePage({ title, text: artist?.profileText || metaTitle }).catch(() => undefined)
  }

  return {
    state: {
      page,
      artistId,
      artist,
      newGachas: itemsOf(data?.gachas),
      newMissions: itemsOf(data?.missionsWithFilteres),
      newPosts: itemsOf(artist?.posts),
      newThreads: itemsOf(data?.artistThreadChannels),
      membership: artist?.subscription ?? null,
      banners: artist?.banners ?? [],
      events: data?.eventsByArtist ?? null,
      notifications: itemsOf(data?.organizationOfficialArtistNotifications).slice(0, 3),
      liveStream,
      myRanking: ranking?.status === 'active' ? ranking.latestRankingPeriod?.myRanking : undefined,
      hasMission:
        !!user && !!(data?.missionsWithFilteres?.edges?.length || data?.artistStepMissions?.edges?.length),
      isBlocked: !!artist?.isBlocked,
      user,
      isArtist: isArtistOf(organizationId, userClaims),
      memberArtists: user?.organizationPatrons ?? null,
      followArtists: user?.organizationFollowees ?? null,
    },
    actions: { onFollow, onUnfollow, onLikePost, onClickShare, onUnBlock: () => {} },
  }
})
