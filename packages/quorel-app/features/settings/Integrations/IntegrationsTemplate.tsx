import List from '@mui/material/List'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { IntegrationItem } from './IntegrationItem'
import type { useIntegrations } from './useIntegrations'

export function IntegrationsTemplate({
  state,
  connectTwitter,
  disConnectTwitter,
}: ViewProps<typeof useIntegrations>) {
  const { t } = useTranslator('integrations')
  return (
    <SettingPageFrame title={t('title')} parent={routes.AccountSetting}>
      <List component="nav" aria-label={t('title')}>
        <IntegrationItem
          type="twitter"
          {...state.integrations.twitter}
          onConnect={connectTwitter}
          onDisConnect={disConnectTwitter}
        />
      </List>
    </SettingPageFrame>
  )
}
