import type { EventCollectionBoxFragment } from '#/api/fragments/events.generated'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export interface PickupValues {
  pickupLocation: string
  purchaseLimitPerPickup: number | string
  validMinutes: number | string
}

export const pickupSchema =
  (maxValidMinutes: number): SchemaBuilder =>
  (joi) => ({
    pickupLocation: joi.string(),
    purchaseLimitPerPickup: joi.number().integer().min(1).allow(''),
    validMinutes: joi.number().integer().min(10).max(maxValidMinutes),
  })

export const toPickupValues = (stored: EventCollectionBoxFragment): PickupValues => ({
  pickupLocation: stored.pickupLocation ?? '',
  purchaseLimitPerPickup: String(stored.purchaseLimitPerPickup || ''),
  validMinutes: String(stored.validMinutes || ''),
})
