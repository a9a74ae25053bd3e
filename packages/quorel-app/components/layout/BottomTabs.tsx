import BottomNavigation from '@mui/material/BottomNavigation'
import BottomNavigationAction from '@mui/material/BottomNavigationAction'
import { createContext, memo, type SyntheticEvent, useContext, useMemo } from 'react'
import type { ArtistBottomTabFragment } from '#/api/fragments/artists.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentArtistVar, useCurrentArtist } from '#/shell/data/sharedValues'
import { appHistory } from '#/shell/navigation/history'
import { openLink } from '#/shell/navigation/openLink'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useLoginGate } from '../login/loginGate'
import { artistTabTable, globalTabTable, type Tab, type TabCounters } from './barTabs'

type TabBarProps = TabCounters & { tabKeys?: readonly string[]; defaultTab?: string }

type BarProps = TabCounters & {
  table: Record<string, Tab>
  tabKeys: readonly string[]
  selected?: string
}

export const tabBarHeight = 56

type ButtonProps = {
  tab: Tab
  href?: string
  /** The kit's bar compares it with its own, and sets `selected`. */
  value: string
  selected?: boolean
  count: number
}

const profileLinkOf = (artist: ArtistBottomTabFragment | null) =>
  artist?.appLinks?.find((link) => link?.type === 'bottomTab:profile')?.link

const IconState = createContext<TabCounters & { artist?: ArtistBottomTabFragment | null }>({})

// Counters and artist change with every answer: only the icons are drawn again for them.
const TabIcon = ({ tab, selected }: { tab: Tab; selected: boolean }) =>
  tab.icon({ ...useContext(IconState), selected })

// A change of tab draws two of them again, a change of the page none.
const TabButton = memo(function TabButton({ tab, href, count, selected = false }: ButtonProps) {
  const { t } = useTranslator()
  const { handleLoginModal } = useLoginGate()
  const { label, iconOnly, only } = tab
  const open = href
    ? undefined
    : () => openLink(profileLinkOf(currentArtistVar()), { presentationStyle: 'popover' })
  return (
    <BottomNavigationAction
      showLabel
      {...{ selected }}
      {...(href && { href })}
      aria-current={selected ? 'page' : undefined}
      onPointerDown={href && !selected ? () => appHistory.touch(href) : undefined}
      onClick={only ? (event: SyntheticEvent) => handleLoginModal(open, only === 'anyUser')(event) : open}
      label={iconOnly ? undefined : t(label)}
      aria-label={iconOnly ? t(label) : undefined}
      icon={<TabIcon tab={tab} selected={selected} />}
      sx={{ maxWidth: 600 / count, flex: 1, px: 0 }}
    />
  )
})

function TabBar({ table, tabKeys, selected, ...counters }: BarProps) {
  const { hasManagementTask, hasSettingTask, unreadNotificationCount, isLive } = counters
  const artistId = useRouteNavigation().router.query.artistId || runtimeConfig.artistId
  const artist = useCurrentArtist()
  const keys = tabKeys.filter((key) => table[key] && (table[key].path || profileLinkOf(artist)))
  const iconState = useMemo(
    () => ({ hasManagementTask, hasSettingTask, unreadNotificationCount, isLive, artist }),
    [hasManagementTask, hasSettingTask, unreadNotificationCount, isLive, artist],
  )
  return (
    <IconState value={iconState}>
      <BottomNavigation
        component="nav"
        value={selected ?? false}
        sx={{ bgcolor: 'grey.50', justifyContent: 'center', height: tabBarHeight }}
      >
        {keys.map((key) => (
          <TabButton
            key={key}
            tab={table[key]!}
            href={table[key]!.path?.(artistId)}
            value={key}
            count={keys.length}
          />
        ))}
      </BottomNavigation>
    </IconState>
  )
}

/** The tab whose key is the path's first segment; else the first one whose key the path contains. */
export function selectGlobalTab(tabKeys: readonly string[], pathname: string, tab?: string) {
  const first = pathname.split('/')[1]
  return (
    tabKeys.find((key) => key === first) ??
    tabKeys.find((key) => globalTabTable[key] && pathname.includes(key)) ??
    tab
  )
}

export const selectArtistTab = (pathname: string, standalone: boolean) =>
  pathname.split('/').filter(Boolean)[standalone ? 0 : 2]

export function GlobalBottomNavigation({
  tabKeys = runtimeConfig.globalTabs,
  defaultTab,
  ...counters
}: TabBarProps) {
  const { pathname, query } = useRouteNavigation().router
  const selected = selectGlobalTab(tabKeys, pathname, query.tab) ?? defaultTab
  return <TabBar {...counters} table={globalTabTable} tabKeys={tabKeys} selected={selected} />
}

export function ArtistBottomNavigation({
  tabKeys = runtimeConfig.artistTabs,
  defaultTab,
  ...counters
}: TabBarProps) {
  const { pathname } = useRouteNavigation().router
  const selected = selectArtistTab(pathname, runtimeConfig.applicationType === 'standalone') ?? defaultTab
  return <TabBar {...counters} table={artistTabTable} tabKeys={tabKeys} selected={selected} />
}
