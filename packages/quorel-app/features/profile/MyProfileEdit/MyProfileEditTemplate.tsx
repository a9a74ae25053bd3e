import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import { Form, HeldFields, useFormFrame } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { AvatarField } from '#/components/forms/uploadFields'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { backToProfile, headerButton } from '../editing'
import { myProfileEditSchema, toProfileValues } from './myProfileEditSchema'
import type { useMyProfileEdit } from './useMyProfileEdit'

export function MyProfileEditTemplate({ state, onSubmitMyProfile }: ViewProps<typeof useMyProfileEdit>) {
  const { t } = useTranslator('myProfileEdit')
  const { record, avatarUpload } = state
  const user = record.data
  const disabled = !user
  return (
    <Form
      id="my-profile-edit-form"
      namespace="myProfileEdit"
      open
      schema={myProfileEditSchema}
      values={toProfileValues(user)}
      record={record}
      onSubmit={onSubmitMyProfile}
    >
      <BaseLayout
        margin
        header={{ ...backToProfile, type: 'modal', title: t('title'), right: <Submit disabled={disabled} /> }}
      >
        <PageMeta />
        <FailureLine error={record.error} />
        <HeldFields>
          <Box sx={{ display: 'grid', placeItems: 'center', py: 5 }}>
            <AvatarField
              name="avatarPath"
              upload={avatarUpload}
              avatarProps={{ src: user?.avatar?.smallUri ?? undefined, alt: '' }}
              titleProps={{ sx: { mt: 2, color: 'primary.main' } }}
            />
          </Box>
          <TextInputField name="displayName" autoComplete="nickname" disabled={disabled} />
          <TextInputField name="accountId" autoCapitalize="none" spellCheck={false} disabled={disabled} />
          <TextInputField name="introduction" multiline rows={5} disabled={disabled} />
        </HeldFields>
      </BaseLayout>
    </Form>
  )
}

function Submit({ disabled }: { disabled: boolean }) {
  const { t } = useTranslator('myProfileEdit')
  const { sending, uploads } = useFormFrame()
  return (
    <Button type="submit" size="small" loading={sending || uploads > 0} disabled={disabled} sx={headerButton}>
      {t('submit')}
    </Button>
  )
}
