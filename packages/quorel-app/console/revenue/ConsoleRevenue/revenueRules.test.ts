import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type Account, exportableYears, mayApplyForPayout, missingRegistration } from './revenueRules'

test.each([
  [undefined, []],
  [new Date(2024, 0, 1), [2024]],
  [new Date(2023, 11, 31), [2024, 2023]],
  [new Date(2017, 5, 1), [2024, 2023, 2022, 2021, 2020]],
])('on 1 March 2024 an artist of %s may export %j', (createdAt, years) => {
  expect(exportableYears(createdAt?.getTime(), new Date(2024, 2, 1).getTime())).toEqual(years)
})

test.each([
  [{}, undefined, true],
  [{ bank: null }, 'bank', true],
  [{ business: null }, 'business', true],
  [{ bank: null, business: null }, 'businessAndBank', true],
  [{ status: 'pending' }, undefined, false],
  [{ paymentType: 'billing', bank: null }, undefined, false],
] as const)('%j is asked for %s, and may apply: %s', (change, missing, mayApply) => {
  const artist = fixture<Account>({
    paymentType: 'connect',
    status: 'active',
    bank: {},
    business: {},
    ...change,
  })
  expect([missingRegistration(artist), mayApplyForPayout(artist)]).toEqual([missing, mayApply])
})
