import {
  type Analytics,
  initializeAnalytics,
  isSupported,
  logEvent,
  setDefaultEventParameters,
  setUserId,
  setUserProperties,
} from '@firebase/analytics'
import type { AnalyticsBridge } from './analyticsBridge'
import { getBackendApp } from './backendApp'
import { withoutCodes } from './withoutCodes'

let analytics: Analytics | undefined

// Left alone, the library adds the full address to everything it sends.
const pageAddress = () => ({
  page_location: withoutCodes(location.href),
  page_referrer: withoutCodes(document.referrer),
})

export const webAnalytics: AnalyticsBridge = {
  async initialize({ measurementId }) {
    if (!measurementId || !(await isSupported())) return
    setDefaultEventParameters(pageAddress())
    analytics = initializeAnalytics(getBackendApp(), { config: { send_page_view: false, ...pageAddress() } })
  },
  async setUserId({ userId }) {
    if (analytics) setUserId(analytics, userId)
  },
  async setUserProperty({ name, value }) {
    if (analytics) setUserProperties(analytics, { [name]: value })
  },
  async logEvent({ name, params }) {
    if (!analytics) return
    setDefaultEventParameters(pageAddress())
    logEvent(analytics, name, { ...pageAddress(), ...params })
  },
}
