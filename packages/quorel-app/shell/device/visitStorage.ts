function createStorage(): Storage {
  const entries: Record<string, string> = Object.create(null)
  const methods: Record<Exclude<keyof Storage, number | 'length'>, unknown> = {
    getItem: (key: string) => entries[key] ?? null,
    setItem: (key: string, value: string) => {
      entries[key] = String(value)
    },
    removeItem: (key: string) => {
      delete entries[key]
    },
    clear: () => {
      for (const key of Object.keys(entries)) delete entries[key]
    },
    key: (index: number) => Object.keys(entries)[index] ?? null,
  }
  for (const [name, value] of Object.entries(methods)) Object.defineProperty(entries, name, { value })
  return Object.defineProperty(entries, 'length', { get: () => Object.keys(entries).length }) as never
}

/** Where a browser refuses its storage, what would be kept there lasts for the visit. */
export function replaceRefusedStorage() {
  for (const name of ['localStorage', 'sessionStorage'] as const) {
    try {
      window[name].getItem('')
    } catch {
      Object.defineProperty(window, name, { configurable: true, value: createStorage() })
    }
  }
}
