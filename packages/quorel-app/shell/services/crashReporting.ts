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
  if (!address) console.error(place, error)
  tell((loaded) => loaded.sendReport(error, place))
  loadClient()
  return null
}
