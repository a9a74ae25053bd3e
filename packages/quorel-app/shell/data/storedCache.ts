import type { NormalizedCacheObject } from '@apollo/client'
import { Preferences } from '@capacitor/preferences'
import { schemaFingerprint } from '#/schema/facts.generated'
import type { ClientCache } from './cache'

const key = 'dataCache'
const writeDelay = 1000
// A device keeps about five million characters for us, and other things want room too.
const maximumLength = 2_000_000

export const deviceStorageAdapter = {
  getItem: async (name: string) => (await Preferences.get({ key: name })).value,
  setItem: (name: string, value?: string | null) => Preferences.set({ key: name, value: value ?? '' }),
  removeItem: (name: string) => Preferences.remove({ key: name }),
}

// What opens something by itself, or would write it into a field's key, stays off the device.
const secretFields =
  /^(token|authToken|csvUrl)$|export|^(validateAccount|ticketDistributionLink)\(|"searchTerm":"/i

function withoutSecrets(stored: NormalizedCacheObject) {
  const { ROOT_MUTATION, ROOT_SUBSCRIPTION, ...objects } = stored
  return Object.fromEntries(
    Object.entries(objects).map(([id, object]) => [
      id,
      Object.fromEntries(Object.entries(object ?? {}).filter(([field]) => !secretFields.test(field))),
    ]),
  )
}

/** Keeps a copy of the cache on the device, so that the next run starts with what was seen last. */
export function createCacheKeeper(cache: ClientCache, storage = deviceStorageAdapter) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let writing: Promise<unknown> = Promise.resolve()

  function write() {
    timer = undefined
    const text = JSON.stringify({ schema: schemaFingerprint, objects: withoutSecrets(cache.extract()) })
    writing = text.length > maximumLength ? storage.removeItem(key) : storage.setItem(key, text)
    // A full device costs the copy, never the running application.
    writing = writing.catch(() => {})
  }

  return {
    async restore() {
      try {
        const copy = JSON.parse((await storage.getItem(key)) || 'null')
        if (copy?.schema === schemaFingerprint) cache.restore(copy.objects)
        else if (copy) await storage.removeItem(key)
      } catch {
        await storage.removeItem(key).catch(() => {})
      }
      cache.onChange = () => {
        timer ??= setTimeout(write, writeDelay)
      }
    },
    /** Drops the write to come and waits for one under way. */
    async cancel() {
      clearTimeout(timer)
      timer = undefined
      await writing
    },
  }
}
