type CrashClient = typeof import('./crashClient.ts')

const address = import.meta.env.QUOREL_CRASH_REPORTING_URL

// The library comes after the first drawing. What happens before it has arrived waits here.
const waiting: ((client: CrashClient) => void)[] = []
let loading: Promise<CrashClient> | undefined

async function load() {
  const client = await import('./crashClient.ts')
  removeEventListener('error', collectError)
  removeEventListener('unhandledrejection', collectRejection)
  client.startCrashClient({ dsn: address })
  return client
}

function withClient(use: (client: CrashClient) => void) {
  if (!address) return
  waiting.push(use)
  loading ??= load()
  loading.then(
    (client) => {
      for (const next of waiting.splice(0)) next(client)
    },
    () => {
      loading = undefined
    },
  )
}

const collect = (error: unknown) => withClient((client) => client.captureException(error))
const collectError = (event: ErrorEvent) => collect(event.error ?? event.message)
const collectRejection = (event: PromiseRejectionEvent) => collect(event.reason)

export function startCrashReporting() {
  if (!address) return
  addEventListener('error', collectError)
  addEventListener('unhandledrejection', collectRejection)
  addEventListener('load', () => setTimeout(() => withClient(() => {}), 2000))
}

export const setCrashTag = (name: string, value: string | undefined) =>
  withClient((client) => client.setTag(name, value))

export function reportError(error: unknown, place: string) {
  if (!address) console.error(place, error)
  withClient((client) => client.sendReport(error, place))
  return null
}
