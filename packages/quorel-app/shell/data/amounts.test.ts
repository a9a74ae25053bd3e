import { expect, test } from 'vitest'
import { formatAmount } from './amounts'

test.each([
  [undefined, '0'],
  [999, '999'],
  [1234567.5, '1,234,568'],
  [-1000, '-1,000'],
  [-0.4, '0'],
])('the amount %s shows as %s', (amount, text) => {
  expect(formatAmount(amount)).toBe(text)
})
