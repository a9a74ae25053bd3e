import { expect, test } from 'vitest'
import { wayOf } from './waysToPay'

test.each([
  [true, 'cash', 'konbini'],
  [true, null, 'konbini'],
  [false, 'cash', 'credit_card'],
  [null, 'cash', 'credit_card'],
  [false, 'prepaid_point', 'prepaid_point'],
  [null, null, 'prepaid_point'],
] as const)('an order with isKonbini %s and the type %s was paid by %s', (isKonbini, paymentType, way) => {
  expect(wayOf({ isKonbini, paymentType })).toBe(way)
})
