import type { CurrentUserFragment } from '#/api/fragments/users.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { BaseLayout, type BaseLayoutProps } from './BaseLayout'
import type { PageHeaderProps } from './PageHeader'
import { PageMeta } from './PageMeta'
import { SideMenuButton, type TabViewer } from './SideMenuButton'

const isStandalone = runtimeConfig.applicationType === 'standalone'

type User = Pick<
  CurrentUserFragment,
  'hasManagementTask' | 'unreadNotificationCount' | 'isMembershipPersonalInformationRequired'
>
type Counted = { user?: User | null }

type GlobalTabPageProps = Pick<BaseLayoutProps, 'children' | 'margin' | 'sx' | 'safeArea'> & {
  right?: PageHeaderProps['right']
} & (
    | { title: NonNullable<PageHeaderProps['title']>; viewer: TabViewer }
    /** Without a title the page draws its own header, and needs the badges alone. */
    | { title?: undefined; viewer: Counted }
  )

/** What waits for the user; the side menu button shows a dot for it. */
const isAwaited = ({ user }: Counted) =>
  !!(
    user?.hasManagementTask ||
    user?.unreadNotificationCount ||
    user?.isMembershipPersonalInformationRequired
  )

export const tabCountersOf = ({ user }: Counted) => ({
  hasManagementTask: !!user?.hasManagementTask,
  hasSettingTask: !!user?.isMembershipPersonalInformationRequired,
  unreadNotificationCount: user?.unreadNotificationCount ?? 0,
})

export const GlobalMenuButton = ({ viewer }: { viewer: TabViewer }) =>
  isStandalone ? null : <SideMenuButton viewer={viewer} badge={isAwaited(viewer)} />

/** What all tabs beyond a single artist have in common: title, the button of the side menu and the tab bar. */
export function GlobalTabPage({ viewer, title, right, children, ...layout }: GlobalTabPageProps) {
  return (
    <BaseLayout
      {...layout}
      header={
        title
          ? {
              title,
              right,
              left: <GlobalMenuButton viewer={viewer} />,
              back: isStandalone,
            }
          : undefined
      }
      navigation={{ type: isStandalone ? 'artist' : 'global', props: tabCountersOf(viewer) }}
    >
      <PageMeta />
      {children}
    </BaseLayout>
  )
}
