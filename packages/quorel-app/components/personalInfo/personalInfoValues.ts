import type { Schema } from 'joi'
import type { Gender } from '#/api/enumerations/users'
import type { PersonalInfoQuery } from '#/api/operations/profile.generated'
import { deliveryAddressSchema } from '#/components/customer/DeliveryAddressForm'
import {
  type AddressValues,
  type CustomerInfoValues,
  toAddressValues,
  toCustomerInfoValues,
} from '#/components/customer/deliveryInput'
import type { Customer } from '#/components/customer/missingRequirements'
import { formatBirthday, fromJapan } from '#/i18n/japanTime'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export type PersonalInfo = NonNullable<PersonalInfoQuery['user']>

export type PersonalInfoValues = CustomerInfoValues &
  AddressValues & {
    /** "YYYY/MM/DD" */
    birthday: string | null
    gender: Gender | null
    isMembershipPersonalInformationRequired: boolean
  }

/** A member who owes the information must give all but the building; anybody else, what they like. */
export const personalInfoSchema: SchemaBuilder = (joi) => {
  const rules: Record<string, Schema> = {
    fullName: joi.string().max(50),
    birthday: joi.day().raw().empty(null),
    gender: joi.string().empty(null),
    phoneNumber: joi.phoneNumber(),
    ...deliveryAddressSchema(joi),
  }
  const unlessOwed = { is: true, otherwise: joi.optional().allow('') }
  return {
    ...Object.fromEntries(
      Object.entries(rules).map(([name, rule]) => [
        name,
        rule.when('isMembershipPersonalInformationRequired', unlessOwed),
      ]),
    ),
    isMembershipPersonalInformationRequired: joi.boolean().label('membership'),
  }
}

type Stored = Customer & Pick<PersonalInfo, 'birthday' | 'gender' | 'isMembershipPersonalInformationRequired'>

export const toPersonalInfoValues = (user?: Stored | null): PersonalInfoValues => ({
  ...toCustomerInfoValues(user),
  ...toAddressValues(user?.address),
  birthday: formatBirthday(user?.birthday),
  gender: user?.gender ?? null,
  isMembershipPersonalInformationRequired: !!user?.isMembershipPersonalInformationRequired,
})

export const personalInfoDefaultValues = toPersonalInfoValues()

export const personalInfoInput = (values: PersonalInfoValues) => ({
  updateUserDeliveryInfoInputs: {
    fullName: values.fullName,
    phoneNumber: values.phoneNumber,
    birthday: values.birthday ? fromJapan(values.birthday).toISOString() : null,
    gender: values.gender ?? null,
    address: toAddressValues(values),
  },
})
