import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { name, version } from '#/package.json'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'
import {
  initAnalyticsPlugin,
  logAnalyticsEvent,
  setAnalyticsUserId,
  setAnalyticsUserProperty,
} from './analyticsBridge'
import { type AnalyticsOptions, type AnalyticsPlugin, createAnalyticsCore } from './analyticsCore'
import { withoutCodes } from './withoutCodes'

type Payload = Record<string, unknown>

export class AnalyticsClient {
  readonly analytics: ReturnType<typeof createAnalyticsCore>

  constructor(options: AnalyticsOptions) {
    this.analytics = createAnalyticsCore(options)
  }

  track(event: string, payload: Payload) {
    return this.analytics.track(event, payload)
  }

  ecommerce(payload: Payload) {
    return this.analytics.track('purchase', payload)
  }

  async identify(user: { uid: string } | null | undefined, traits: Payload) {
    if (user) await this.analytics.identify(user.uid, traits)
  }

  page(data?: Payload) {
    // Read now: the event may have to wait for the library, while the user moves on.
    return this.analytics.page({
      page_title: document.title,
      page_location: withoutCodes(location.href),
      ...data,
    })
  }
}

const hostedAnalytics: AnalyticsPlugin = {
  // Events wait for it in their order.
  initialize: () => firstFrameEnded.then(() => initAnalyticsPlugin(runtimeConfig.firebase)),
  track: (event, params) => logAnalyticsEvent({ name: event, params }),
  async identify(userId, traits) {
    await setAnalyticsUserId(userId)
    for (const [trait, value] of Object.entries(traits))
      await setAnalyticsUserProperty({ name: trait, value: String(value) })
  },
  page: (params) => logAnalyticsEvent({ name: 'page_view', params }),
}

export const createAnalytics = () => new AnalyticsClient({ app: name, version, plugins: [hostedAnalytics] })

export const useCreateAnalytics = () => useState(createAnalytics)[0]

const AnalyticsContext = createContext<{ analytics: AnalyticsClient | null }>({ analytics: null })

export function AnalyticsProvider(props: { analytics: AnalyticsClient | null; children: ReactNode }) {
  const { analytics, children } = props
  const value = useMemo(() => ({ analytics }), [analytics])
  return <AnalyticsContext value={value}>{children}</AnalyticsContext>
}

export const useAnalytics = () => useContext(AnalyticsContext)

/** Reports an event that names the tenant: `applicationKey` is added to what it carries. */
export function useTrackWithKey() {
  const { analytics } = useAnalytics()
  return useCallback(
    (event: string, payload?: Payload) =>
      void analytics?.track(event, { applicationKey: runtimeConfig.applicationKey, ...payload }),
    [analytics],
  )
}

export function useTrackViewItem<Data>(data: Data | null | undefined, toItems: (data: Data) => Payload[]) {
  const { analytics } = useAnalytics()
  const latest = useRef(toItems)
  latest.current = toItems
  useEffect(() => {
    if (data) analytics?.track('view_item', { items: latest.current(data) })
  }, [analytics, data])
}
