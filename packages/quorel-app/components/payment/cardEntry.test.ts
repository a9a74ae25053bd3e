import { expect, test } from 'vitest'
import { validate } from '#/i18n/validation/validate'
import { isCard, paymentCreateSchema, toCardInput } from './cardEntry'

// A mask fills its empty places with this blank.
const gap = '\u2000'
const entry = {
  cardNumber: `3782 8224 6310 005${gap}`,
  cardHolder: 'HANA SATO',
  securityCode: `123${gap}`,
  expirationDate: '01/30',
}

test('a number and a code shorter than their masks are sent as digits alone', () => {
  expect(toCardInput(entry)).toEqual({
    number: '378282246310005',
    name: 'HANA SATO',
    cvc: '123',
    expMonth: '01',
    expYear: '30',
  })
})

test.each([
  [{ last4: '0005', expMonth: 1, expYear: 2030 }, true],
  [{ last4: '0005', expMonth: 1, expYear: 2027 }, false],
  [{ last4: '4242', expMonth: 1, expYear: 2030 }, false],
  [null, false],
])('the registered card %j is the one that was typed: %s', (registered, isSame) => {
  expect(isCard(registered, toCardInput(entry))).toBe(isSame)
})

test.each([
  ['01/30', true],
  ['12/30', true],
  ['00/30', false],
  ['13/30', false],
  [`12/3${gap}`, false],
])('the expiry %s passes: %s', (expirationDate, passes) => {
  expect(validate(paymentCreateSchema, { ...entry, expirationDate }).failures).toHaveLength(passes ? 0 : 1)
})
