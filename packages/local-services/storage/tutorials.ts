/*
 * Draws the three pictures of the introduction as SVG strings, 1125 by 1170. `cards`, `album` and
 * `community` each lay a `sky` down first and place cards, panels or figures over it, since later
 * shapes cover earlier ones. They are exported as a list of functions, so a picture is drawn when
 * its step is asked for, and the order of the list decides which step that is.
 */
import { drawFriend } from '../graphql/pictures/friend.ts'
import { inset } from '../graphql/pictures/inset.ts'
import {
  circle,
  createRandom,
  defs,
  drawing,
  linear,
  path,
  radial,
  rect,
  repeat,
  star,
  write,
} from '../graphql/pictures/shapes.ts'
import { heart } from './guides.ts'

const width = 1125
const height = 1170

const sky = (seed: number, ...colors: string[]) => {
  const random = createRandom(seed)
  // The opacity is spliced in before the `/>` of the star's string, so `star` has to return a
  // self-closing tag. The glow has a radius of 620 and runs past the side edges, as half the width
  // is 562.5.
  return [
    defs(linear('sky', colors, 65), radial('glow', ['#fff@.55', '#fff@0'])),
    rect(0, 0, width, height, 'url(#sky)'),
    circle(width / 2, height * 0.5, 620, 'url(#glow)'),
    repeat(34, () =>
      star(random() * width, random() * height, random.between(5, 17), '#ffffff', 4, 0.3).replace(
        '/>',
        ` opacity="${random.between(0.35, 0.95).toFixed(2)}"/>`,
      ),
    ),
  ].join('')
}

/** Cards that hold a film, a picture and a song. */
const cards = () =>
  drawing(
    width,
    height,
    sky(7, '#2a1a6e', '#8a3fc4', '#ff8fb1'),
    inset('/neon/card/draw.svg?over=play.card&rarity=1', {
      x: 130,
      y: 330,
      width: 400,
      height: 640,
      turn: -13,
    }),
    inset('/night/card/song.svg?over=disc.card&rarity=0', {
      x: 641,
      y: 330,
      width: 400,
      height: 640,
      turn: 14,
    }),
    inset('/friends/card/tutorial.svg?over=card&rarity=2', { x: 342, y: 230, width: 440, height: 704 }),
  )

const pockets = [
  'garden/card/trade',
  'neon/card/night',
  'friends/card/breakfast',
  'night/card/12',
  '',
  'blocks/card/4',
]

/** An album with a numbered card in each pocket but one. */
const album = () =>
  drawing(
    width,
    height,
    sky(11, '#0d3b66', '#2a9d8f', '#f4d58d'),
    rect(112, 176, 900, 900, '#00000030', { rx: 44 }),
    rect(112, 160, 900, 900, '#fdfaf3', { rx: 44 }),
    repeat(pockets.length, (index) => {
      // Three pockets make a row: index 5 is in column 2 of row 1, so x is 160 + 564 = 724 and y
      // is 196 + 426 = 622.
      const x = 160 + (index % 3) * 282
      const y = 196 + Math.floor(index / 3) * 426
      const name = pockets[index]
      const place = { x: x + 14, y: y + 8, width: 212, height: 339 }
      const card = name
        ? inset(`/${name}.svg?over=card&rarity=${index % 3}`, place)
        : rect(place.x, place.y, place.width, place.height, '#efe8da', {
            rx: 14,
            stroke: '#cbbfa8',
            'stroke-width': 5,
            'stroke-dasharray': '16 13',
          }) + write('?', place.x + 106, place.y + 212, 130, '#cbbfa8')
      // The number follows the position of the pocket, so a gap uses one up.
      const label = name ? `#000${index + 1}` : '#----'
      return card + write(label, place.x + 106, y + 390, 30, '#8a7d66', { 'letter-spacing': 2 })
    }),
  )

function bubble(x: number, y: number, wide: number, tall: number, tail: number, content: string) {
  // `tail` moves the foot from the middle, and its sign picks the side the tip leans to: the
  // bubble at x 90, 440 wide with -40, has its foot at 270 and its tip at 210.
  const foot = x + wide / 2 + tail
  // The body is drawn over the top 8 units of the tail, so no gap shows between them.
  return (
    rect(x, y + 10, wide, tall, '#00000022', { rx: 54 }) +
    path(`M${foot - 34} ${y + tall - 8}h68l${tail > 0 ? 26 : -94} 62Z`, '#fff') +
    rect(x, y, wide, tall, '#fff', { rx: 54 }) +
    content
  )
}

/**
 * One bar per length, 44 apart: `lines(160, 300, 300, 220)` puts one 300 wide at y 300 and one 220
 * wide at y 344.
 */
const lines = (x: number, y: number, ...lengths: number[]) =>
  repeat(lengths.length, (index) => rect(x, y + index * 44, lengths[index]!, 20, '#d5dbe6', { rx: 10 }))

/** Friends who talk about a card. */
const community = () =>
  drawing(
    width,
    height,
    sky(23, '#ff9a8b', '#ffc3a0', '#a0d8ef'),
    path(`M0 1010Q560 900 ${width} 1010V${height}H0Z`, '#ffffff88'),
    bubble(90, 250, 440, 200, -40, lines(160, 300, 300, 220) + heart(436, 384, 26)),
    bubble(
      620,
      170,
      400,
      330,
      40,
      inset('/neon/photo/stage.svg?over=play', { x: 656, y: 206, width: 328, height: 190, rx: 26 }) +
        heart(684, 444, 22) +
        lines(730, 436, 200),
    ),
    drawFriend(250, 760, 140, '#f9b4c9', 'long'),
    drawFriend(870, 780, 140, '#9c7b5d', 'round'),
    drawFriend(560, 860, 165, '#ffffff', 'pointed'),
  )

/** What each step of the introduction tells about. Without words, they serve every language. */
export const tutorials = [cards, album, community]
