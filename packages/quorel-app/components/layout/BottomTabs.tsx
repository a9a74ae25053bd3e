import BottomNavigation from '@mui/material/BottomNavigation'
import BottomNavigationAction from '@mui/material/BottomNavigationAction'
import type { SyntheticEvent } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useCurrentArtist } from '#/shell/data/sharedValues'
import { openLink } from '#/shell/navigation/openLink'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useLoginGate } from '../login/loginGate'
import { artistTabTable, globalTabTable, type Tab, type TabCounters } from './tabs'

export type TabBarProps = TabCounters & { tabKeys?: readonly string[]; defaultTab?: string }

type BarProps = TabCounters & {
  table: Record<string, Tab>
  tabKeys: readonly string[]
  selected?: string
}

function TabBar({ table, tabKeys, selected, ...counters }: BarProps) {
  const { t } = useTranslator()
  const { router } = useRouteNavigation()
  const { handleLoginModal } = useLoginGate()
  const artist = useCurrentArtist()
  const artistId = router.query.artistId || runtimeConfig.artistId
  const profileLink = artist?.appLinks?.find((link) => link?.type === 'bottomTab:profile')?.link
  const tabs = tabKeys.filter((key) => table[key] && (table[key].path || profileLink))

  return (
    <BottomNavigation
      component="nav"
      showLabels
      value={selected ?? false}
      sx={{ bgcolor: 'grey.50', justifyContent: 'center', height: 56 }}
    >
      {tabs.map((key) => {
        const { label, iconOnly, path, only, icon } = table[key]!
        const open = path ? undefined : () => openLink(profileLink, { presentationStyle: 'popover' })
        return (
          <BottomNavigationAction
            key={key}
            value={key}
            {...(path && { href: path(artistId) })}
            aria-current={key === selected ? 'page' : undefined}
            onClick={
              only ? (event: SyntheticEvent) => handleLoginModal(open, only === 'anyUser')(event) : open
            }
            label={iconOnly ? undefined : t(label)}
            aria-label={iconOnly ? t(label) : undefined}
            icon={icon({ ...counters, artist, selected: key === selected })}
            sx={{ maxWidth: 600 / tabs.length, flex: 1, px: 0 }}
          />
        )
      })}
    </BottomNavigation>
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
