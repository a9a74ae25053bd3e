import { MessageLink } from '#/i18n/MessageLink'
import { messageRef } from '#/i18n/messages'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import { askerKey } from '#/shell/session/outsideAnswer'
import { holdReloadsBy } from './chunkRecovery'
import { isLeaving } from './leaving'
import { toldKey } from './toldAgain'
import { type Kept, places } from './visitMemory'

// It comes with the forms: without one, a reload takes nothing from anybody.

/** With the tab's other secrets it goes when somebody else signs in. */
const storageKey = 'secure.keptOverReload'

// The text form knows no dates.
function write(this: Record<string, unknown>, name: string, text: unknown) {
  const value = this[name]
  return value instanceof Date ? { $date: +value } : text
}
const read = (_: string, value: { $date?: number } | null) =>
  value?.$date === undefined ? value : new Date(value.$date)

/** Of the entry in the history: a page to which another site has led back stands in a new one. */
const presentKey = () => `${window.history.state?.key} `

function takeFromReload(): Record<string, [string, never][]> {
  try {
    const text = sessionStorage.getItem(storageKey)
    sessionStorage.removeItem(storageKey)
    const { key, maps } = JSON.parse(text ?? '{}', read)
    for (const entry of maps.places)
      if (entry[0].startsWith(key)) entry[0] = entry[0].replace(key, presentKey)
    return maps
  } catch {
    return {}
  }
}

const handedOver = takeFromReload()
const lastingMaps: Record<string, Map<string, unknown>> = {}

/** A map that a reload for a new release hands over to the next run. */
export function lastingMap<Value>(name: string, map = new Map<string, Value>()) {
  for (const [key, value] of handedOver[name] ?? []) if (!map.has(key)) map.set(key, value)
  lastingMaps[name] = map
  return map
}

lastingMap<Kept[]>('places', places)

interface Entry {
  /** Whether it holds what a reload would take. */
  isTyped: () => boolean
  keep: () => void
}

const entries = new Set<Entry>()

/** For a form while it is on screen. */
export function addEntry(entry: Entry) {
  entries.add(entry)
  return () => void entries.delete(entry)
}

export const isSomethingTyped = () => [...entries].some((entry) => entry.isTyped())

function writeDown() {
  for (const entry of entries) entry.keep()
  const lasting = Object.entries(lastingMaps).map(([name, map]) => [name, [...map]])
  try {
    const text = JSON.stringify({ key: presentKey(), maps: Object.fromEntries(lasting) }, write)
    sessionStorage.setItem(storageKey, text)
  } catch {
    // There is no room for it.
  }
}

let isReloading = false
let isLeft = false

/** Hands what was typed over to the tab's next run, which takes it away at once. */
export function keepOverReload() {
  isReloading = true
  writeDown()
  try {
    // A form may have led on, with its word of success, to a page that the reload brings.
    const { message, severity } = messageRef.current?.shown ?? {}
    if (message && severity === 'success') sessionStorage.setItem(toldKey, message)
  } catch {
    // There is no room for it.
  }
}

/**
 * A phone may drop the tab while its user looks for a code in their mails. Only then does the page end without a word:
 * whoever reloads it wants to see what is stored.
 */
export function keepWhileHidden() {
  if (document.hidden && !isLeft) writeDown()
  else if (!isReloading) sessionStorage.removeItem(storageKey)
}
document.addEventListener('visibilitychange', keepWhileHidden)
addEventListener('pagehide', () => {
  isLeft = true
  // Another site sends its answer back to the page.
  if (sessionStorage.getItem(askerKey)) keepOverReload()
  else if (!isReloading) sessionStorage.removeItem(storageKey)
})
addEventListener('pageshow', () => {
  isLeft = isReloading = false
})

let told: number | undefined

/** The page can't go on without a reload, and the user chooses its moment. */
function offerReload() {
  if (told) messageRef.current?.withdraw([told])
  const reload = () => {
    keepOverReload()
    location.reload()
  }
  const button = <MessageLink onClick={reload}>{translateMessage('reloadPage')}</MessageLink>
  told = messageRef.current?.showMessage(translateMessage('newVersion'), 'info', undefined, button, false)
}

holdReloadsBy(() => {
  const isAsked = isSomethingTyped() && !isLeaving()
  if (isAsked) offerReload()
  else keepOverReload()
  return isAsked
})
