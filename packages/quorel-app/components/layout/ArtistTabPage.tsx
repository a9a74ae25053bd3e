import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { BaseLayout, type BaseLayoutProps } from './BaseLayout'
import type { PageHeaderProps } from './PageHeader'
import { PageMeta } from './PageMeta'
import { SideMenuButton, type TabViewer } from './SideMenuButton'

export type ArtistTabPageProps = Pick<BaseLayoutProps, 'children' | 'margin' | 'sx' | 'safeArea'> & {
  /** The route's artist unless given. */
  artistId?: string
  artistName?: string | null
  isLive?: boolean
  /** The state of the tab's hook, for badges and the side menu. */
  viewer: TabViewer
  /** Without a title the page draws its own header. */
  title?: PageHeaderProps['title']
  right?: PageHeaderProps['right']
}

/** Whether something waits for the user beyond the artist's pages. */
const hasNews = ({ user }: TabViewer) => !!user?.hasManagementTask || !!user?.unreadNotificationCount

export const ArtistMenuButton = ({ viewer }: { viewer: TabViewer }) =>
  runtimeConfig.applicationType === 'organization' ? (
    <SideMenuButton viewer={viewer} badge={hasNews(viewer)} />
  ) : null

/** What all tabs of an artist have in common: colours, title, the button of the side menu and the tab bar. */
export function ArtistTabPage({
  artistId,
  artistName,
  isLive,
  viewer,
  title,
  right,
  children,
  ...layout
}: ArtistTabPageProps) {
  const routeTitle = useRouteTitle()
  const { user } = viewer
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout
        {...layout}
        header={title ? { title, right, left: <ArtistMenuButton viewer={viewer} /> } : undefined}
        navigation={{
          type: 'artist',
          props: {
            isLive,
            hasManagementTask: !!user?.hasManagementTask,
            unreadNotificationCount: user?.unreadNotificationCount ?? 0,
          },
        }}
      >
        <PageMeta title={[routeTitle, artistName]} />
        {children}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
