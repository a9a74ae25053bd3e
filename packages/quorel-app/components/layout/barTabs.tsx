import Avatar from '@mui/material/Avatar'
import Badge from '@mui/material/Badge'
import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { Icons } from 'quorel-ui'
import type { ComponentType, ReactNode } from 'react'
import type { ArtistBottomTabFragment } from '#/api/fragments/artists.generated'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'

/** What the signed-in user has waiting; the badges of the tab bars show it. */
export type TabCounters = {
  hasManagementTask?: boolean | null
  hasSettingTask?: boolean | null
  unreadNotificationCount?: number | null
  isLive?: boolean
}

type TabState = TabCounters & { artist?: ArtistBottomTabFragment | null; selected: boolean }

export type Tab = {
  /** Without a label the tab is a picture; its name is for screen readers alone. */
  label: CommonText
  iconOnly?: boolean
  /** None where the tab opens an outside link. */
  path?: (artistId: string) => string
  /** Who else is asked to log in first. */
  only?: 'signed' | 'anyUser'
  icon: (state: TabState) => ReactNode
}

type CommonText = TextKeys['common']

const plain = (Icon: ComponentType) => () => <Icon />

const atCorner = { '& .MuiBadge-badge': { top: 4, right: -2, bgcolor: 'like.tap', color: 'common.white' } }

const dotted = (Icon: ComponentType, waits: (state: TabState) => unknown) => (state: TabState) => (
  <Badge
    variant="dot"
    invisible={!waits(state)}
    sx={{ ...atCorner, '& .MuiBadge-dot': { width: 12, height: 12, borderRadius: '6px' } }}
  >
    <Icon />
  </Badge>
)

const to = (path: string) => () => generatePath(path)
const ofArtist = (path: string) => (artistId: string) => generatePath(path, { artistId })

export const globalTabTable: Record<string, Tab> = {
  home: { label: 'home', icon: plain(Icons.Home), path: to(routes.GlobalHome) },
  'campaign-events': {
    label: 'event',
    icon: plain(Icons.Event),
    path: to(routes.GlobalEvents),
    only: 'signed',
  },
  notifications: {
    label: 'notification',
    icon: dotted(Icons.Notice, ({ unreadNotificationCount }) => unreadNotificationCount),
    path: to(routes.Notifications),
    only: 'signed',
  },
  myProfile: {
    label: 'myProfile',
    icon: dotted(
      Icons.MyPage,
      ({ hasManagementTask, hasSettingTask }) => hasManagementTask || hasSettingTask,
    ),
    path: to(routes.MyProfile),
    only: 'signed',
  },
  myCollections: {
    label: 'myCollections',
    icon: plain(Icons.Collection),
    path: to(routes.GlobalCollections),
    only: 'signed',
  },
  artist: { label: 'artistSearch', icon: plain(Icons.Search), path: to(routes.GlobalArtist) },
  events: { label: 'event', icon: plain(Icons.TavrineEvent), path: to(routes.TavrineEvents) },
  pickup: {
    label: 'pickup',
    icon: plain(Icons.PickUp),
    path: to(routes.MyOwnedTicketsEventSelection),
    only: 'signed',
  },
}

function LiveAvatar({ artist, isLive, selected }: TabState) {
  const uri = artist?.avatar?.smallUri ?? undefined
  return (
    <Box sx={{ position: 'relative', width: 40, height: 40, opacity: selected ? 1 : 0.4 }}>
      {artist ? (
        <Avatar
          src={uri}
          alt=""
          sx={{ width: 40, height: 40, border: isLive ? 1 : 0, borderColor: 'like.tap' }}
        />
      ) : (
        <Skeleton variant="circular" width={40} height={40} />
      )}
      {isLive && (
        <Box
          component="span"
          sx={{
            position: 'absolute',
            bottom: -2,
            left: '50%',
            transform: 'translateX(-50%)',
            px: '4px',
            py: '2px',
            borderRadius: '2px',
            bgcolor: 'like.tap',
            color: 'common.white',
            typography: 'overline',
            lineHeight: 1,
          }}
        >
          LIVE
        </Box>
      )}
    </Box>
  )
}

export const artistTabTable: Record<string, Tab> = {
  home: { label: 'home', iconOnly: true, icon: LiveAvatar, path: ofArtist(routes.ArtistTop) },
  collections: {
    label: 'collection',
    icon: plain(Icons.Collection),
    path: ofArtist(routes.ArtistCollections),
  },
  gachas: { label: 'gacha', icon: plain(Icons.Gacha), path: ofArtist(routes.ArtistGachaDetailLatest) },
  missions: { label: 'mission', icon: plain(Icons.Mission), path: ofArtist(routes.ArtistMissions) },
  trade: { label: 'trade', icon: plain(Icons.Market), path: ofArtist(routes.ArtistTrade) },
  cart: { label: 'cart', icon: plain(Icons.Store), path: to(routes.StoreCartList), only: 'anyUser' },
  notifications: {
    label: 'notification',
    icon: plain(Icons.Notice),
    path: to(routes.Notifications),
    only: 'signed',
  },
  myProfile: {
    label: 'myProfile',
    icon: dotted(Icons.MyPage, ({ hasManagementTask }) => hasManagementTask),
    path: to(routes.MyProfile),
    only: 'signed',
  },
  posts: { label: 'post', icon: plain(Icons.Post), path: ofArtist(routes.ArtistPosts) },
  threads: {
    label: 'community',
    icon: ({ artist }) => (
      <Badge
        badgeContent={artist?.totalUnreadMentionCount ?? 0}
        sx={{
          ...atCorner,
          '& .MuiBadge-badge': {
            ...atCorner['& .MuiBadge-badge'],
            minWidth: 20,
            height: 20,
            fontSize: 9,
            fontWeight: 'bold',
          },
        }}
      >
        <Icons.Thread />
      </Badge>
    ),
    path: ofArtist(routes.ArtistThreads),
  },
  store: { label: 'store', icon: plain(Icons.Artist), path: ofArtist(routes.ArtistStore) },
  ownedItems: {
    label: 'ownedItems',
    icon: plain(Icons.OwnedItems),
    path: to(routes.MyOwnedItems),
    only: 'signed',
  },
  events: { label: 'event', icon: plain(Icons.TavrineEvent), path: to(routes.TavrineEvents) },
  postVideos: {
    label: 'postVideos',
    icon: () => <Icons.AudioPlay sx={{ width: 20, height: 20, my: '2px' }} />,
    path: ofArtist(routes.ArtistPostVideos),
  },
  gallery: { label: 'gallery', icon: plain(Icons.Gallery), path: ofArtist(routes.ArtistGallery) },
  artistProfile: { label: 'artistProfile', icon: plain(Icons.MyPage) },
}

/** Where the tenant's tabs lead, for any artist, without those that would ask this viewer to log in. */
export function tabPaths({ hasAccount, isSigned }: { hasAccount: boolean; isSigned: boolean }) {
  const allowed = { signed: isSigned, anyUser: hasAccount }
  return [
    ...runtimeConfig.artistTabs.map((key) => artistTabTable[key]),
    ...runtimeConfig.globalTabs.map((key) => globalTabTable[key]),
  ].flatMap((tab) => (tab?.path && (!tab.only || allowed[tab.only]) ? tab.path('any') : []))
}
