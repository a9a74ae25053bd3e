import { drawFriend } from '../graphql/pictures/friend.ts'
import { inset } from '../graphql/pictures/inset.ts'
import { circle, drawing, path, rect, repeat, star, write } from '../graphql/pictures/shapes.ts'

type Ink = {
  paper: string
  panel: string
  edge: string
  text: string
  quiet: string
  faint: string
  main: string
}

const inks: Record<string, Ink> = {
  dark: {
    paper: '#121212',
    panel: '#1f292e',
    edge: '#33434b',
    text: '#ffffff',
    quiet: '#a9bac3',
    faint: '#54656d',
    main: '#459CFF',
  },
  light: {
    paper: '#ffffff',
    panel: '#f1f6f9',
    edge: '#d7e2e8',
    text: '#182126',
    quiet: '#5b6b74',
    faint: '#c1d0d7',
    main: '#1d7ff0',
  },
}

/** One picture serves both languages, so each step is told in both. */
type Step = { title: string[]; english: string[]; draw: (ink: Ink) => string }

const lines = (x: number, y: number, fill: string, ...lengths: number[]) =>
  repeat(lengths.length, (index) => rect(x, y + index * 24, lengths[index]!, 12, fill, { rx: 6 }))

export const heart = (x: number, y: number, size: number, fill = '#ff5d8f') =>
  path(
    `M${x} ${y + size}C${x - size * 1.9} ${y - size * 0.3} ${x - size * 0.8} ${y - size * 1.4} ${x} ${y - size * 0.45}C${x + size * 0.8} ${y - size * 1.4} ${x + size * 1.9} ${y - size * 0.3} ${x} ${y + size}Z`,
    fill,
  )

const card = (name: string, x: number, y: number, width: number, turn = 0) =>
  inset(`/${name}.svg?over=card&rarity=1`, { x, y, width, height: width * 1.6, turn })

const missing = (x: number, y: number, width: number, { faint }: Ink) =>
  rect(x, y, width, width * 1.6, 'none', {
    rx: width * 0.08,
    stroke: faint,
    'stroke-width': 4,
    'stroke-dasharray': '10 8',
  }) + write('?', x + width / 2, y + width * 1.05, width * 0.7, faint)

/** Where a finger presses. */
const press = (x: number, y: number, { main }: Ink) =>
  circle(x, y, 40, 'none', { stroke: main, 'stroke-width': 5, opacity: 0.5 }) +
  circle(x, y, 26, main, { opacity: 0.85 }) +
  circle(x, y, 10, '#fff')

const arrow = (x: number, y: number, way: 1 | -1, fill: string) =>
  path(
    `M${x - way * 44} ${y}H${x + way * 32}M${x + way * 12} ${y - 20}L${x + way * 34} ${y}L${x + way * 12} ${y + 20}`,
    'none',
    {
      stroke: fill,
      'stroke-width': 9,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    },
  )

const speech = (x: number, y: number, wide: number, tail: number, fill: string, content: string) =>
  rect(x, y, wide, 84, fill, { rx: 26 }) +
  path(`M${x + wide / 2 + tail - 14} ${y + 80}h28l${tail} 26Z`, fill) +
  content

// Each is drawn on a field of 270 by 230.
const threadSteps: Step[] = [
  {
    title: ['気になる話題を', 'のぞいてみよう'],
    english: ['Browse the topics'],
    draw: (ink) =>
      repeat(3, (index) => {
        const y = 14 + index * 70
        const scene = ['night/square/1', 'garden/square/2', 'neon/square/3'][index]
        return (
          inset(`/${scene}.svg`, { x: 14, y, width: 78, height: 58, rx: 10 }) +
          lines(108, y + 8, index === 1 ? ink.main : ink.faint, 130 - index * 14, 90)
        )
      }) + press(214, 112, ink),
  },
  {
    title: ['話したいことを', '投稿しよう'],
    english: ['Start a topic of your own'],
    draw: (ink) =>
      rect(30, 8, 210, 214, ink.paper, { rx: 20, stroke: ink.edge, 'stroke-width': 3 }) +
      lines(52, 32, ink.text, 120) +
      lines(52, 64, ink.faint, 166, 140) +
      inset('/friends/photo/picnic.svg', { x: 52, y: 118, width: 110, height: 82, rx: 10 }) +
      circle(212, 182, 36, ink.main) +
      path('M198 196l4-14 20-20 10 10-20 20Z', '#fff'),
  },
  {
    title: ['コメントや返信で', '盛り上がろう'],
    english: ['Join in with comments', 'and replies'],
    draw: (ink) =>
      speech(10, 6, 150, -20, ink.edge, lines(32, 34, ink.quiet, 106, 70)) +
      speech(120, 100, 140, 26, ink.main, lines(142, 128, '#fff', 96, 60)) +
      drawFriend(56, 146, 34, '#f9b4c9', 'long'),
  },
  {
    title: ['いいねで気持ちを', '伝えよう'],
    english: ['Send a like'],
    draw: () =>
      drawFriend(134, 106, 46, '#9c7b5d', 'round') +
      heart(52, 74, 26) +
      heart(218, 56, 34) +
      heart(228, 140, 18, '#ff8fb1') +
      heart(44, 144, 16, '#ff8fb1'),
  },
]

