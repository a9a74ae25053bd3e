import { DialogButton, InformationModal, ToggleInputField } from 'quorel-ui'
import { useState } from 'react'
import { BoundForm } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { LiveSettings } from './liveSettings'

const liveSettingSchema: SchemaBuilder = (joi) => ({
  withTwitter: joi.boolean().optional(),
  isPremium: joi.boolean().optional(),
})

interface Props {
  savedSettings: LiveSettings
  isConnectedTwitter: boolean
  onSubmit: (settings: LiveSettings) => void
  onConnectTwitter: (settings: LiveSettings) => Promise<void>
}

/** Lives only while its sheet is open, so it always starts from the saved settings. */
export function LiveSettingForm({ savedSettings, isConnectedTwitter, onSubmit, onConnectTwitter }: Props) {
  const { t } = useTranslator('consoleLiveSetting')
  const { showError } = useMessage()
  const [link, setLink] = useState<'asked' | 'running'>()
  const form = useValidatedForm({
    schema: liveSettingSchema,
    defaultValues: savedSettings,
    keptAs: null,
  })

  const onLink = form.handleSubmit(async (settings) => {
    setLink('running')
    await onConnectTwitter(settings).catch(showError)
    setLink(undefined)
    onSubmit(settings)
  })

  return (
    <BoundForm
      form={form}
      namespace="consoleLiveSetting"
      onSubmit={(settings) =>
        settings.withTwitter && !isConnectedTwitter ? setLink('asked') : onSubmit(settings)
      }
      sx={{ px: 3, py: 7 }}
    >
      {(['withTwitter', 'isPremium'] as const).map((name) => (
        <ToggleInputField
          key={name}
          {...form.register(name)}
          checked={form.watch(name)}
          content={{ title: t(`${name}Label`), description: t(`${name}Desc`) }}
        />
      ))}
      <SubmitButton>{t('saveSettings')}</SubmitButton>
      <InformationModal
        open={!!link}
        onClose={() => setLink(undefined)}
        disableEnforceFocus
        title={t('twitterIntegrationModalTitle')}
        content={t('twitterIntegrationModalDesc')}
        buttons={
          <DialogButton loading={link === 'running'} onClick={onLink}>
            {t('linkTwitter')}
          </DialogButton>
        }
        cancelText={t('close')}
      />
    </BoundForm>
  )
}
