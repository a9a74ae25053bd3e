import List from '@mui/material/List'
import { Icons, TextLink } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SettingRow } from '#/components/menus/SettingRow'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { linkTo } from '#/shell/navigation/openLink'
import { bootSupportChat, showSupportChat } from '#/shell/services/supportChat'
import { useCurrentUser } from '#/shell/session/session'
import { AppVersionFooter } from './AppVersionFooter'
import { settingEntries } from './settingEntries'
import type { useSettings } from './useSettings'

const isTested = ['development', 'staging'].includes(runtimeConfig.environment)

export function SettingTemplate({ state, onLogout }: ViewProps<typeof useSettings>) {
  const { t } = useTranslator('settings')
  const { user } = useCurrentUser()
  const askSupport = {
    onClick() {
      bootSupportChat(user)
      showSupportChat()
    },
  }
  return (
    <BaseLayout header={{ title: t('title'), back: true }}>
      <PageMeta />
      <List component="nav" aria-label={t('title')} sx={{ mb: 6 }}>
        {settingEntries().map(({ title, Icon, link = askSupport }) => (
          <SettingRow
            key={title}
            {...link}
            Icon={Icon}
            title={t(title)}
            notice={
              title === 'accountSetting' &&
              state.isMembershipPersonalInformationRequired &&
              t('accountSettingNotification')
            }
          />
        ))}
      </List>
      <SettingRow Icon={Icons.Logout} title={t('signOut')} onClick={onLogout} />
      {isTested && (
        <TextLink
          {...linkTo(import.meta.env.QUOREL_DEFECT_REPORT_URL)}
          sx={{ display: 'block', px: 5, pt: 4 }}
        >
          {t('reportDefect')}
        </TextLink>
      )}
      <AppVersionFooter />
    </BaseLayout>
  )
}
