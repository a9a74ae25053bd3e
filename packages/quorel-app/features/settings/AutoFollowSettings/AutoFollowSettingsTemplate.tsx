import List from '@mui/material/List'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { SwitchRow } from '../SwitchRow'
import { AutoFollowNote } from './AutoFollowNote'
import type { useAutoFollowSettings } from './useAutoFollowSettings'

export function AutoFollowSettingsTemplate({ state, onToggle }: ViewProps<typeof useAutoFollowSettings>) {
  const { t } = useTranslator('autoFollowSettings')
  return (
    <SettingPageFrame title={t('title')} parent={routes.Setting}>
      <FailureLine error={state.error} />
      <AutoFollowNote />
      <List disablePadding>
        <SwitchRow label={t('autoFollow')} checked={state.autoFollow} onChange={onToggle} />
      </List>
    </SettingPageFrame>
  )
}
