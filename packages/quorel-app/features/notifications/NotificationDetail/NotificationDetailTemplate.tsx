import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { NoticeDetail } from '../NoticeDetail'
import type { useNotificationDetail } from './useNotificationDetail'

export function NotificationDetailTemplate({ state }: ViewProps<typeof useNotificationDetail>) {
  const { t } = useTranslator('notificationDetail')
  return (
    <BaseLayout
      header={{ title: t('title'), back: true, defaultBackPage: generatePath(routes.Notifications) }}
    >
      <PageMeta />
      <NoticeDetail of={state.notification} />
    </BaseLayout>
  )
}
