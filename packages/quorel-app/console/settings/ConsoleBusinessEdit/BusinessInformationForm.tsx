import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { UseFormReturn } from 'react-hook-form'
import { DateField } from '#/components/forms/dateFields'
import { BoundForm } from '#/components/forms/Form'
import { RadioField, TextInputField } from '#/components/forms/fields'
import { SaveButton } from '#/console/shared/ConsoleForm'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import { asDialledInJapan } from '#/shell/data/amounts'
import { emptyBusiness } from '#/shell/device/preferences'
import { DigitsField } from '../digits'
import { addressParts, type BusinessValues, businessInformationSchema, nameFields } from './businessValues'
import { useAddressLookup } from './useAddressLookup'
import { useBusinessDraft } from './useBusinessDraft'

const addressFields = addressParts.flatMap((part) => [part, `${part}Kana`])

const Heading = ({ children }: { children: string }) => (
  <Typography variant="h4" component="h2" sx={{ pt: 2, pb: 4 }}>
    {children}
  </Typography>
)

type Props = { onSubmit: (values: BusinessValues, form: UseFormReturn<BusinessValues>) => unknown }

export function BusinessInformationForm({ onSubmit }: Props) {
  const { t } = useTranslator('consoleBusinessEdit')
  const form = useValidatedForm<BusinessValues>({
    schema: businessInformationSchema,
    labels: 'consoleBusinessEdit',
    defaultValues: emptyBusiness,
    mode: 'all',
  })
  useBusinessDraft(form)
  useAddressLookup(form)
  const genders = [
    { value: 'male', label: t('male') },
    { value: 'female', label: t('woman') },
  ]
  return (
    <BoundForm form={form} namespace="consoleBusinessEdit" marked onSubmit={onSubmit} sx={{ mb: 8 }}>
      <Heading>{t('personInChargeInformation')}</Heading>
      {nameFields.map((name) => (
        <TextInputField key={name} name={name} />
      ))}
      <Box sx={{ mb: 5 }}>
        <RadioField name="gender" row listItems={genders} />
      </Box>
      <DateField name="birthday" placeholder="1999/09/09" openTo="year" views={['year', 'month', 'day']} />
      <DigitsField name="phone" length={11} autoComplete="tel-national" readPasted={asDialledInJapan} />
      <Heading>{t('address')}</Heading>
      <DigitsField name="postalCode" length={7} autoComplete="postal-code" />
      {addressFields.map((name) => (
        <TextInputField key={name} name={name} />
      ))}
      <SaveButton validOnly />
    </BoundForm>
  )
}
