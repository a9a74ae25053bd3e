import Box from '@mui/material/Box'
import List from '@mui/material/List'
import { Icons } from 'quorel-ui'
import { SettingRow } from '#/components/menus/SettingRow'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import type { useConsoleAccountSetting } from './useConsoleAccountSetting'

export function ConsoleAccountSettingTemplate({
  state,
  onInquire,
}: ViewProps<typeof useConsoleAccountSetting>) {
  const { t } = useTranslator('consoleAccountSetting')
  return (
    <ConsolePage menu>
      <Box sx={{ px: 5, py: 4 }}>
        <ConsoleHeading>{t('accountSetting')}</ConsoleHeading>
        <FailureLine error={state.error} />
      </Box>
      <List component="nav" aria-label={t('accountSetting')} disablePadding>
        {state.entries.map(({ title, href, leavesConsole, isHeld }) => (
          <div key={title} style={{ visibility: isHeld ? 'hidden' : undefined }}>
            <SettingRow
              title={t(title)}
              {...(href ? { href } : { onClick: onInquire })}
              mark={
                leavesConsole && <Icons.Window sx={{ display: 'block', fontSize: 18, color: 'text.hint' }} />
              }
            />
          </div>
        ))}
      </List>
    </ConsolePage>
  )
}
