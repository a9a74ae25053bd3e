import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { NotificationList } from '#/components/notices/NotificationList'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useOfficialInformation } from './useOfficialInformation'

export function OfficialInformationTemplate({ state }: ViewProps<typeof useOfficialInformation>) {
  const { t } = useTranslator('officialInformation')
  return (
    <BaseLayout header={{ title: t('title'), back: true }}>
      <PageMeta />
      <NotificationList notifications={state.notifications} emptyMessage={t('notExist')} {...state.paging} />
    </BaseLayout>
  )
}
