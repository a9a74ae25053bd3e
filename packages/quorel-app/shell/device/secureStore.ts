import { registerPlugin } from '@capacitor/core'

interface SecureStore {
  get(options: { key: string }): Promise<{ value: string | null }>
  set(options: { key: string; value: string }): Promise<void>
  remove(options: { key: string }): Promise<void>
  clear(): Promise<void>
}

const prefix = 'secure.'

// A browser has no keychain: its secrets last as long as the tab.
const tabStore: SecureStore = {
  async get({ key }) {
    return { value: sessionStorage.getItem(prefix + key) }
  },
  async set({ key, value }) {
    sessionStorage.setItem(prefix + key, value)
  },
  async remove({ key }) {
    sessionStorage.removeItem(prefix + key)
  },
  async clear() {
    for (const key of Object.keys(sessionStorage)) if (key.startsWith(prefix)) sessionStorage.removeItem(key)
  },
}

export const secureStore = registerPlugin<SecureStore>('SecureStore', { web: tabStore })
