import type { SchemaBuilder } from '#/i18n/validation/validate'

export const firstPasswordSchema: SchemaBuilder = (joi) => ({ password: joi.password().min(6) })
