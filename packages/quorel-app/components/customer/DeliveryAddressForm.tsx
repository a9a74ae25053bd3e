import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { type AddressValues, toAddressValues } from './deliveryInput'
import type { Customer } from './missingRequirements'
import { useCustomerRecord, wholeAddress } from './useCustomerRecord'

export const deliveryAddressSchema = ((joi) => {
  const label = (name: keyof AddressValues) => translateLabel(`deliveryInfoSetting.${name}`)
  const text = (name: keyof AddressValues) => joi.string().label(label(name))
  return {
    postalCode: joi.postalCode().label(label('postalCode')),
    prefecture: text('prefecture').max(150),
    city: text('city').max(150),
    line1: text('line1').max(150),
    line2: text('line2').max(150).allow('').optional(),
  }
}) satisfies SchemaBuilder

/** Titles and placeholders are those of the form around them. */
export const AddressFields = () => (
  <>
    <TextInputField
      name="postalCode"
      type="tel"
      autoComplete="postal-code"
      slotProps={{ htmlInput: { pattern: '[0-9]*' } }}
    />
    <TextInputField name="prefecture" autoComplete="address-level1" />
    <TextInputField name="city" autoComplete="address-level2" />
    <TextInputField name="line1" autoComplete="address-line1" />
    <TextInputField name="line2" autoComplete="address-line2" />
  </>
)

interface DeliveryAddressFormProps<User> {
  /** Nothing can be sent until it has loaded. */
  deliveryInfo: User | null | undefined
  onSubmitSetting: (address: AddressValues, user: User) => Promise<unknown>
  /** Called once the address is saved. */
  onClose?: () => void
  namespace?: 'deliveryInfoSetting' | 'lotteryDeliveryInfo'
}

export function DeliveryAddressForm<User extends Customer>({
  deliveryInfo,
  onSubmitSetting,
  onClose,
  namespace = 'deliveryInfoSetting',
}: DeliveryAddressFormProps<User>) {
  const { t } = useTranslator(namespace)
  const { showMessage } = useMessage()

  async function submit(address: AddressValues) {
    if (!deliveryInfo) return
    await onSubmitSetting(address, deliveryInfo)
    showMessage(t('submitSuccess'))
    onClose?.()
  }

  return (
    <Form
      namespace={namespace}
      schema={deliveryAddressSchema}
      values={toAddressValues(deliveryInfo?.address)}
      record={useCustomerRecord(deliveryInfo)}
      whole={wholeAddress}
      onSubmit={submit}
    >
      <AddressFields />
      <SubmitButton sx={{ my: 6 }} />
    </Form>
  )
}
