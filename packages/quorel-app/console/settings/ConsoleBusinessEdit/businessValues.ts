import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { BusinessInput, Gender } from '#/schema/types.generated'
import type { BusinessInput as BusinessValues } from '#/shell/device/preferences'

export type { BusinessValues }

export const nameFields = ['lastNameKanji', 'firstNameKanji', 'lastNameKana', 'firstNameKana'] as const
export const addressParts = ['state', 'city', 'town', 'line1', 'line2'] as const

export const businessInformationSchema: SchemaBuilder = (joi) => {
  const line = joi.string().max(150)
  const address = { state: line, city: line, town: joi.string(), line1: line, line2: line.allow('') }
  return {
    ...Object.fromEntries(nameFields.map((name) => [name, joi.string().max(50)])),
    gender: joi.string().empty(''),
    birthday: joi.day().raw().empty(joi.valid('', null)),
    // Of an international number the field would keep the first digits alone.
    phone: joi.digits().min(10).max(11).pattern(/^0/),
    postalCode: joi.digits().length(7),
    ...address,
    ...Object.fromEntries(addressParts.map((part) => [`${part}Kana`, address[part]])),
  }
}

export function toBusinessInput(values: BusinessValues): BusinessInput {
  const address = (script: '' | 'Kana') => ({
    postalCode: values.postalCode,
    ...Object.fromEntries(addressParts.map((part) => [part, values[`${part}${script}`]])),
  })
  return {
    ...Object.fromEntries(nameFields.map((name) => [name, values[name]])),
    gender: values.gender as Gender,
    birthday: values.birthday.replaceAll('/', '-'),
    phone: values.phone,
    addressKanji: address(''),
    addressKana: address('Kana'),
  }
}
