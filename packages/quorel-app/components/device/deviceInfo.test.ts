import { expect, test } from 'vitest'
import { getBrowserName } from './deviceInfo'

test('a browser is named by its engine', () => {
  expect(getBrowserName('Mozilla/5.0 Chrome/130.0 Safari/537.36 Edg/130.0')).toBe('Chrome')
})
