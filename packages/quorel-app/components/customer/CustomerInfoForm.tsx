import Divider from '@mui/material/Divider'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useFieldTexts } from '#/components/forms/useFormField'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { isKatakanaFullNameRequired } from '#/shell/config/tenantTraits'
import { type CustomerInfoValues, toCustomerInfoValues } from './deliveryInput'
import type { Customer } from './missingRequirements'
import { useCustomerRecord } from './useCustomerRecord'

export const customerInfoSchema = ((joi) => ({
  fullName: joi
    .string()
    .max(50)
    .label(translateLabel(`storeUserInfo.${isKatakanaFullNameRequired() ? 'fullNameKatakana' : 'fullName'}`)),
  phoneNumber: joi.phoneNumber().label(translateLabel('storeUserInfo.phoneNumber')),
})) satisfies SchemaBuilder

export function FullNameField() {
  const t = useFieldTexts()
  const script = isKatakanaFullNameRequired() ? 'Katakana' : ''
  return (
    <TextInputField
      name="fullName"
      autoComplete="name"
      titleProps={{ children: t(`fullNameTitle${script}`) }}
      placeholder={t(`fullNamePlaceholder${script}`)}
    />
  )
}

interface CustomerInfoFormProps<User> {
  /** Nothing can be sent until it has loaded. */
  deliveryInfo: User | null | undefined
  /** Answers "verifyPhoneNumber" when the step isn't over yet. */
  onSubmitSetting: (values: CustomerInfoValues, user: User) => Promise<unknown>
}

export function CustomerInfoForm<User extends Customer>({
  deliveryInfo,
  onSubmitSetting,
}: CustomerInfoFormProps<User>) {
  const { t } = useTranslator('storeUserInfo')
  const { showMessage } = useMessage()

  async function submit(values: CustomerInfoValues) {
    if (!deliveryInfo) return
    const result = await onSubmitSetting(values, deliveryInfo)
    if (result !== 'verifyPhoneNumber') showMessage(t('submitSuccess'))
  }

  return (
    <Form
      namespace="storeUserInfo"
      schema={customerInfoSchema}
      values={toCustomerInfoValues(deliveryInfo)}
      record={useCustomerRecord(deliveryInfo)}
      onSubmit={submit}
    >
      <FullNameField />
      <Divider sx={{ mb: 5 }} />
      <TextInputField name="phoneNumber" type="tel" autoComplete="tel-national" />
      <SubmitButton sx={{ my: 6 }} />
    </Form>
  )
}
