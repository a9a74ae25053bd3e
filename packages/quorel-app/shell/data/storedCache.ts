import type { NormalizedCacheObject, StoreObject } from '@apollo/client'
import { Preferences } from '@capacitor/preferences'
import { schemaFingerprint } from '#/schema/facts.generated'
import { onMove } from '#/shell/device/stillness'
import { isPageOf } from '#/shell/session/pageUser'
import type { ClientCache } from './cache'
import type { DeviceOwner } from './deviceOwner'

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
  /^(token|authToken|csvUrl)$|export|^ticketDistributionLink|^(validateAccount|multiItemSerials|shortLink)\(|"searchTerm":"/i
// The very id of these may do so.
const secretObjects = /^(TicketDistributionLink|MultiItemSerial):/

// The cache replaces an object that changes, so each is put into words once.
const texts = new WeakMap<StoreObject, string>()

function withoutSecrets(object: StoreObject = {}) {
  if (!texts.has(object)) {
    const fields = Object.entries(object).filter(([field]) => !secretFields.test(field))
    texts.set(object, JSON.stringify(Object.fromEntries(fields)))
  }
  return texts.get(object)
}

const toText = ({ ROOT_MUTATION, ROOT_SUBSCRIPTION, ...objects }: NormalizedCacheObject) =>
  Object.entries(objects)
    .filter(([id]) => !secretObjects.test(id))
    .map(([id, object]) => `${JSON.stringify(id)}:${withoutSecrets(object)}`)
    .join()

const isUnchanged = (objects: NormalizedCacheObject, written: NormalizedCacheObject) =>
  Object.keys(objects).length === Object.keys(written).length &&
  Object.entries(objects).every(([id, object]) => written[id] === object)

// The owner stands first, so that another window can tell whose copy it is without reading all of it.
const opening = (owner: DeviceOwner) => `{"owner":${JSON.stringify(owner)},`

/** Keeps a copy of the cache on the device, so that the next run starts with what was seen last. */
export function createCacheKeeper(cache: ClientCache, storage = deviceStorageAdapter) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let writing: Promise<unknown> = Promise.resolve()
  let written: NormalizedCacheObject = {}
  let owner: DeviceOwner = null
  let restoring: Promise<void> | undefined

  // A copy without objects still says whose drafts and records lie beside it.
  const toCopy = (objects: NormalizedCacheObject) =>
    `${opening(owner)}"schema":"${schemaFingerprint}","objects":{${toText(objects)}}}`

  function store(objects: NormalizedCacheObject) {
    written = objects
    // A full device costs the copy, never the running application.
    writing = writeCopy(objects).catch(() => {})
    return writing
  }
  async function writeCopy(objects: NormalizedCacheObject) {
    let text = toCopy(objects)
    if (text.length > maximumLength) {
      const { newestObjects } = await import('./newestObjects')
      // Another copy has been written meanwhile, or the user has gone.
      if (written !== objects) return
      text = toCopy(newestObjects(objects, maximumLength * 0.8))
    }
    // Frozen meanwhile, the page may come back after its user.
    if (isPageOf()) await storage.setItem(key, text.length > maximumLength ? toCopy({}) : text)
  }
  function write() {
    drop()
    const objects = cache.extract()
    // The clock and the language move the cache's texts alone.
    if (!isUnchanged(objects, written)) void store(objects)
  }
  function drop() {
    clearTimeout(timer)
    timer = undefined
  }
  function announce() {
    drop()
    timer = setTimeout(write, writeDelay)
  }

  async function restore() {
    try {
      const copy = JSON.parse((await storage.getItem(key)) || 'null')
      owner = copy?.owner ?? null
      if (copy?.schema === schemaFingerprint) cache.begin(copy.objects)
      else if (copy && !owner) await storage.removeItem(key)
    } catch {
      await storage.removeItem(key).catch(() => {})
    }
    cache.onChange = announce
    // Writing a large copy takes longer than a frame: it waits until nothing moves.
    onMove(() => timer && announce())
    addEventListener('visibilitychange', () => timer && document.hidden && write(), { capture: true })
    addEventListener('storage', ({ key: changed, newValue }) => {
      if (!changed?.endsWith(key)) return
      // Somebody has signed in or out in another window.
      const isOurs = newValue ? newValue.startsWith(opening(owner)) : !owner
      if (!isOurs) drop()
      cache.onChange = isOurs ? announce : undefined
    })
  }

  return {
    restore: () => (restoring ??= restore()),
    owner: () => owner,
    /** Says whose the cache is from now on. The device knows it at once. */
    async assign(next: DeviceOwner) {
      cache.onChange = announce
      if (opening(next) === opening(owner)) return
      owner = next
      await (next ? store(cache.extract()) : storage.removeItem(key))
    },
    /** Drops the write to come and waits for one under way. */
    async cancel() {
      drop()
      written = {}
      await writing
    },
  }
}
