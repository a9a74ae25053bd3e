import { MessageLink } from '#/i18n/MessageLink'
import { messageRef } from '#/i18n/messages'
import { translateMessage } from '#/i18n/validation/fieldTexts'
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

function takeFromReload(): Record<string, [string, never][]> {
  try {
    const text = sessionStorage.getItem(storageKey)
    sessionStorage.removeItem(storageKey)
    return JSON.parse(text ?? '{}', read)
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
    sessionStorage.setItem(storageKey, JSON.stringify(Object.fromEntries(lasting), write))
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

// A phone may drop the tab while its user looks for a code in their mails. Only then does the page end without a word:
// whoever reloads it wants to see what is stored.
document.addEventListener('visibilitychange', () => {
  if (document.hidden && !isLeft) writeDown()
  else if (!isReloading) sessionStorage.removeItem(storageKey)
})
addEventListener('pagehide', () => {
  isLeft = true
  if (!isReloading) sessionStorage.removeItem(storageKey)
})
addEventListener('pageshow', () => {
  isLeft = false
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
