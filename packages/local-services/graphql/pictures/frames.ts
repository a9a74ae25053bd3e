import { type Canvas, circle, linear, path, radial, rect, repeat, star, tag } from './shapes.ts'

const metals = [
  ['#eef2f6', '#9fb0c0', '#f8fbff', '#8797a8'],
  ['#ffe9a8', '#c9962f', '#fff6d0', '#a8741a'],
  ['#a8f0ff', '#c7a6ff', '#ffc6ec', '#fff3b0'],
]

/** The border of a collectable card, in silver, gold or rainbow, with its stars. */
function card({ width, height }: Canvas, rarity: number) {
  const edge = width * 0.035
  const metal = metals[Math.min(rarity, metals.length - 1)]!
  const size = width * 0.036
  const line = (inset: number, stroke: string, wide: number, rx = edge * 1.1) =>
    rect(inset, inset, width - inset * 2, height - inset * 2, 'none', {
      rx,
      stroke,
      'stroke-width': wide,
    })
  return [
    `<defs>${linear('metal', metal, 35)}${linear('shade', ['#000@0', '#000@.55'])}${linear('shine', ['#fff@0', '#fff@.34', '#fff@0'], 20)}</defs>`,
    rect(0, height * 0.78, width, height * 0.22, 'url(#shade)'),
    path(`M${width * 0.1} 0H${width * 0.42}L${width * 0.06} ${height}H${-width * 0.26}Z`, 'url(#shine)'),
    line(edge / 2, 'url(#metal)', edge),
    // A photo can't leave its corners transparent.
    line(edge / 2, 'url(#metal)', edge, 0),
    line(edge * 1.45, '#ffffff88', 1.5),
    repeat(rarity + 1, (index) =>
      star(width / 2 + (index - rarity / 2) * size * 2.5, height - edge * 2.6, size, 'url(#metal)'),
    ),
  ].join('')
}

function capsules({ width, height, random }: Canvas) {
  const size = Math.min(width, height)
  const colors = ['#ff5d8f', '#ffb703', '#3ec9a7', '#4d8dff', '#a06cff']
  const capsule = (x: number, y: number, r: number, color: string) =>
    tag(
      'g',
      { transform: `translate(${Math.round(x)} ${Math.round(y)}) rotate(${random.whole(-40, 40)})` },
      circle(0, r * 0.12, r * 1.04, '#00000030') +
        circle(0, 0, r, '#ffffff') +
        path(`M${-r} 0A${r} ${r} 0 0 1 ${r} 0Z`, color) +
        rect(-r, -r * 0.06, r * 2, r * 0.12, '#00000022') +
        path(`M${-r * 0.62} ${-r * 0.3}A${r * 0.7} ${r * 0.7} 0 0 1 ${-r * 0.1} ${-r * 0.7}`, 'none', {
          stroke: '#fff',
          'stroke-width': r * 0.13,
          'stroke-linecap': 'round',
          opacity: 0.85,
        }),
    )
  return repeat(11, (index) =>
    capsule(
      (width * (index + 0.3)) / 10.5,
      height - size * random.between(0.03, 0.24),
      size * random.between(0.1, 0.15),
      colors[index % colors.length]!,
    ),
  )
}

const middle = ({ width, height }: Canvas) => ({
  x: width / 2,
  y: height * 0.46,
  r: Math.min(width, height) * 0.3,
})

function disc(canvas: Canvas) {
  const { x, y, r } = middle(canvas)
  return [
    `<defs>${linear('vinyl', ['#3a3a44', '#0c0c10', '#4a4a56', '#0c0c10'], 30)}</defs>`,
    circle(x, y + r * 0.05, r * 1.04, '#00000044'),
    circle(x, y, r, 'url(#vinyl)'),
    repeat(6, (index) =>
      circle(x, y, r * (0.45 + index * 0.085), 'none', { stroke: '#ffffff18', 'stroke-width': 1.5 }),
    ),
    circle(x, y, r * 0.34, '#ff6f91'),
    star(x, y, r * 0.2, '#fff'),
    circle(x, y, r * 0.04, '#111'),
  ].join('')
}

function play(canvas: Canvas) {
  const { x, y, r } = middle(canvas)
  const side = r * 0.28
  return (
    circle(x, y, r * 0.55, '#ffffffd9') +
    path(`M${x - side * 0.6} ${y - side}L${x + side} ${y}L${x - side * 0.6} ${y + side}Z`, '#20202a', {
      stroke: '#20202a',
      'stroke-width': side * 0.3,
      'stroke-linejoin': 'round',
    })
  )
}

