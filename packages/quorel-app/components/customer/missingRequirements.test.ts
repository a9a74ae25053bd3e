import { expect, test } from 'vitest'
import { type Customer, missingRequirements } from './missingRequirements'

const all = ['full_name', 'phone_number', 'address', 'gender', 'birthday'] as const
const address = { postalCode: '1500001', prefecture: '東京都', city: '渋谷区', line1: '1-2-3', line2: '' }
const complete: Customer = {
  fullName: '山田 あかり',
  phoneNumber: '09012345678',
  isPhoneNumberVerified: true,
  address,
  gender: 'female',
  birthday: 0,
}

test.each<[string, Customer | null, readonly string[]]>([
  ['everything, without a building', complete, []],
  ['no user', null, all],
  ['a number that is not verified', { ...complete, isPhoneNumberVerified: false }, ['phone_number']],
  ['the mark without a number', { ...complete, phoneNumber: '' }, ['phone_number']],
  ['an address without a street', { ...complete, address: { ...address, line1: '' } }, ['address']],
])('owed with %s', (_, user, owed) => {
  expect(missingRequirements(all, user)).toEqual(owed)
})

test('what this client has no form for is not owed', () => {
  expect(missingRequirements(['a newer one' as 'gender', 'gender'], null)).toEqual(['gender'])
})
