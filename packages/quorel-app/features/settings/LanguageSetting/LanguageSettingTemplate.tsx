import { RadioButtons } from 'quorel-ui'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoredLanguage } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import type { useLanguageSetting } from './useLanguageSetting'

export function LanguageSettingTemplate({ state, onChangeLanguage }: ViewProps<typeof useLanguageSetting>) {
  const { t } = useTranslator('languageSetting')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.Setting}>
      <RadioButtons<StoredLanguage>
        aria-label={t('title')}
        value={state.language}
        onChange={onChangeLanguage}
        listItems={[
          { value: 'en-US', label: t('enUSLabel') },
          { value: 'ja-JP', label: t('jaJPLabel') },
        ]}
        sx={{ gap: 2, pt: 4 }}
      />
    </SettingPageFrame>
  )
}
