import { expect, test } from 'vitest'
import { distanceBetween, middleOf } from '../location/points'
import { askPlaces, predictPlaces } from './hostedMaps'

test('only "not found" is an answer without a place; every other refusal is a failure', async () => {
  const ask = (status: string) =>
    askPlaces<string>((answer) => answer(status === 'OK' ? 'hall' : null, status))
  expect(await ask('OK')).toBe('hall')
  expect(await ask('ZERO_RESULTS')).toBeUndefined()
  expect(await ask('NOT_FOUND')).toBeUndefined()
  for (const status of ['OVER_QUERY_LIMIT', 'REQUEST_DENIED', 'UNKNOWN_ERROR'])
    await expect(ask(status)).rejects.toThrow(status)
})

test('distances along the ground', () => {
  const tokyo = { latitude: 35.6812, longitude: 139.7671 }
  expect(distanceBetween(tokyo, { latitude: 34.7025, longitude: 135.4959 }) / 1000).toBeCloseTo(403, -1)
  expect(distanceBetween(tokyo, { ...tokyo, latitude: tokyo.latitude + 0.0009 })).toBeCloseTo(100, 0)
})

test('a map opens on the middle of what it shows, circles included', () => {
  expect(middleOf([])).toBeUndefined()
  const middle = middleOf([
    { latitude: 35, longitude: 139, radius: 11_120 },
    { latitude: 36, longitude: 139 },
  ])
  expect(middle?.latitude).toBeCloseTo(35.45, 2)
})

test('a service that could not be loaded is loaded by the next search', async () => {
  const script = () => document.querySelector('script[src*="maps.googleapis.com"]')
  for (const _ of ['first', 'second']) {
    const search = predictPlaces('shibuya')
    await expect.poll(script).not.toBeNull()
    script()?.dispatchEvent(new Event('error'))
    script()?.remove()
    await expect(search).rejects.toThrow('could not load')
  }
})
