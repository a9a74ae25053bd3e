import type { SchemaBuilder } from '#/i18n/validation/validate'

export interface ProfileValues {
  /** Of a new picture; null keeps the present one. */
  avatarPath: string | null
  displayName: string
  accountId: string
  introduction: string
}

type Profile = { [Field in 'displayName' | 'accountId' | 'introduction']?: string | null }

export const toProfileValues = (user?: Profile | null): ProfileValues => ({
  avatarPath: null,
  displayName: user?.displayName ?? '',
  accountId: user?.accountId ?? '',
  introduction: user?.introduction ?? '',
})

export const myProfileEditSchema: SchemaBuilder = (joi) => ({
  avatarPath: joi.string().allow('', null).optional(),
  displayName: joi.string().max(50),
  accountId: joi
    .string()
    .pattern(/^[a-zA-Z0-9_]*$/)
    .max(20),
  introduction: joi.paragraphs().allow('').max(150).optional(),
})
