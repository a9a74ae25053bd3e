import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import type { PageHeaderProps } from '#/components/layout/PageHeader'
import { PageMeta } from '#/components/layout/PageMeta'
import { SideMenuButton, type TabViewer } from '#/components/layout/SideMenuButton'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'

type Props = Pick<BaseLayoutProps, 'children' | 'margin'> &
  Pick<PageHeaderProps, 'title' | 'right'> & { viewer: TabViewer }

export function GlobalTabPage({ viewer, title, right, children, margin }: Props) {
  const { user } = viewer
  const counters = {
    hasManagementTask: !!user?.hasManagementTask,
    hasSettingTask: !!user?.isMembershipPersonalInformationRequired,
    unreadNotificationCount: user?.unreadNotificationCount ?? 0,
  }
  return (
    <BaseLayout
      margin={margin}
      header={title ? { title, right, left: <SideMenuButton viewer={viewer} /> } : undefined}
      navigation={{ type: 'global', props: counters }}
    >
      <PageMeta title={useRouteTitle()} />
      {children}
    </BaseLayout>
  )
}
