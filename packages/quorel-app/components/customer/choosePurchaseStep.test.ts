import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { choosePurchaseStep } from './choosePurchaseStep'
import type { Customer } from './missingRequirements'

const purchase = { direction: '/artists/1/store/proceed', phoneNumber: true, address: true }
const phone = { phoneNumber: '+818011112222', isPhoneNumberVerified: true }
const address = { address: { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2-3' } }

test.each([
  ['no purchase waits', {}, {}, null],
  ['everything is missing', purchase, {}, '/setting/userInfo'],
  [
    'the phone number is not verified',
    purchase,
    { ...phone, isPhoneNumberVerified: false },
    '/setting/userInfo',
  ],
  ['the address is missing', purchase, phone, '/setting/storeDeliveryInfo'],
  ['nothing is missing', purchase, { ...phone, ...address }, purchase.direction],
  ['nothing is needed', { direction: purchase.direction }, {}, purchase.direction],
])('the next step when %s', (_, waiting, user, path) => {
  expect(choosePurchaseStep(waiting, fixture<Customer>(user))).toBe(path)
})
