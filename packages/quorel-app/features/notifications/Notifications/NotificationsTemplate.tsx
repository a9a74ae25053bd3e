import { BaseLayout } from '#/components/layout/BaseLayout'
import { tabCountersOf } from '#/components/layout/GlobalTabPage'
import { PageMeta } from '#/components/layout/PageMeta'
import { NotificationList } from '#/components/notices/NotificationList'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useNotifications } from './useNotifications'

export function NotificationsTemplate({ state }: ViewProps<typeof useNotifications>) {
  const { t } = useTranslator('notifications')
  return (
    <BaseLayout
      header={{ title: t('title') }}
      navigation={{ type: state.isStandalone ? 'artist' : 'global', props: tabCountersOf(state.viewer) }}
    >
      <PageMeta />
      <NotificationList notifications={state.notifications} emptyMessage={t('notExist')} {...state.paging} />
    </BaseLayout>
  )
}
