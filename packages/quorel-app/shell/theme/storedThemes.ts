import type { Theme } from '@mui/material/styles'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import { parseAddress } from '#/shell/navigation/parseAddress'
import { reportError } from '#/shell/services/crashReporting'
import { appTheme, buildTheme } from './appTheme'
import { isRecord, type OwnTheme, readOwnTheme } from './ownTheme'

/**
 * The tenant's `theme.json`: its own colours and type over the base theme, and those of single artists,
 * whose background image is a path in the tenant's folder or an https address.
 */
export type ThemeFile = OwnTheme & { artists?: Record<string, OwnTheme & { bgImage?: string }> }

type ArtistTheme = { theme: Theme; bgImage?: string }
type StoredThemes = { tenant: Theme; artist: (artistId: string) => ArtistTheme }

function readBackground(stored: unknown, leftOut: string[]) {
  if (!stored) return undefined
  const address = typeof stored === 'string' ? parseAddress(stored, runtimeConfig.appStorageUrl) : null
  if (address && /^https?:$/.test(address.protocol)) return address.href
  leftOut.push('bgImage')
}

/** Reads one part of the file, and reports what doesn't hold in it. */
function readPart<Result>(
  stored: unknown,
  name: string,
  read: (fields: Record<string, unknown>, leftOut: string[]) => Result,
) {
  const leftOut = isRecord(stored) ? [] : ['all of it']
  const result = read(isRecord(stored) ? stored : {}, leftOut)
  if (leftOut.length) reportError(new Error(`Left out of ${name}: ${leftOut.join(', ')}`), 'theme')
  return result
}

export function readThemes(file: unknown): StoredThemes {
  const { own, artists } = readPart(file, 'theme.json', (fields, leftOut) => {
    const { artists = {} } = fields
    if (!isRecord(artists)) leftOut.push('artists')
    return { own: readOwnTheme(fields, leftOut), artists: isRecord(artists) ? artists : {} }
  })
  const tenant = Object.keys(own).length ? buildTheme(own) : appTheme
  const readArtist = (artistId: string) =>
    readPart(artists[artistId], `theme.json for artist ${artistId}`, (fields, leftOut): ArtistTheme => {
      const theme = buildTheme(merge(own, readOwnTheme(fields, leftOut)))
      return { theme, bgImage: readBackground(fields.bgImage, leftOut) }
    })
  const built = new Map<string, ArtistTheme>()
  return {
    tenant,
    artist(artistId) {
      if (!Object.hasOwn(artists, artistId)) return { theme: tenant }
      if (!built.has(artistId)) built.set(artistId, readArtist(artistId))
      return built.get(artistId)!
    },
  }
}

function merge(base: object, over: object): OwnTheme {
  const result: Record<string, unknown> = { ...base }
  for (const [key, value] of Object.entries(over))
    result[key] = isRecord(value) && isRecord(result[key]) ? merge(result[key], value) : value
  return result
}

declare global {
  interface Window {
    /** Asked for by `index.html` already. */
    earlyThemeFile?: Promise<ThemeFile | undefined>
  }
}

async function fetchThemeFile(): Promise<ThemeFile> {
  const early = await window.earlyThemeFile
  if (early) return early
  const answer = await fetch(`${runtimeConfig.appStorageUrl}theme.json`)
  if (answer.status >= 500) throw new Error(answer.statusText)
  return answer.ok ? answer.json() : {}
}

let themes = readThemes({})
let reading: Promise<void> | undefined
const listeners = new Set<() => void>()
const nextPause = growingPause()

async function readStored(): Promise<void> {
  try {
    themes = readThemes(await fetchThemeFile())
    for (const listener of listeners) listener()
  } catch (error) {
    // Without its own colours the application keeps the base theme: for good if the file is none.
    if (!(error instanceof SyntaxError)) atNextChance(nextPause(), readStored)
  }
}

/** Start-up waits a moment for it, so that the first drawing has its colours already. */
export const loadThemes = () => (reading ??= readStored())

export const storedThemes = {
  read: () => themes,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
