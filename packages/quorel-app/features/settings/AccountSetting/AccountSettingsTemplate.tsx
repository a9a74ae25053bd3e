import List from '@mui/material/List'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SettingRow } from '#/components/menus/SettingRow'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { accountSettingEntries } from './accountSettingEntries'
import type { useAccountSetting } from './useAccountSetting'

export function AccountSettingsTemplate({ state }: ViewProps<typeof useAccountSetting>) {
  const { t } = useTranslator('accountSettings')
  return (
    <BaseLayout header={{ title: t('title'), back: true, defaultBackPage: generatePath(routes.Setting) }}>
      <PageMeta />
      <List component="nav" aria-label={t('title')}>
        {accountSettingEntries().map(({ title, href }) => (
          <SettingRow
            key={title}
            href={href}
            title={t(title)}
            notice={
              title === 'personalInfoSetting' &&
              state.isMembershipPersonalInformationRequired &&
              t('personalInfoSettingNotification')
            }
          />
        ))}
      </List>
    </BaseLayout>
  )
}
