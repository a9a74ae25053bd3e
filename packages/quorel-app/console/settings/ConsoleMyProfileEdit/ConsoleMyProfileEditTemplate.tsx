import Stack from '@mui/material/Stack'
import { TextInputField } from '#/components/forms/fields'
import { AvatarField } from '#/components/forms/uploadFields'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { SnsLinksField, TextLinksField } from './linkFields'
import { consoleMyProfileSchema, profileLimits, toProfileValues } from './profileForm'
import type { useConsoleMyProfileEdit } from './useConsoleMyProfileEdit'

export function ConsoleMyProfileEditTemplate({
  state,
  onSubmitMyProfile,
}: ViewProps<typeof useConsoleMyProfileEdit>) {
  const { t } = useTranslator('consoleMyProfileEdit')
  const { router } = useRouteNavigation()
  const { artist, avatarUpload } = state
  return (
    <ConsolePage back={routes.ConsoleDashboard} title={t('title')} margin>
      <ConsoleForm
        namespace="consoleMyProfileEdit"
        schema={consoleMyProfileSchema}
        edit={{ of: artist, toValues: toProfileValues }}
        onSave={onSubmitMyProfile}
        success={t('submitSuccess')}
        leave={() => router.goBack(routes.ConsoleAccountSetting)}
        submit={{
          validOnly: true,
          children: t('register'),
          ...(avatarUpload.uploading && { loading: true }),
        }}
      >
        <Stack sx={{ gap: 8 }}>
          <FormSection title={t('profileImage')}>
            <AvatarField
              name="avatarPath"
              upload={avatarUpload}
              avatarProps={{ src: artist.data?.avatar?.smallUri ?? undefined, alt: '' }}
              titleProps={{ sx: { mt: 2, color: 'primary.main' } }}
              sx={{ alignSelf: 'center' }}
            />
          </FormSection>
          <div>
            <TextInputField
              name="displayName"
              placeholder={t('placeholderName', { maxCharacters: profileLimits.displayName })}
            />
            <TextInputField
              name="accountId"
              placeholder={t('placeholderId', { maxCharacters: profileLimits.accountId })}
              autoCapitalize="none"
              spellCheck={false}
              sx={{ mb: 0 }}
            />
          </div>
          <SnsLinksField />
          <TextLinksField />
          <FormSection title={t('introductionLabel')} description={t('introductionNote')}>
            <TextInputField
              name="introduction"
              multiline
              rows={5}
              placeholder={t('placeholderDescription', { maxCharacters: profileLimits.introduction })}
              sx={{ my: 0 }}
            />
          </FormSection>
        </Stack>
      </ConsoleForm>
    </ConsolePage>
  )
}