const tradeSteps: Step[] = [
  {
    title: ['ほしいカードの', '「？」をタップ'],
    english: ['Tap a “?” in a collection'],
    draw: (ink) =>
      card('night/card/12', 10, 48, 76) +
      missing(97, 48, 76, ink) +
      card('garden/card/trade', 184, 48, 76) +
      press(135, 150, ink),
  },
  {
    title: ['持っている人を', 'えらぶ'],
    english: ['Choose somebody who', 'has the card'],
    draw: (ink) =>
      repeat(3, (index) => {
        const y = 12 + index * 72
        const isChosen = index === 1
        const face = [
          ['#f9b4c9', 'long'],
          ['#9c7b5d', 'round'],
          ['#7cc3dc', 'pointed'],
        ][index] as [string, 'long' | 'round' | 'pointed']
        return (
          rect(10, y, 250, 62, ink.paper, {
            rx: 16,
            stroke: isChosen ? ink.main : ink.edge,
            'stroke-width': isChosen ? 5 : 2,
          }) +
          drawFriend(48, y + 30, 15, ...face) +
          lines(88, y + 14, ink.faint, 90, 56) +
          circle(230, y + 31, 14, isChosen ? ink.main : 'none', {
            stroke: isChosen ? ink.main : ink.faint,
            'stroke-width': 3,
          }) +
          (isChosen ? path(`M223 ${y + 31}l5 6 9-11`, 'none', { stroke: '#fff', 'stroke-width': 4 }) : '')
        )
      }),
  },
  {
    title: ['自分のカードを', '提供して申請'],
    english: ['Offer a card of yours', 'and send the request'],
    draw: (ink) =>
      card('friends/card/breakfast', 12, 34, 96, -5) +
      arrow(138, 112, 1, ink.main) +
      missing(170, 34, 90, ink),
  },
  {
    title: ['相手が承認したら', 'トレード成立！'],
    english: ['Accepted? Then the cards', 'change hands'],
    draw: (ink) =>
      drawFriend(52, 92, 36, '#f9b4c9', 'long') +
      drawFriend(218, 92, 36, '#9c7b5d', 'round') +
      card('neon/card/night', 16, 126, 56, -6) +
      card('friends/card/breakfast', 198, 126, 56, 6) +
      arrow(136, 132, 1, ink.main) +
      arrow(136, 176, -1, '#ff8fb1') +
      star(136, 60, 22, '#fad862'),
  },
]

const steps: Record<string, Step[]> = { thread: threadSteps, artistTrade: tradeSteps }

const rowHeight = 306

/** The steps of a subject, one below the other, in the colours of the application. */
export function guide(subject: string, mode: string) {
  const ink = inks[mode]!
  const rows = steps[subject]!.map(({ title, english, draw }, index) => {
    const y = 32 + index * rowHeight
    const top = y + (rowHeight - 24 - 62 - title.length * 44 - english.length * 30) / 2
    const text = (words: string, at: number, size: number, fill: string, weight: number) =>
      write(words, 352, at, size, fill, { 'text-anchor': 'start', 'font-weight': weight })
    return [
      rect(32, y, 686, rowHeight - 24, ink.panel, { rx: 32 }),
      `<svg x="56" y="${y + 26}" width="270" height="230" overflow="visible">${draw(ink)}</svg>`,
      circle(372, top + 20, 20, ink.main),
      write(String(index + 1), 372, top + 29, 26, '#fff'),
      ...title.map((line, row) => text(line, top + 84 + row * 44, 32, ink.text, 700)),
      ...english.map((line, row) => text(line, top + 78 + title.length * 44 + row * 30, 23, ink.quiet, 400)),
    ].join('')
  })
  return drawing(750, 32 + rowHeight * rows.length + 24, rect(0, 0, 750, 1400, ink.paper), ...rows)
}

/** A collection that lacks a card, and a finger on the gap. */
export const tradeRequest = () =>
  drawing(
    600,
    600,
    '<defs><linearGradient id="wall" gradientTransform="rotate(60)"><stop stop-color="#2b6cb0"/><stop offset="1" stop-color="#7ec5a3"/></linearGradient></defs>',
    rect(0, 0, 600, 600, 'url(#wall)'),
    repeat(6, (index) => {
      const x = 60 + (index % 3) * 168
      const y = 36 + Math.floor(index / 3) * 268
      const name = [
        'night/card/12',
        'garden/card/trade',
        'neon/card/night',
        'blocks/card/4',
        '',
        'friends/card/breakfast',
      ]
      return name[index]
        ? card(name[index], x, y, 144)
        : rect(x, y, 144, 230, '#ffffff2e', { rx: 12 }) +
            missing(x, y, 144, { ...inks.light!, faint: '#fff' })
    }),
    press(328, 490, { ...inks.light!, main: '#ff5d8f' }),
  )
