import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { BaseLayout, type BaseLayoutProps } from './BaseLayout'
import type { PageHeaderProps } from './PageHeader'
import { PageMeta } from './PageMeta'
import { SideMenuButton, type TabViewer } from './SideMenuButton'
import { backToArtistHome, useArtistId } from './useArtistTab'

type ArtistTabPageProps = Pick<BaseLayoutProps, 'children' | 'margin' | 'sx' | 'safeArea'> & {
  /** The route's artist unless given. */
  artistId?: string
  artistName?: string | null
  isLive?: boolean
  /** The state of the tab's hook, for badges and the side menu. */
  viewer: TabViewer
  /** Without a title the page draws its own header. */
  title?: PageHeaderProps['title']
  /** The button of the side menu unless given. */
  left?: PageHeaderProps['left']
  right?: PageHeaderProps['right']
  /** A way back in place of the side menu. */
  back?: boolean
  hiddenNavigation?: boolean
}

/** Whether something waits for the user beyond the artist's pages. */
const hasNews = ({ user }: TabViewer) => !!user?.hasManagementTask || !!user?.unreadNotificationCount

export const ArtistMenuButton = ({
  viewer,
  badge = hasNews(viewer),
}: {
  viewer: TabViewer
  badge?: boolean
}) =>
  runtimeConfig.applicationType === 'organization' ? <SideMenuButton viewer={viewer} badge={badge} /> : null

/** What all tabs of an artist have in common: colours, title, the button of the side menu and the tab bar. */
export function ArtistTabPage({
  artistId,
  artistName,
  isLive,
  viewer,
  title,
  left = <ArtistMenuButton viewer={viewer} />,
  right,
  back,
  hiddenNavigation,
  children,
  ...layout
}: ArtistTabPageProps) {
  const routeTitle = useRouteTitle()
  const routeArtistId = useArtistId()
  const leading = back ? backToArtistHome(artistId ?? routeArtistId) : { left }
  const counters = {
    isLive,
    hasManagementTask: !!viewer.user?.hasManagementTask,
    unreadNotificationCount: viewer.user?.unreadNotificationCount ?? 0,
  }
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout
        {...layout}
        header={title ? { title, right, ...leading } : undefined}
        navigation={hiddenNavigation ? undefined : { type: 'artist', props: counters }}
      >
        <PageMeta title={[routeTitle, artistName]} />
        {children}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
