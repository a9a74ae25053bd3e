import type { SchemaBuilder } from '#/i18n/validation/validate'
import { validationPatterns } from '#/i18n/validation/validationPatterns'

/** Forms that ask for an address alone. */
export const emailSchema: SchemaBuilder = (joi) => ({
  email: joi.string().pattern(validationPatterns.email),
})
