import Divider from '@mui/material/Divider'
import { AddressFields, deliveryAddressSchema } from '#/components/customer/DeliveryAddressForm'
import { toAddressValues, toCustomerInfoValues } from '#/components/customer/deliveryInput'
import { wholeAddress } from '#/components/customer/useCustomerRecord'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { StoredValue } from '#/components/forms/StoredValue'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { routes } from '#/shell/navigation/routes'
import type { useDeliveryInfoSetting } from './useDeliveryInfoSetting'

const deliveryInfoSchema: SchemaBuilder = (joi) => ({
  phoneNumber: joi.phoneNumber(),
  fullName: joi.string().max(50),
  ...deliveryAddressSchema(joi),
})

export function DeliveryInfoSettingTemplate({
  state: { record, user },
  onSubmit,
}: ViewProps<typeof useDeliveryInfoSetting>) {
  const { t } = useTranslator('deliveryInfoSetting')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.AccountSetting}>
      <StoredValue title={t('label')} of={record} lines={2} emptyText={t('notRegisteredAddress')}>
        {user?.address?.fullAddress}
      </StoredValue>
      <Form
        namespace="deliveryInfoSetting"
        schema={deliveryInfoSchema}
        values={{ ...toCustomerInfoValues(user), ...toAddressValues(user?.address) }}
        record={record}
        whole={wholeAddress}
        onSubmit={onSubmit}
        sx={{ pb: 8 }}
      >
        <TextInputField name="phoneNumber" type="tel" autoComplete="tel-national" />
        <Divider sx={{ mb: 5 }} />
        <TextInputField name="fullName" autoComplete="name" />
        <AddressFields />
        <SubmitButton />
      </Form>
    </SettingPageFrame>
  )
}
