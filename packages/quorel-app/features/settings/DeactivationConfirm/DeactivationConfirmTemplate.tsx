import Box from '@mui/material/Box'
import { useWatch } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { RadioField, TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { deactivationDefaultValues, deactivationSchema, otherReasonNumber, reasons } from './deactivationForm'
import type { useDeactivateUser } from './useDeactivateUser'

export function DeactivationConfirmTemplate({ onSubmit }: ViewProps<typeof useDeactivateUser>) {
  const { t } = useTranslator('deactivationConfirm')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.Deactivation}>
      <Form
        namespace="deactivationConfirm"
        marked
        schema={deactivationSchema}
        defaultValues={deactivationDefaultValues}
        onSubmit={onSubmit}
        sx={{ pt: 4, pb: 8 }}
      >
        <ReasonFields />
      </Form>
    </SettingPageFrame>
  )
}

function ReasonFields() {
  const { t } = useTranslator('deactivationConfirm')
  const isOther = useWatch({ name: 'reasonNumber' }) === otherReasonNumber
  return (
    <>
      <Box sx={{ mb: isOther ? 0 : 5 }}>
        <RadioField
          name="reasonNumber"
          listItems={reasons.map((reason, index) => ({ value: String(index + 1), label: t(reason) }))}
          sx={{ mt: 2 }}
        />
      </Box>
      {isOther && <TextInputField name="otherReason" />}
      <TextInputField
        name="opinion"
        multiline
        rows={10}
        titleProps={{ children: t('opinionTitle') + t('any') }}
      />
      <SubmitButton validOnly />
    </>
  )
}
