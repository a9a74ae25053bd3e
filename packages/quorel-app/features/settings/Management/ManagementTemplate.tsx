import List from '@mui/material/List'
import { BackTo } from '#/components/layout/BackTo'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SettingRow } from '#/components/menus/SettingRow'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { managementEntries } from './managementEntries'
import type { useManagement } from './useManagement'

export function ManagementTemplate({ state }: ViewProps<typeof useManagement>) {
  const { t } = useTranslator('management')
  return (
    <BaseLayout header={{ title: t('title'), left: <BackTo href={routes.GlobalHome} /> }}>
      <PageMeta />
      <List component="nav" aria-label={t('title')}>
        {managementEntries(state).map(({ title, Icon, href, reminder }) => (
          <SettingRow key={title} Icon={Icon} href={href} title={t(title)} notice={reminder && t(reminder)} />
        ))}
      </List>
      <FailureLine error={state.error} />
    </BaseLayout>
  )
}
