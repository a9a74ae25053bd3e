import { Button } from 'quorel-ui'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { AvatarField } from '#/components/forms/uploadFields'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { artistFields } from '../artistFields'
import type { useProfileInputArtist } from './useProfileInputArtist'

const schema: SchemaBuilder = (joi) => {
  const { displayName, accountId } = artistFields(joi)
  return {
    avatarPath: joi.string().allow(''),
    displayName: displayName.allow(''),
    accountId: accountId.allow(''),
  }
}

export function ProfileInputArtistTemplate({
  state: { hiddenDisplayName, hiddenAccountId, avatarUpload },
  onSubmit,
  onSkip,
}: ViewProps<typeof useProfileInputArtist>) {
  const { t } = useTranslator('profileInputArtist')
  return (
    <BaseLayout
      margin
      header={{
        title: t('title'),
        right: (
          <Button variant="text" size="small" onClick={onSkip} sx={{ flexShrink: 0 }}>
            {t('skip')}
          </Button>
        ),
      }}
    >
      <PageMeta />
      <Form
        namespace="profileInputArtist"
        schema={schema}
        defaultValues={{ avatarPath: '', displayName: '', accountId: '' }}
        onSubmit={onSubmit}
      >
        <AvatarField
          name="avatarPath"
          upload={avatarUpload}
          avatarProps={{ sx: { width: 146, height: 146 } }}
          titleProps={{ color: 'primary', sx: { mt: 3 } }}
          sx={{ mx: 'auto', my: 7 }}
        />
        {!hiddenDisplayName && <TextInputField name="displayName" autoComplete="nickname" />}
        {!hiddenAccountId && <TextInputField name="accountId" autoComplete="off" autoCapitalize="none" />}
        <SubmitButton />
      </Form>
    </BaseLayout>
  )
}
