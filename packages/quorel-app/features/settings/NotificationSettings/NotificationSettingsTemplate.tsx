import List from '@mui/material/List'
import Typography from '@mui/material/Typography'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { textsOf } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { SwitchRow } from '../SwitchRow'
import type { useEmailNotificationSettings } from './useNotificationSettings'

const namespaces = {
  email: textsOf('emailNotificationSettings'),
  push: textsOf('pushNotificationSettings'),
}

export function NotificationSettingsTemplate({
  state,
  onToggle,
}: ViewProps<typeof useEmailNotificationSettings>) {
  const { t } = useTranslator(namespaces[state.channel])
  return (
    <SettingPageFrame title={t('title')} parent={routes.Setting}>
      <FailureLine error={state.error} />
      {state.groups.map(({ label, rows }) => (
        <section key={label} aria-label={t(label)}>
          <Typography
            variant="subtitle2"
            component="h2"
            sx={{ px: 5, pt: 4, pb: 2, color: 'text.hint', bgcolor: 'grey.50' }}
          >
            {t(label)}
          </Typography>
          <List sx={{ pt: 0, pb: 2 }}>
            {rows.map((row) => (
              <SwitchRow
                key={row.label}
                label={t(row.label)}
                checked={row.checked}
                onChange={(flag) => onToggle(row, flag)}
              />
            ))}
          </List>
        </section>
      ))}
    </SettingPageFrame>
  )
}
