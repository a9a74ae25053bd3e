export type AnalyticsPlugin = {
  initialize?: () => Promise<void>
  track?: (event: string, payload: Record<string, unknown>) => Promise<void>
  identify?: (userId: string, traits: Record<string, unknown>) => Promise<void>
  page?: (data: Record<string, unknown>) => Promise<void>
}

export type AnalyticsOptions = { app: string; version: string; plugins: AnalyticsPlugin[] }

// Hands every call to each plugin, once all of them are ready.
export function createAnalyticsCore({ plugins, ...application }: AnalyticsOptions) {
  const ready = Promise.all(plugins.map((plugin) => plugin.initialize?.()))
  const toAll = async (call: (plugin: AnalyticsPlugin) => Promise<void> | undefined) => {
    await ready
    await Promise.all(plugins.map(call))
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
