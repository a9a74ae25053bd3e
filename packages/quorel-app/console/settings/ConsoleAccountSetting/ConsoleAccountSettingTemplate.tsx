import Box from '@mui/material/Box'
import List from '@mui/material/List'
import Skeleton from '@mui/material/Skeleton'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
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
        {state.entries.map(({ title, href, leavesConsole, isHeld }) => {
          const row = (
            <SettingRow
              key={title}
              title={t(title)}
              {...(href ? { href } : { onClick: onInquire })}
              mark={
                leavesConsole && <Icons.Window sx={{ display: 'block', fontSize: 18, color: 'text.hint' }} />
              }
            />
          )
          return isHeld ? (
            <HeldPlace key={title} isAwaited={state.isAwaited}>
              {row}
            </HeldPlace>
          ) : (
            row
          )
        })}
      </List>
    </ConsolePage>
  )
}

/** As high as the row that may come. */
const HeldPlace = ({ isAwaited, children }: { isAwaited: boolean; children: ReactNode }) =>
  isAwaited ? (
    <Skeleton variant="rectangular" sx={{ maxWidth: 'none' }}>
      {children}
    </Skeleton>
  ) : (
    <div style={{ visibility: 'hidden' }}>{children}</div>
  )