function ticket(canvas: Canvas) {
  const { x, y, r } = middle(canvas)
  const wide = r * 1.45
  const tall = r * 0.72
  const notch = r * 0.13
  const outline = `M${x - wide} ${y - tall}H${x + wide}V${y - notch}a${notch} ${notch} 0 0 0 0 ${notch * 2}V${y + tall}H${x - wide}V${y + notch}a${notch} ${notch} 0 0 0 0 ${-notch * 2}Z`
  return tag(
    'g',
    { transform: `rotate(-9 ${x} ${y})` },
    [
      path(outline, '#00000033', { transform: `translate(0 ${r * 0.07})` }),
      path(outline, '#fffdf6'),
      rect(x - wide * 0.88, y - tall * 0.78, wide * 1.25, tall * 0.34, '#ff6f61', { rx: 5 }),
      rect(x - wide * 0.88, y - tall * 0.22, wide * 1.1, tall * 0.14, '#c9c3b8', { rx: 3 }),
      rect(x - wide * 0.88, y + tall * 0.08, wide * 0.8, tall * 0.14, '#ddd7cc', { rx: 3 }),
      star(x - wide * 0.76, y + tall * 0.56, tall * 0.2, '#f3a712'),
      path(`M${x + wide * 0.5} ${y - tall * 0.85}V${y + tall * 0.85}`, 'none', {
        stroke: '#b8b1a4',
        'stroke-width': 3,
        'stroke-dasharray': '7 7',
      }),
      repeat(9, (index) =>
        rect(
          x + wide * 0.62,
          y - tall * 0.7 + index * tall * 0.16,
          wide * 0.26,
          tall * (index % 3 ? 0.06 : 0.11),
          '#2b2b33',
        ),
      ),
    ].join(''),
  )
}

function shirt(canvas: Canvas) {
  const { x, y, r } = middle(canvas)
  const u = r / 10
  const outline = `M${x - 4 * u} ${y - 9 * u}q${4 * u} ${3.4 * u} ${8 * u} 0l${7 * u} ${4 * u}l${-3.2 * u} ${5 * u}l${-2.6 * u} ${-1.4 * u}v${11 * u}h${-10.4 * u}v${-11 * u}l${-2.6 * u} ${1.4 * u}l${-3.2 * u} ${-5 * u}Z`
  return [
    `<defs>${linear('cloth', ['#ffffff', '#e8ebf2'])}</defs>`,
    path(outline, '#00000033', { transform: `translate(0 ${u})` }),
    path(outline, 'url(#cloth)', { stroke: '#ffffff', 'stroke-width': u * 0.6, 'stroke-linejoin': 'round' }),
    star(x, y - u * 0.4, u * 3.2, '#ff6f91'),
    circle(x, y - u * 0.2, u * 1.1, '#ffe066'),
  ].join('')
}

function cover({ width, height }: Canvas) {
  return [
    rect(0, 0, width * 0.05, height, '#00000030'),
    rect(width * 0.05, 0, width * 0.012, height, '#ffffff55'),
    rect(width * 0.11, height * 0.08, width * 0.78, height * 0.13, '#ffffffe8', { rx: 6 }),
    rect(width * 0.16, height * 0.112, width * 0.46, height * 0.026, '#24242e', { rx: 4 }),
    rect(width * 0.16, height * 0.155, width * 0.3, height * 0.018, '#8b8b99', { rx: 3 }),
    repeat(12, (index) =>
      rect(width * (0.7 + index * 0.014), height * 0.105, index % 3 ? 2 : 4, height * 0.08, '#24242e'),
    ),
  ].join('')
}

/** The back of every card: a quiet pattern around one emblem. */
export function cardBack(canvas: Canvas) {
  const { width, height, random } = canvas
  const [dark, light] = random.pick([
    ['#1b2150', '#5a6fd8'],
    ['#3a1c4a', '#b36bd0'],
    ['#0f3d3e', '#46b3a5'],
    ['#4a1c26', '#e0697e'],
  ] as const)
  const step = width / 8
  const { x, r } = middle(canvas)
  const y = height / 2
  return [
    `<defs>${linear('back', [dark, light, dark], 50)}${radial('glow', ['#fff@.5', '#fff@0'])}</defs>`,
    rect(0, 0, width, height, 'url(#back)'),
    repeat(9 * Math.ceil(height / step + 1), (index) => {
      const row = Math.floor(index / 9)
      return star(((index % 9) + (row % 2) / 2) * step, row * step, step * 0.2, '#ffffff26', 4, 0.3)
    }),
    circle(x, y, r * 1.1, 'url(#glow)'),
    circle(x, y, r * 0.62, 'none', { stroke: '#ffffffcc', 'stroke-width': 4 }),
    circle(x, y, r * 0.54, 'none', { stroke: '#ffffff66', 'stroke-width': 2 }),
    star(x, y, r * 0.42, '#ffffffee', 8, 0.5),
  ].join('')
}

/** What lies over a scene and shows what kind of thing the picture stands for. */
export const overlays = { card, capsules, disc, play, ticket, shirt, cover }

export type Overlay = keyof typeof overlays
