import { ThemeContext } from '@emotion/react'
import { type Interpolation, type SerializedStyles, serializeStyles } from '@emotion/serialize'
import { getRegisteredStyles, insertStyles, registerStyles } from '@emotion/utils'
import { createElement, type ElementType, useContext, useInsertionEffect } from 'react'
import { styleCache } from '../styleCache'

export type Props = Record<string, unknown>

export interface Look {
  styles: Interpolation<Props>[]
  /** The widget and all that its styles follow, beside the theme, `sx` and the classes that are given. */
  follows: string
  sx?: unknown
  className?: string
  ownerState?: Props
}

/** Writes a value down, so that equal ones read alike; one that holds a function can't be told: `undefined`. */
export function describe(value: unknown): string | undefined {
  if (typeof value === 'string') return value
  if (typeof value === 'function') return undefined
  if (typeof value !== 'object' || !value) return `\u0001${value}`
  let text = '\u0002'
  for (const name in value) {
    const part = describe((value as Props)[name])
    if (part === undefined) return undefined
    text += `${name}\u0003${part}\u0004`
  }
  return text
}

// They join the sheet when the screen changes, and not while it is being drawn.
const added: [SerializedStyles, boolean][] = []

function insertAdded() {
  for (const styles of added) insertStyles(styleCache, ...styles)
  added.length = 0
}

function workOut({ styles, className = '', sx, ownerState }: Look, theme: object, isTag: boolean) {
  const { registered, key } = styleCache
  const given: string[] = []
  const names = getRegisteredStyles(registered, given, className)
  const serialized = serializeStyles([...styles, ...given], registered, { sx, ownerState, theme })
  registerStyles(styleCache, serialized, isTag)
  added.push([serialized, isTag])
  return `${names}${key}-${serialized.name}`
}

const classesOf = new WeakMap<object, Map<string, string>>()

/** Draws an element in its styles. To work these out takes longest: that is done for the first that looks so. */
export function useLook(element: ElementType, props: Props, look: Look) {
  const theme = useContext(ThemeContext)
  useInsertionEffect(insertAdded)
  let known = classesOf.get(theme)
  if (!known) {
    known = new Map()
    classesOf.set(theme, known)
  }
  const isTag = typeof element === 'string'
  const sx = look.sx ? describe(look.sx) : ''
  const name = `${look.follows}\u0005${isTag}\u0005${look.className}\u0005${sx}`
  let className = sx === undefined ? undefined : known.get(name)
  if (className === undefined) {
    className = workOut(look, theme, isTag)
    if (sx !== undefined) known.set(name, className)
  } else if (import.meta.env.DEV && className !== workOut(look, theme, isTag))
    throw new Error(`The styles follow more than ${look.follows}.`)
  return createElement(element, { ...props, className })
}
