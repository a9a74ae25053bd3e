import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import { EventListCard } from '#/components/cards/EventListCard'
import { GachaCard } from '#/components/cards/GachaCard'
import { HomeListSection } from '#/components/cards/HomeListSection'
import { MissionCard } from '#/components/cards/MissionCard'
import { ThreadCard } from '#/components/cards/ThreadCard'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { LowerParts } from '#/components/LowerParts'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { OfficialNotices } from '#/components/OfficialNotices'
import { PostCard } from '#/components/posts/PostCard'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isArtistNewPostsHidden } from '#/shell/config/tenantTraits'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useAnalytics } from '#/shell/services/analytics'
import { ArtistBanners } from './ArtistBanners'
import { ArtistHeader } from './ArtistHeader'
import { ArtistProfile } from './ArtistProfile'
import { BlockedArtist } from './BlockedArtist'
import { MembershipCard } from './MembershipCard'
import { hasActivePlan } from './membershipBenefit'
import { NewStoreItems } from './NewStoreItems'
import type { useArtistTop } from './useArtistTop'

type Page = ReturnType<typeof useArtistTop>
type Props = { state: Page['state'] } & Page['actions']

const { modules, applicationKey } = runtimeConfig

export function ArtistTopTemplate({ state, onUnBlock, ...actions }: Props) {
  const { loading, artist, liveStream, isBlocked } = state
  if (loading) return null
  if (!artist) return <NotFoundPage />
  return (
    <ArtistTabPage viewer={state} artistName={artist.displayName} isLive={!!liveStream} safeArea={{ pt: 0 }}>
      {isBlocked ? (
        <BlockedArtist state={state} onUnBlock={onUnBlock} />
      ) : (
        <>
          <ArtistHeader state={state} {...actions} />
          <Stack spacing={8} sx={{ pt: 4, pb: 8 }}>
            <ArtistProfile artist={artist} onClickShare={actions.onClickShare} />
            <ArtistBanners banners={state.banners} user={state.user} />
            {modules.membership && hasActivePlan(state.membership) && <MembershipCard state={state} />}
            <LowerParts>
              <Lists state={state} onLikePost={actions.onLikePost} />
            </LowerParts>
          </Stack>
        </>
      )}
    </ArtistTabPage>
  )
}

function Lists({ state, onLikePost }: Pick<Props, 'state' | 'onLikePost'>) {
  const { t } = useTranslator('artistTop')
  const { analytics } = useAnalytics()
  const { artistId, artist, user, notifications, newPosts, newThreads, newMissions, newGachas } = state
  const events = itemsOf(state.events)
  const listOf = (path: string) => ({ trans: t('toList'), listHref: generatePath(path, { artistId }) })

  return (
    <>
      {!!notifications.length && (
        <OfficialNotices
          title={t('officialNotificationLabel')}
          notices={notifications}
          {...listOf(routes.ArtistOfficialInformation)}
        />
      )}
      {modules.event && !!events.length && (
        <HomeListSection
          title={t('newEventsLabel')}
          {...listOf(routes.ArtistEvents)}
          items={events}
          spacing={4}
          renderItem={(event) => (
            <Fade>
              <EventListCard event={event} sx={{ width: 315, height: 1 }} />
            </Fade>
          )}
        />
      )}
      {!isArtistNewPostsHidden() && !!newPosts.length && (
        <HomeListSection
          title={t('postLabel')}
          {...listOf(routes.ArtistPosts)}
          items={newPosts}
          renderItem={(post) => (
            <Fade>
              <PostCard
                post={post}
                sx={{ height: 356 }}
                isMembershipPersonalInformationRequired={user?.isMembershipPersonalInformationRequired}
                onLike={() => onLikePost(post.id, post.isLike, post.likeCount)}
              />
            </Fade>
          )}
        />
      )}
      {modules.thread && !!newThreads.length && (
        <HomeListSection
          title={t('communityLabel')}
          {...listOf(routes.ArtistThreads)}
          items={newThreads}
          renderItem={(thread) => (
            <ThreadCard
              thread={thread}
              width={315}
              hasPatron={!!artist?.patron}
              isShowModalPersonalInfoRequire={
                !!user?.isMembershipPersonalInformationRequired &&
                !!artist?.patron?.isPersonalInformationRequired
              }
            />
          )}
        />
      )}
      {modules.store && modules.item && <NewStoreItems artistId={artistId} />}
      {modules.mission && !!newMissions.length && (
        <HomeListSection
          title={t('missionLabel')}
          {...listOf(routes.ArtistMissions)}
          items={newMissions}
          renderItem={(mission) => (
            <Fade>
              <MissionCard
                mission={mission}
                artistId={artistId}
                onClick={() =>
                  analytics?.track('click_select', {
                    applicationKey,
                    artistId: mission.artist?.id,
                    missionId: mission.id,
                    type: mission.type,
                    name: 'missions',
                  })
                }
              />
            </Fade>
          )}
        />
      )}
      {modules.gacha && !!newGachas.length && (
        <HomeListSection
          title={t('gachaLabel')}
          {...listOf(routes.ArtistGachas)}
          items={newGachas}
          renderItem={(gacha) => (
            <Fade>
              <GachaCard gacha={gacha} artistId={artistId} />
            </Fade>
          )}
        />
      )}
    </>
  )
}
