export type AnalyticsPlugin = {
  initialize?: () => Promise<void>
  track?: (event: string, payload: Record<string, unknown>) => Promise<void>
  identify?: (userId: string, traits: Record<string, unknown>) => Promise<void>
  page?: (data: Record<string, unknown>) => Promise<void>
}

export type AnalyticsOptions = { app: string; version: string; plugins: AnalyticsPlugin[] }

// A plugin that can't start, as when a blocker holds its code back, is left out: no sign-in waits for it.
async function start(plugin: AnalyticsPlugin) {
  try {
    await plugin.initialize?.()
    return [plugin]
  } catch {
    return []
  }
}

export function createAnalyticsCore({ plugins, ...application }: AnalyticsOptions) {
  const started = Promise.all(plugins.map(start))
  const toAll = async (call: (plugin: AnalyticsPlugin) => Promise<void> | undefined) => {
    await Promise.all((await started).flat().map(call))
  }
  return {
    track: (event: string, payload: Record<string, unknown>) =>
      toAll((plugin) => plugin.track?.(event, payload)),
    identify: (userId: string, traits: Record<string, unknown>) =>
      toAll((plugin) => plugin.identify?.(userId, traits)),
    page: (data: Record<string, unknown> = {}) =>
      toAll((plugin) => plugin.page?.({ ...application, ...data })),
  }
}
