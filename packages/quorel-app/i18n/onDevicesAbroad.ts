import { afterEach, beforeEach, describe, vi } from 'vitest'

/** Runs tests as on devices in the west, in Japan and in the east of it. */
export const onDevicesAbroad = (tests: () => void) =>
  describe.each(['America/New_York', 'Asia/Tokyo', 'Pacific/Auckland'])('on a device in %s', (zone) => {
    beforeEach(() => void vi.stubEnv('TZ', zone))
    afterEach(() => void vi.unstubAllEnvs())
    tests()
  })
