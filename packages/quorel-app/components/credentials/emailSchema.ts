import type { SchemaBuilder } from '#/i18n/validation/validate'

/** Forms that ask for an address alone. */
export const emailSchema: SchemaBuilder = (joi) => ({
  email: joi.email(),
})
