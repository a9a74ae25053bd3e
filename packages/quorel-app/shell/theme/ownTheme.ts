import { decomposeColor, type ThemeOptions } from '@mui/material/styles'
import { appTheme } from './appTheme'

/** What a tenant or an artist may set of the base theme. */
export type OwnTheme = Pick<ThemeOptions, 'palette' | 'typography'>

type Fields = Record<string, unknown>
type IsSound = (value: unknown, base: unknown, name: string) => boolean

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** The widgets compute with colours, which they can't by name. */
function isColor(value: unknown) {
  try {
    const { values } = decomposeColor(value as string)
    return values.length > 2 && values.every(Number.isFinite)
  } catch {
    return false
  }
}

const sections: Record<keyof OwnTheme, IsSound> = {
  palette(value, base, name) {
    if (name === 'mode') return value === 'light' || value === 'dark'
    if (name === 'gradient') return typeof value === 'string'
    return typeof base === 'number' ? Number.isFinite(value) : typeof base === 'string' && isColor(value)
  },
  typography: (value, base) =>
    ['string', 'number', 'undefined'].includes(typeof base) &&
    (typeof value === 'string' || Number.isFinite(value)),
}

/**
 * Every widget reads the theme, and one bad field would take them all from the screen. So it is left out, and
 * its name goes to `leftOut`.
 */
export function readOwnTheme(stored: Fields, leftOut: string[]): OwnTheme {
  const read = (value: unknown, base: unknown, place: string[], isSound: IsSound): unknown => {
    if (isRecord(value) && isRecord(base)) {
      const fields = Object.entries(value).map(([name, field]) => {
        const known = Object.hasOwn(base, name) ? base[name] : undefined
        return [name, read(field, known, [...place, name], isSound)]
      })
      return Object.fromEntries(fields.filter(([, field]) => field !== undefined))
    }
    if (isSound(value, base, place.at(-1)!)) return value
    leftOut.push(place.join('.'))
  }
  const own = Object.entries(sections).flatMap(([name, isSound]) => {
    if (stored[name] === undefined) return []
    const section = read(stored[name], appTheme[name as keyof OwnTheme], [name], isSound)
    return isRecord(section) ? [[name, section]] : []
  })
  return Object.fromEntries(own)
}
