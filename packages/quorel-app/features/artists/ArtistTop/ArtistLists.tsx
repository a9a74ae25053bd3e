import { Fade } from 'quorel-ui'
import { LowerParts } from '#/components/layout/LowerParts'
import { owesInformation } from '#/components/memberships/premiumAccess'
import { OfficialNotices } from '#/components/notices/OfficialNotices'
import type { ViewProps } from '#/components/page'
import { PostCard } from '#/components/posts/PostCard'
import { EventRow, GachaRow, MissionRow } from '#/components/sections/cardRows'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { ThreadCard } from '#/components/threads/ThreadCard'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isArtistNewPostsHidden } from '#/shell/config/tenantTraits'
import { itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { NewStoreItems, useNewStoreItems } from './NewStoreItems'
import type { useArtistTop } from './useArtistTop'

type Props = Pick<ViewProps<typeof useArtistTop>, 'state' | 'onLikePost'>

const { modules } = runtimeConfig

/** The rows below the first screen. */
export default function ArtistLists({ state, onLikePost }: Props) {
  const { t } = useTranslator('artistTop')
  const { artistId, artist, user, notifications, newPosts, newThreads, newMissions, newGachas } = state
  // Asked for and reported as the page opens, whatever of it is drawn.
  const storeItems = useNewStoreItems(artistId)
  const listOf = (path: string) => ({ trans: t('toList'), listHref: generatePath(path, { artistId }) })

  return (
    <LowerParts>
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
              isShowModalPersonalInfoRequire={owesInformation(artist?.patron, user)}
            />
          )}
        />
      )}
      {!!storeItems.items.length && <NewStoreItems {...storeItems} />}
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
    </LowerParts>
  )
}
