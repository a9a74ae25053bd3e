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
  /^(token|authToken|csvUrl)$|export|^(validateAccount|ticketDistributionLink|shortLink)\(|"searchTerm":"/i

function withoutSecrets(stored: NormalizedCacheObject) {
  const { ROOT_MUTATION, ROOT_SUBSCRIPTION, ...objects } = stored
  return Object.fromEntries(
    Object.entries(objects).map(([id, object]) => [
      id,
      Object.fromEntries(Object.entries(object ?? {}).filter(([field]) => !secretFields.test(field))),
    ]),
  )
}

const isUnchanged = (objects: NormalizedCacheObject, written: NormalizedCacheObject) =>
  Object.keys(objects).length === Object.keys(written).length &&
  Object.entries(objects).every(([id, object]) => written[id] === object)

/** Keeps a copy of the cache on the device, so that the next run starts with what was seen last. */
export function createCacheKeeper(cache: ClientCache, storage = deviceStorageAdapter) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let writing: Promise<unknown> = Promise.resolve()
  let written: NormalizedCacheObject = {}

  function write() {
    drop()
    const objects = cache.extract()
    // The clock and the language move the cache's texts alone.
    if (isUnchanged(objects, written)) return
    written = objects
    const text = JSON.stringify({ schema: schemaFingerprint, objects: withoutSecrets(objects) })
    writing = text.length > maximumLength ? storage.removeItem(key) : storage.setItem(key, text)
    // A full device costs the copy, never the running application.
    writing = writing.catch(() => {})
  }
  function drop() {
    clearTimeout(timer)
    timer = undefined
  }
  function announce() {
    drop()
    timer = setTimeout(write, writeDelay)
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
      cache.onChange = announce
      // Writing a large copy takes longer than a frame: it waits until nothing moves.
      addEventListener('scroll', () => timer && announce(), { passive: true, capture: true })
      addEventListener('visibilitychange', () => timer && document.hidden && write(), { capture: true })
      addEventListener('storage', ({ key: changed, newValue }) => {
        // The user has signed out in another window.
        if (!changed?.endsWith(key) || newValue !== null) return
        drop()
        cache.onChange = undefined
      })
    },
    /** Drops the write to come and waits for one under way. */
    async cancel() {
      drop()
      written = {}
      await writing
    },
  }
}
