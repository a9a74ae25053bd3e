import {
  type BrowserOptions,
  browserTracingIntegration,
  captureException,
  type Event,
  getCurrentScope,
  init,
  setTag,
  startInactiveSpan,
} from '@sentry/browser'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isWorthReporting } from './crashFilter'
import { withoutCodes } from './withoutCodes'

function clean<Value>(value: Value): Value {
  if (typeof value === 'string') return withoutCodes(value) as Value
  if (Array.isArray(value)) return value.map(clean) as Value
  if (value && Object.getPrototypeOf(value) === Object.prototype)
    return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, clean(part)])) as Value
  return value
}

// The kit's own bookkeeping on the event is no data.
const cleanEvent = <Sent extends Event>({ sdkProcessingMetadata, ...event }: Sent) =>
  ({ ...clean(event), sdkProcessingMetadata }) as Sent

export function startCrashClient(options: BrowserOptions) {
  const client = init({
    tracesSampleRate: 1,
    release: runtimeConfig.releaseVersion,
    maxBreadcrumbs: 50,
    attachStacktrace: true,
    environment: runtimeConfig.environment,
    dist: import.meta.env.CI_BUILD_NUMBER || undefined,
    integrations: [browserTracingIntegration()],
    tracePropagationTargets: [
      'localhost',
      /^capacitor:\/\//,
      'capacitor://localhost',
      /^https?:\/\/localhost(:\d+)?/,
      'ionic://localhost',
      runtimeConfig.domain,
    ].filter(Boolean),
    beforeSend: (event) => (isWorthReporting(event) ? cleanEvent(event) : null),
    // The filter below sees a whole trace only when it isn't sent span by span.
    traceLifecycle: 'static',
    beforeSendTransaction: cleanEvent,
    ...options,
  })
  // What travels with a trace, to the service as well, names the page once more.
  client?.on('createDsc', (trace) => {
    if (trace.transaction) trace.transaction = withoutCodes(trace.transaction)
  })
  setTag('application', 'root')
  setTag('applicationKey', runtimeConfig.applicationKey)
}

export function sendReport(error: unknown, place: string) {
  getCurrentScope().setTag('occured', place)
  captureException(error)
}

export { captureException, setTag, startInactiveSpan }
