import type { Theme, ThemeOptions } from '@mui/material/styles'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { appTheme, buildTheme } from './appTheme'

/**
 * The tenant's `theme.json`: its own colours and type over the base theme, and those of single artists,
 * whose background image is a path in the tenant's folder or an https address.
 */
export type ThemeFile = OwnTheme & { artists?: Record<string, OwnTheme & { bgImage?: string }> }
type OwnTheme = Pick<ThemeOptions, 'palette' | 'typography'>

type StoredThemes = { tenant: Theme; artist: (artistId: string) => { theme: Theme; bgImage?: string } }

const pick = ({ palette, typography }: OwnTheme): OwnTheme => ({
  ...(palette && { palette }),
  ...(typography && { typography }),
})

export function readThemes(file: ThemeFile): StoredThemes {
  const own = pick(file)
  const tenant = Object.keys(own).length ? buildTheme(own) : appTheme
  const built = new Map<string, { theme: Theme; bgImage?: string }>()
  return {
    tenant,
    artist(artistId) {
      const stored = Object.hasOwn(file.artists ?? {}, artistId) ? file.artists?.[artistId] : undefined
      if (!stored) return { theme: tenant }
      if (!built.has(artistId)) {
        const { bgImage } = stored
        built.set(artistId, {
          theme: buildTheme(merge(own, pick(stored))),
          bgImage: bgImage && new URL(bgImage, runtimeConfig.appStorageUrl).href,
        })
      }
      return built.get(artistId)!
    },
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

function merge(base: object, over: object): OwnTheme {
  const result: Record<string, unknown> = { ...base }
  for (const [key, value] of Object.entries(over))
    result[key] = isRecord(value) && isRecord(result[key]) ? merge(result[key], value) : value
  return result
}

declare global {
  interface Window {
    /** Asked for by `index.html` already. */
    earlyThemeFile?: Promise<ThemeFile>
  }
}

const fetchThemeFile = (): Promise<ThemeFile> =>
  window.earlyThemeFile ??
  fetch(`${runtimeConfig.appStorageUrl}theme.json`).then((answer) => (answer.ok ? answer.json() : {}))

const baseThemes = readThemes({})
let themes = baseThemes
let reading: Promise<void> | undefined
const listeners = new Set<() => void>()

/** Start-up waits a moment for it, so that the first drawing has its colours already. */
export const loadThemes = () =>
  (reading ??= fetchThemeFile()
    .then((file) => {
      themes = readThemes(file)
      for (const listener of listeners) listener()
    })
    // Without its own colours the application keeps the base theme.
    .catch(() => undefined))

export const storedThemes = {
  read: () => themes,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
