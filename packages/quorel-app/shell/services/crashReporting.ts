import type { Span } from '@sentry/browser'
import { NothingToTell } from '#/shell/data/nothingToTell'

type CrashClient = typeof import('./crashClient')

const address = import.meta.env.QUOREL_CRASH_REPORTING_URL

// The library comes after the first drawing. What happens before it has arrived waits here.
const waiting: ((client: CrashClient) => void)[] = []
let client: CrashClient | undefined
let loading = false

function deliver() {
  if (client) for (const next of waiting.splice(0)) next(client)
}

async function fetchClient() {
  if (!address) return
  const loaded = await import('./crashClient')
  removeEventListener('error', collectError)
  removeEventListener('unhandledrejection', collectRejection)
  loaded.startCrashClient({ dsn: address })
  client = loaded
  deliver()
}

function loadClient() {
  if (loading) return
  loading = true
  fetchClient().catch(() => {
    loading = false
  })
}

function tell(use: (client: CrashClient) => void) {
  if (address) waiting.push(use)
  deliver()
}

function collect(error: unknown) {
  tell((loaded) => loaded.captureException(error))
  loadClient()
}
const collectError = (event: ErrorEvent) => collect(event.error ?? event.message)
const collectRejection = (event: PromiseRejectionEvent) => collect(event.reason)

export function startCrashReporting() {
  if (!address) return
  addEventListener('error', collectError)
  addEventListener('unhandledrejection', collectRejection)
  addEventListener('load', () => setTimeout(loadClient, 2000))
}

export const setCrashTag = (name: string, value: string | undefined) =>
  tell((loaded) => loaded.setTag(name, value))

export function reportError(error: unknown, place: string) {
  if (error instanceof NothingToTell) return null
  if (!address) console.error(place, error)
  tell((loaded) => loaded.sendReport(error, place))
  loadClient()
  return null
}

const errorStatus = 2

export type TimedSpan = ReturnType<typeof startSpan>

/** Times something as a transaction of its own. The times are taken here, since the library may come later. */
export function startSpan(name: string, attributes: Record<string, string | number>) {
  let span: Span | undefined
  const now = (use: (client: CrashClient, time: Date) => void) => {
    const time = new Date()
    tell((loaded) => use(loaded, time))
  }
  now(({ startInactiveSpan }, startTime) => {
    span = startInactiveSpan({ name, attributes, startTime, parentSpan: null })
  })
  return {
    /** Times a part of it, until the function that it gives is called. */
    startChild(name: string) {
      let child: Span | undefined
      now(({ startInactiveSpan }, startTime) => {
        child = startInactiveSpan({ name, startTime, parentSpan: span })
      })
      return () => now((_, time) => child?.end(time))
    },
    fail: (message: string) => now(() => span?.setStatus({ code: errorStatus, message })),
    end: () => now((_, time) => span?.end(time)),
  }
}
