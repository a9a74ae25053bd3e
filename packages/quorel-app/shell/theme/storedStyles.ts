import type { EmotionCache } from '@emotion/cache'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'

// Among the preferences: a sign-out clears it with them.
const key = 'CapacitorStorage.firstStyles'
const maximumLength = 100_000

type FirstStyles = { buildId: string; names: string[]; text: string }

const nothing: FirstStyles = { buildId: runtimeConfig.buildId, names: [], text: '' }

function readStored() {
  try {
    const stored: FirstStyles | null = JSON.parse(localStorage.getItem(key) ?? 'null')
    return stored?.buildId === nothing.buildId ? stored : nothing
  } catch {
    return nothing
  }
}

/**
 * Keeps the styles of first screens on the device, and begins with them: to build and add them one by one takes a
 * phone as long as to draw the screen. A style's name follows from what it says, so a changed one is added as usual.
 */
export function keepFirstStyles({ sheet, inserted }: EmotionCache) {
  const stored = readStored()
  for (const name of stored.names) inserted[name] = true
  const element = document.createElement('style')
  element.textContent = stored.text
  sheet.hydrate([element])

  const added: string[] = []
  const insert = sheet.insert
  sheet.insert = (rule) => {
    added.push(rule)
    insert.call(sheet, rule)
  }
  void firstFrameEnded.then(() => {
    sheet.insert = insert
    if (!added.length) return
    const names = Object.keys(inserted).filter((name) => !stored.names.includes(name))
    const text = added.join('')
    const isFull = stored.text.length + text.length > maximumLength
    const { buildId, ...old } = isFull ? nothing : stored
    const styles: FirstStyles = { buildId, names: [...old.names, ...names], text: old.text + text }
    try {
      localStorage.setItem(key, JSON.stringify(styles))
    } catch {
      // A full device costs the copy alone.
    }
  })
}
