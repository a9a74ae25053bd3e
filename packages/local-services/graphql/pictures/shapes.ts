type Random = {
  (): number
  between: (low: number, high: number) => number
  whole: (low: number, high: number) => number
  pick: <T>(list: readonly T[]) => T
}

/** The same seed always gives the same picture. */
export function createRandom(seed: number): Random {
  let state = seed >>> 0
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
  const between = (low: number, high: number) => low + next() * (high - low)
  return Object.assign(next, {
    between,
    whole: (low: number, high: number) => Math.floor(between(low, high + 1)),
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)] as T,
  })
}

export type Canvas = { width: number; height: number; cutOut?: boolean; random: Random }

const round = (value: number) => Math.round(value * 10) / 10

type Attributes = Record<string, string | number | undefined>

export function tag(name: string, attributes: Attributes, inner = '') {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${typeof value === 'number' ? round(value) : value}"`)
    .join('')
  return inner ? `<${name}${written}>${inner}</${name}>` : `<${name}${written}/>`
}

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('')

export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  tag('circle', { cx, cy, r, fill, ...more })

export const ellipse = (
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  fill: string,
  more: Attributes = {},
) => tag('ellipse', { cx, cy, rx, ry, fill, ...more })

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  more: Attributes = {},
) => tag('rect', { x, y, width, height, fill, ...more })

export const path = (d: string, fill: string, more: Attributes = {}) => tag('path', { d, fill, ...more })

const stops = (colors: readonly string[]) =>
  colors
    .map((color, index) => {
      const [name, opacity] = color.split('@')
      return tag('stop', { offset: index / (colors.length - 1), 'stop-color': name, 'stop-opacity': opacity })
    })
    .join('')

/** Colours run downward, or at an angle; `#fff@0` is a transparent white. */
export const linear = (id: string, colors: readonly string[], angle = 90) =>
  tag('linearGradient', { id, gradientTransform: `rotate(${angle} .5 .5)` }, stops(colors))

export const radial = (id: string, colors: readonly string[]) => tag('radialGradient', { id }, stops(colors))

/** A soft line of hills from the left to the right edge, closed at the bottom. */
export function hills(
  { width, height, random }: Canvas,
  top: number,
  swing: number,
  fill: string,
  more = {},
) {
  const count = random.whole(3, 5)
  const step = width / count
  let d = `M0 ${round(top + random.between(-swing, swing))}`
  for (let index = 0; index < count; index += 1) {
    const x = step * index
    const y = top + random.between(-swing, swing)
    d += ` S${round(x + step * 0.6)} ${round(y)} ${round(x + step)} ${round(top + random.between(-swing, swing) * 0.6)}`
  }
  return path(`${d} V${height} H0Z`, fill, more)
}

export function star(cx: number, cy: number, radius: number, fill: string, points = 5, depth = 0.45) {
  const corners = Array.from({ length: points * 2 }, (_, index) => {
    const angle = (Math.PI * index) / points - Math.PI / 2
    const length = index % 2 ? radius * depth : radius
    return `${round(cx + Math.cos(angle) * length)} ${round(cy + Math.sin(angle) * length)}`
  })
  return path(`M${corners.join('L')}Z`, fill)
}

export const defs = (...entries: string[]) => `<defs>${entries.join('')}</defs>`

export const backdrop = ({ width, height }: Canvas, fill: string) => rect(0, 0, width, height, fill)

const escapeText = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

export const drawing = (width: number, height: number, ...shapes: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${shapes.join('')}</svg>`

export const write = (text: string, x: number, y: number, size: number, fill: string, more = {}) =>
  tag(
    'text',
    {
      x,
      y,
      fill,
      'font-size': size,
      'font-family': 'system-ui, sans-serif',
      'font-weight': 700,
      'text-anchor': 'middle',
      ...more,
    },
    escapeText(text),
  )
