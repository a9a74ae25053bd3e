import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useGeolocation } from './useGeolocation'
import { useIsInsideRadius } from './useIsInsideRadius'

afterEach(() => {
  cleanup()
  Reflect.deleteProperty(navigator, 'geolocation')
})

function startBrowser(ask: (allow: PositionCallback, refuse: (error: object) => void) => void) {
  const geolocation = { getCurrentPosition: ask, watchPosition: vi.fn(() => 7), clearWatch: vi.fn() }
  Object.defineProperty(navigator, 'geolocation', { configurable: true, value: geolocation })
  return geolocation
}

test('a watch that begins after the screen was left is cleared', async () => {
  const position = { coords: {}, timestamp: 0 } as GeolocationPosition
  const { watchPosition, clearWatch } = startBrowser((allow) => allow(position))
  const { result } = renderHook(useGeolocation)
  await result.current.watch()
  expect(watchPosition).not.toHaveBeenCalled()

  await act(() => result.current.requestPermission())
  const started = result.current.watch()
  await result.current.unwatch()
  await started
  expect(watchPosition).toHaveBeenCalledOnce()
  expect(clearWatch).toHaveBeenCalledExactlyOnceWith(7)
})

test('a refusal is no permission, another failure is a failure', async () => {
  const { result } = renderHook(useGeolocation)
  startBrowser((_, refuse) => refuse({ code: 1, message: 'User denied Geolocation' }))
  await act(() => result.current.requestPermission())
  expect(result.current.permission).toBe(false)
  startBrowser((_, refuse) => refuse({ code: 3, message: 'Timeout expired' }))
  await expect(result.current.requestPermission()).rejects.toMatchObject({ code: 3 })
})

test('the answer stands while the position is lost', () => {
  const centre = { latitude: 35.67, longitude: 139.7 }
  const device = { latitude: 35.67072, longitude: 139.7 }
  const { result, rerender } = renderHook(useIsInsideRadius, {
    initialProps: { locations: [centre, device as typeof device | null], radius: 100 },
  })
  expect(result.current.isInside).toBe(true)
  rerender({ locations: [centre, null], radius: 100 })
  expect(result.current.isInside).toBe(true)
  rerender({ locations: [centre, device], radius: 50 })
  expect(result.current.isInside).toBe(false)
})
