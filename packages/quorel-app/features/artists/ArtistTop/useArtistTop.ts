import { useEffect, useEffectEvent } from 'react'
import { useArtistId, useArtistTab } from '#/components/layout/useArtistTab'
import { useHomeVisit } from '#/components/layout/useHomeVisit'
import { createPageHook } from '#/components/page'
import { useLikePost } from '#/components/posts/useLikePost'
import { useShare } from '#/components/sharing/shareContent'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useAuth } from '#/shell/session/useAuth'
import { useArtistTopQuery } from './useArtistTopQuery'
import { useCurrentLive } from './useCurrentLive'
import { useFollow } from './useFollow'

const isStandalone = runtimeConfig.applicationType === 'standalone'

export const useArtistTop = createPageHook(() => {
  const { user: account } = useAuth()
  const { t } = useTranslator('artistTop')
  const artistId = useArtistId()

  const { head, data, loading, error, isWaiting } = useArtistTopQuery(artistId)
  const page = useLoaded({ data: head, loading, error }, (answer) => answer.artist)
  const artist = head?.artist ?? null
  const user = head?.user ?? null
  const ranking = head?.artistRankings
  const liveStream = useCurrentLive(artistId, isWaiting)
  const onLikePost = useLikePost()
  const { onFollow, onUnfollow, followQuietly } = useFollow({ ...artist, id: artistId }, account?.uid)
  const sharePage = useShare(generatePath(routes.ArtistTop, { artistId }))

  useHomeVisit({ loading, error, refreshesAccount: isStandalone })

  const followOwnArtist = useEffectEvent(() => {
    if (account && isStandalone && runtimeConfig.artistId && !artist?.follower) void followQuietly()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each user
  useEffect(() => followOwnArtist(), [account?.uid])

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
      newPosts: itemsOf(data?.artist?.posts),
      newThreads: itemsOf(data?.artistThreadChannels),
      membership: artist?.subscription ?? null,
      banners: artist?.banners ?? [],
      events: data?.eventsByArtist ?? null,
      notifications: itemsOf(data?.organizationOfficialArtistNotifications).slice(0, 3),
      liveStream,
      myRanking: ranking?.status === 'active' ? ranking.latestRankingPeriod?.myRanking : undefined,
      hasMission:
        !!user && !!(head?.missionsWithFilteres?.edges?.length || head?.artistStepMissions?.edges?.length),
      isBlocked: !!artist?.isBlocked,
      user,
      tab: useArtistTab({ artist, user }),
    },
    actions: { onFollow, onUnfollow, onLikePost, onClickShare, onUnBlock: () => {} },
  }
})
