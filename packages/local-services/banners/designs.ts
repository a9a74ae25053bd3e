import { drawPicture } from '../graphql/pictures/drawPicture.ts'
import { cardBack, overlays } from '../graphql/pictures/frames.ts'
import { type Canvas, createRandom, rect, tag } from '../graphql/pictures/shapes.ts'

/** `photo` is a data address: a drawing that is shown as a picture loads no others. */
type Filling = { title?: string; name?: string; photo?: string }

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

export const asDataAddress = (type: string, content: Buffer | string) =>
  `data:${type};base64,${Buffer.from(content).toString('base64')}`

const picture = (href: string | undefined, x: number, y: number, width: number, height: number) =>
  href
    ? tag('image', { href: escaped(href), x, y, width, height, preserveAspectRatio: 'xMidYMid slice' })
    : ''

/** A centred line, smaller where it is long. */
const line = ({ width }: Canvas, y: number, size: number, text = '') =>
  tag(
    'text',
    {
      x: width / 2,
      y,
      fill: '#fff',
      'text-anchor': 'middle',
      'font-family': 'sans-serif',
      'font-weight': 'bold',
      'font-size': Math.min(size, (width * 0.82) / Math.max(1, text.length)),
    },
    escaped(text),
  )

function design(
  width: number,
  height: number,
  seed: number,
  draw: (canvas: Canvas, filling: Filling) => string[],
) {
  return (filling: Filling) =>
    tag(
      'svg',
      { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}`, width, height },
      draw({ width, height, random: createRandom(seed) }, filling).join(''),
    )
}

const front = (rarity: number) =>
  design(500, 800, rarity, (canvas, { title, name, photo }) => [
    rect(0, 0, 500, 800, '#24242e'),
    picture(photo, 0, 0, 500, 800),
    rect(0, 620, 500, 180, '#00000059'),
    overlays.card(canvas, rarity),
    line(canvas, 680, 44, name),
    line(canvas, 718, 24, title),
  ])

const back = (rarity: number) =>
  design(500, 800, rarity, (canvas, { title }) => [
    cardBack(canvas),
    overlays.card(canvas, rarity),
    line(canvas, 620, 32, title),
  ])

const banner = design(800, 600, 0, (canvas, { title, name, photo }) => [
  picture(
    asDataAddress('image/svg+xml', drawPicture('/night/photo/contest.svg?over=capsules')),
    0,
    0,
    800,
    600,
  ),
  rect(0, 0, 800, 600, '#00000040'),
  rect(262, 132, 276, 276, '#fff', { rx: 8 }),
  picture(photo, 270, 140, 260, 260),
  line(canvas, 95, 52, title),
  line(canvas, 475, 56, name),
])

/** By template id: `front-rare`, `back-rare`, `banner`. */
export const designs = new Map([
  ['banner', banner],
  ...['common', 'rare', 'superrare'].flatMap((name, rarity) => [
    [`front-${name}`, front(rarity)] as const,
    [`back-${name}`, back(rarity)] as const,
  ]),
])
