import List from '@mui/material/List'
import { DialogButton, IconButton, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { SwitchRow } from '../SwitchRow'
import type { usePrivacySettings } from './usePrivacySettings'

export function PrivacySettingsTemplate({ state, onChange }: ViewProps<typeof usePrivacySettings>) {
  const { t } = useTranslator('privacySettings')
  const [isHelpOpen, setHelpOpen] = useState(false)
  const closeHelp = () => setHelpOpen(false)
  return (
    <SettingPageFrame title={t('title')} parent={routes.Setting}>
      <FailureLine error={state.error} />
      <List>
        <SwitchRow
          label={t('hiddenOwnedItems')}
          checked={state.checked}
          onChange={onChange}
          help={
            <IconButton.Help
              size="small"
              aria-label={t('hiddenOwnedItemsTitle')}
              aria-haspopup="dialog"
              onClick={() => setHelpOpen(true)}
            />
          }
        />
      </List>
      <InformationModal
        open={isHelpOpen}
        onClose={closeHelp}
        title={t('hiddenOwnedItemsTitle')}
        content={t('hiddenOwnedItemsDesc')}
        buttons={<DialogButton onClick={closeHelp}>{t('ok')}</DialogButton>}
      />
    </SettingPageFrame>
  )
}
