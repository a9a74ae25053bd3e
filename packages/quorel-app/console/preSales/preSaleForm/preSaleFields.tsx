import Box from '@mui/material/Box'
import { RadioButtons, Select } from 'quorel-ui'
import type { ComponentType } from 'react'
import { DateTimeField } from '#/components/forms/dateFields'
import { TextInputField } from '#/components/forms/fields'
import { useValueField } from '#/components/forms/useFormField'
import { waysToPay } from '#/components/payment/waysToPay'
import { FormSection } from '#/console/shared/formSections'
import { SwitchField } from '#/console/shared/SwitchField'
import { useTranslator } from '#/i18n/useTranslator'
import type { PreSaleRow } from './preSaleRows'
import { paymentChoices } from './preSaleValues'

interface FieldProps extends Pick<PreSaleRow, 'name' | 'control'> {
  disabled?: boolean
  description?: string
}

const textLooks = {
  text: { multiline: true, rows: 5 },
  count: { type: 'tel' },
}

const PreSaleTextField = ({ name, control, disabled }: FieldProps) => (
  <TextInputField name={name} disabled={disabled} {...textLooks[control as keyof typeof textLooks]} />
)

function PreSaleDateTimeField({ name, description }: FieldProps) {
  const { t } = useTranslator('consolePreSaleCreate')
  const { error } = useValueField(name)
  return (
    <DateTimeField
      name={name}
      // The label over the field's rim needs some room.
      textFieldProps={{ label: error && t('error'), sx: { mt: 3 } }}
      description={description}
      descriptionProps={{ variant: 'caption', component: 'p', sx: { mt: 2, mb: 1 } }}
      placeholder={t(`${name}Placeholder` as string)}
      titleProps={name === 'resultNoticedAt' ? { variant: 'h5' } : undefined}
    />
  )
}

const choiceCounts = [1, 2, 3].map((value) => ({ value, label: `第${value}希望まで` }))

function MaxChoiceField({ name, description }: FieldProps) {
  const { t } = useTranslator('consolePreSaleCreate')
  const { field, error } = useValueField(name)
  return (
    <Box sx={{ mb: 7 }}>
      <FormSection title={t('maxChoice')} description={description}>
        <Select
          {...field}
          aria-label={t('maxChoice')}
          listItems={choiceCounts}
          error={!!error}
          helperText={error?.message}
        />
      </FormSection>
    </Box>
  )
}

function PreSalePaymentMethodsField({ name, disabled }: FieldProps) {
  const { t } = useTranslator('consolePreSaleCreate')
  const { field, error } = useValueField(name)
  const choices = paymentChoices.map((value) => ({
    value,
    disabled,
    label: t(
      `label:consolePreSaleCreate.paymentMethodsType.${value}`,
      value === 'both' ? '' : t(waysToPay[value].name),
    ),
  }))
  return (
    <Box sx={{ mb: 7, whiteSpace: 'pre-line' }}>
      <FormSection title={t('paymentMethodsTitle')} description={t('paymentMethodsDesc')}>
        <RadioButtons {...field} listItems={choices} error={error} />
      </FormSection>
    </Box>
  )
}

function PreSaleToggleField({ name }: FieldProps) {
  const { t } = useTranslator('consolePreSaleCreate')
  return (
    <Box sx={{ mb: 5 }}>
      <SwitchField name={name} title={t('isPublishedTitle')} description={t('isPublishedDesc')} />
    </Box>
  )
}

export const preSaleFields: Record<PreSaleRow['control'], ComponentType<FieldProps>> = {
  line: PreSaleTextField,
  text: PreSaleTextField,
  count: PreSaleTextField,
  maxChoice: MaxChoiceField,
  moment: PreSaleDateTimeField,
  payment: PreSalePaymentMethodsField,
  switch: PreSaleToggleField,
}
