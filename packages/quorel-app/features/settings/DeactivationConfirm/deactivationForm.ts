import type { SchemaBuilder } from '#/i18n/validation/validate'

/** The service knows a reason by its place here, counted from 1. */
export const reasons = [
  'artistReason',
  'favoriteArtistReason',
  'itemReason',
  'useAppReason',
  'functionReason',
  'priceReason',
  'privacyReason',
  'otherReason',
] as const

export const otherReasonNumber = '8'

export const deactivationDefaultValues = { reasonNumber: '1', otherReason: '', opinion: '' }
export type DeactivationValues = typeof deactivationDefaultValues

export const deactivationSchema: SchemaBuilder = (joi) => ({
  reasonNumber: joi.string(),
  otherReason: joi
    .string()
    .when('reasonNumber', { is: otherReasonNumber, otherwise: joi.optional().allow('') }),
  opinion: joi.paragraphs().allow('').optional(),
})

export const toDeactivationInput = ({ reasonNumber, otherReason, opinion }: DeactivationValues) => ({
  reasonNumber: Number(reasonNumber),
  ...(otherReason && { otherReason }),
  opinion,
})
