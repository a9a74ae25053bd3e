import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import { EventRow, GachaRow, MissionRow } from '#/components/cards/cardRows'
import { HomeListSection } from '#/components/cards/HomeListSection'
import { ThreadCard } from '#/components/cards/ThreadCard'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { LowerParts } from '#/components/layout/LowerParts'
import { OfficialNotices } from '#/components/notices/OfficialNotices'
import type { ViewProps } from '#/components/page'
import { PostCard } from '#/components/posts/PostCard'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isArtistNewPostsHidden } from '#/shell/config/tenantTraits'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistBanners } from './ArtistBanners'
import { ArtistHeader } from './ArtistHeader'
import { ArtistProfile } from './ArtistProfile'
import { BlockedArtist } from './BlockedArtist'
import { MembershipCard } from './MembershipCard'
import { hasActivePlan } from './membershipBenefit'
import { NewStoreItems } from './NewStoreItems'
import type { useArtistTop } from './useArtistTop'

type Props = ViewProps<typeof useArtistTop>

const { modules } = runtimeConfig

export function ArtistTopTemplate(props: Props) {
  const title = useRouteTitle()
  const { state } = props
  // Its frame takes colours and picture from the answer.
  if (state.page.status === 'loading') return null
  return (
    <PageState
      of={state.page}
      frame={(placeholder) => (
        <ArtistTabPage viewer={state} title={title}>
          {placeholder}
        </ArtistTabPage>
      )}
    >
      {(artist) => <ArtistHome {...props} artist={artist} />}
    </PageState>
  )
}

type Artist = NonNullable<Props['state']['artist']>

function ArtistHome({ artist, state, onUnBlock, ...actions }: Props & { artist: Artist }) {
  const { liveStream, isBlocked } = state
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
  const { artistId, artist, user, notifications, newPosts, newThreads, newMissions, newGachas } = state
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
      <EventRow title={t('newEventsLabel')} {...listOf(routes.ArtistEvents)} items={itemsOf(state.events)} />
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
      <MissionRow
        title={t('missionLabel')}
        {...listOf(routes.ArtistMissions)}
        items={newMissions}
        artistId={artistId}
      />
      <GachaRow
        title={t('gachaLabel')}
        {...listOf(routes.ArtistGachas)}
        items={newGachas}
        artistId={artistId}
      />
    </>
  )
}
