import { drawFriend } from './friend.ts'
import {
  circle,
  createRandom,
  defs,
  drawing,
  ellipse,
  linear,
  path,
  radial,
  rect,
  repeat,
  star,
  tag,
  write,
} from './shapes.ts'

const width = 840
const height = 1190
const ink = '#5b3a29'
const crust = '#d98b43'

const round = "'Hiragino Maru Gothic ProN', 'M PLUS Rounded 1c', 'Noto Sans CJK JP', sans-serif"

const lines = (words: string[], x: number, y: number, size: number, more = {}) =>
  words
    .map((line, row) =>
      write(line, x, y + row * size * 1.75, size, ink, { 'font-family': round, 'font-weight': 500, ...more }),
    )
    .join('')

const loaf = (x: number, y: number, r: number) =>
  ellipse(x, y + r * 0.62, r * 1.05, r * 0.16, '#00000022') +
  path(
    `M${x - r} ${y + r * 0.5}C${x - r * 1.25} ${y - r * 0.7} ${x + r * 1.25} ${y - r * 0.7} ${x + r} ${y + r * 0.5}Z`,
    crust,
    {
      stroke: '#b96f2c',
      'stroke-width': r * 0.07,
      'stroke-linejoin': 'round',
    },
  ) +
  repeat(3, (index) => {
    const start = x - r * 0.55 + index * r * 0.42
    return path(`M${start} ${y + r * 0.12}q${r * 0.1} ${-r * 0.34} ${r * 0.34} ${-r * 0.42}`, 'none', {
      stroke: '#fbe3bd',
      'stroke-width': r * 0.11,
      'stroke-linecap': 'round',
    })
  })

const steam = (x: number, y: number, size: number) =>
  repeat(3, (index) =>
    path(
      `M${x + (index - 1) * size} ${y}q${size * 0.5} ${-size * 0.8} 0 ${-size * 1.6}t0 ${-size * 1.6}`,
      'none',
      {
        stroke: '#ffffff',
        'stroke-width': size * 0.22,
        'stroke-linecap': 'round',
        opacity: 0.75,
      },
    ),
  )

/** The baker, with his hat. */
const baker = (x: number, y: number, r: number) =>
  drawFriend(x, y, r, '#a97b55', 'round') +
  rect(x - r * 0.52, y - r * 1.16, r * 1.04, r * 0.42, '#fff', { rx: r * 0.08 }) +
  circle(x - r * 0.44, y - r * 1.32, r * 0.34, '#fff') +
  circle(x + r * 0.44, y - r * 1.32, r * 0.34, '#fff') +
  circle(x, y - r * 1.46, r * 0.44, '#fff') +
  rect(x - r * 0.52, y - r * 0.84, r * 1.04, r * 0.07, '#e9ddcd')

const tree = (x: number, y: number, size: number, fill: string) =>
  rect(x - size * 0.06, y - size * 0.4, size * 0.12, size * 0.4, '#7a5a45') +
  ellipse(x, y - size * 0.78, size * 0.34, size * 0.52, fill) +
  ellipse(x - size * 0.1, y - size * 0.88, size * 0.14, size * 0.26, '#ffffff', { opacity: 0.12 })

const shop = (x: number, y: number, size: number, light: string) => {
  const stripe = size / 8
  return [
    path(
      `M${x - size * 0.62} ${y - size * 0.72}L${x} ${y - size * 1.18}L${x + size * 0.62} ${y - size * 0.72}Z`,
      '#a34a3a',
    ),
    rect(x - size / 2, y - size * 0.74, size, size * 0.74, '#f6e3c5'),
    rect(x - size * 0.4, y - size * 0.42, size * 0.42, size * 0.26, light, {
      rx: 8,
      stroke: '#8a5a3c',
      'stroke-width': 6,
    }),
    loaf(x - size * 0.19, y - size * 0.24, size * 0.08),
    rect(x + size * 0.12, y - size * 0.46, size * 0.26, size * 0.46, '#8a5a3c', { rx: 10 }),
    circle(x + size * 0.33, y - size * 0.22, size * 0.02, '#fad862'),
    repeat(8, (index) =>
      path(
        `M${x - size / 2 + index * stripe} ${y - size * 0.74}h${stripe}v${size * 0.14}a${stripe / 2} ${stripe / 2} 0 0 1 ${-stripe} 0Z`,
        index % 2 ? '#fffaf0' : '#e4684c',
      ),
    ),
  ].join('')
}

const sky = (...colors: string[]) =>
  defs(linear('sky', colors), radial('warm', ['#ffd98a', '#ffb84d@.4', '#ffb84d@0'])) +
  rect(0, 0, width, 780, 'url(#sky)')

const ground = (fill: string, y = 640) =>
  path(`M0 ${y}Q220 ${y - 54} 420 ${y - 16}T840 ${y - 10}V790H0Z`, fill)

const stars = (count: number) => {
  const random = createRandom(5)
  return repeat(count, () => star(random() * width, random() * 380, random.between(3, 9), '#fff6d0', 4, 0.35))
}

const shelf = (y: number) =>
  rect(90, y, 660, 22, '#9a6b47', { rx: 8 }) + repeat(4, (index) => loaf(180 + index * 160, y - 40, 70))

/** A page: its picture above, its words below. */
type Page = { words: string[]; draw: () => string }

const pages: Page[] = [
  {
    words: ['森のはずれに、', '小さなパン屋がありました。', '店の主は、こぐまです。'],
    draw: () =>
      sky('#27336b', '#7a5fa3', '#f2b28c') +
      stars(30) +
      circle(650, 140, 58, '#fff3c4') +
      tree(110, 640, 330, '#2f5d57') +
      tree(232, 650, 220, '#3c7468') +
      tree(760, 650, 300, '#2f5d57') +
      ground('#4d7a5d') +
      circle(370, 540, 190, 'url(#warm)') +
      shop(470, 690, 330, '#ffd98a'),
  },
  {
    words: ['朝は三時に起きます。', 'まだ星が出ているうちに、', '窯に火を入れるのです。'],
    draw: () =>
      sky('#5a3a31', '#7d4f3b') +
      repeat(40, (index) =>
        rect(
          (index % 8) * 112 - (Math.floor(index / 8) % 2) * 56,
          Math.floor(index / 8) * 62,
          104,
          54,
          '#8d5c45',
          {
            rx: 8,
            opacity: 0.55,
          },
        ),
      ) +
      path('M130 700V400a200 200 0 0 1 400 0V700Z', '#b5694a') +
      path('M180 700V430a150 150 0 0 1 300 0V700Z', '#2b1a18') +
      circle(330, 620, 190, 'url(#warm)') +
      repeat(5, (index) =>
        path(
          `M${226 + index * 44} 700q-6-60 22-${96 + (index % 2) * 44}q30 50 22 ${96 + (index % 2) * 44}Z`,
          index % 2 ? '#ffb84d' : '#ff7b3d',
        ),
      ) +
      rect(0, 696, width, 90, '#6b4433') +
      baker(660, 470, 98),
  },
  {
    words: ['粉と、水と、塩をひとつまみ。', 'あとは時間が', 'パンをつくってくれます。'],
    draw: () =>
      sky('#fff1d6', '#ffdcae') +
      circle(140, 150, 74, '#ffc56b') +
      baker(420, 330, 126) +
      rect(0, 560, width, 230, '#c98f5e') +
      rect(0, 560, width, 22, '#dba878') +
      ellipse(420, 580, 190, 74, '#fff6e6') +
      ellipse(420, 562, 160, 50, '#fffdf7') +
      rect(90, 440, 124, 160, '#ffffff', { rx: 22, stroke: '#d9c3a4', 'stroke-width': 6 }) +
      write('粉', 152, 545, 62, ink, { 'font-family': round }) +
      rect(650, 470, 100, 130, '#bfe3ee', { rx: 18, opacity: 0.85 }) +
      rect(650, 520, 100, 80, '#7fc4da', { rx: 18, opacity: 0.7 }),
  },
  {
    words: ['ふっくら、こんがり。', 'きょうも、いい色です。'],
    draw: () =>
      sky('#ffe9c9', '#f8c98f') +
      steam(230, 130, 26) +
      steam(560, 130, 26) +
      shelf(290) +
      shelf(500) +
      shelf(710),
  },
  {
    words: ['最初のお客さまは、', 'うさぎの配達員さん。', '「いつものを、ふたつください」'],
    draw: () =>
      sky('#cfeeff', '#fff4dd') +
      rect(0, 90, width, 22, '#9a6b47') +
      repeat(6, (index) =>
        path(`M${index * 140} 0h140v70a70 70 0 0 1-140 0Z`, index % 2 ? '#fffaf0' : '#e4684c'),
      ) +
      drawFriend(250, 400, 118, '#f9b4c9', 'long') +
      baker(600, 410, 118) +
      rect(0, 600, width, 190, '#b07a50') +
      rect(0, 600, width, 22, '#d09c70') +
      loaf(360, 566, 64) +
      loaf(486, 566, 64),
  },
  {
    words: ['雨の日は、お店がしずかです。', 'こぐまは窓のそばで、', '新しいレシピを考えます。'],
    draw: () => {
      const random = createRandom(9)
      return (
        sky('#8fa9b8', '#c7d5d8') +
        tree(190, 560, 260, '#587d78') +
        tree(620, 560, 320, '#4c6f6c') +
        repeat(60, () => {
          const x = random() * width
          const y = random() * 560
          return path(`M${x} ${y}l-8 34`, 'none', { stroke: '#ffffff', 'stroke-width': 4, opacity: 0.6 })
        }) +
        tag(
          'g',
          { fill: 'none', stroke: '#8a5a3c', 'stroke-width': 26 },
          '<path d="M13 0V580H827V0M420 0V580"/>',
        ) +
        rect(0, 570, width, 220, '#a5724c') +
        baker(300, 420, 112) +
        path('M470 610l150-40 150 40v90l-150-36-150 36Z', '#fffdf7', {
          stroke: '#d9c3a4',
          'stroke-width': 5,
        }) +
        path('M620 570v94', 'none', { stroke: '#d9c3a4', 'stroke-width': 5 }) +
        loaf(546, 628, 26)
      )
    },
  },
  {
    words: ['さいごのひとつは、半分こ。', '「おいしいね」の声が、', 'いちばんのごほうびです。'],
    draw: () =>
      sky('#ff9e7a', '#ffd39a', '#fff0cf') +
      circle(420, 400, 130, '#fff3c4') +
      tree(90, 650, 300, '#a8674f') +
      tree(760, 650, 340, '#96583f') +
      ground('#c78a55') +
      baker(300, 480, 104) +
      drawFriend(548, 484, 100, '#ffffff', 'pointed') +
      loaf(424, 650, 58),
  },
]

const paper = () => rect(0, 0, width, height, '#fffaf0')

const foot = (number: number) =>
  write(String(number), width / 2, 1140, 26, '#b08b6d', { 'font-family': round })

const cover = () =>
  drawing(
    width,
    height,
    defs(linear('cover', ['#ffd9a0', '#ff9f7a']), radial('warm', ['#fff@.8', '#fff@0'])),
    rect(0, 0, width, height, 'url(#cover)'),
    circle(420, 700, 430, 'url(#warm)'),
    rect(40, 40, width - 80, height - 80, 'none', { rx: 34, stroke: '#ffffff', 'stroke-width': 8 }),
    lines(['こぐまの', 'パン屋ものがたり'], 420, 190, 80, { 'font-weight': 700 }),
    baker(420, 740, 164),
    loaf(420, 990, 132),
    write('こぐまベーカリー', 420, 416, 32, ink, { 'font-family': round, 'letter-spacing': 4 }),
  )

const recipe = [
  ['強力粉', '300 g'],
  ['水', '190 ml'],
  ['はちみつ', '大さじ1'],
  ['塩', '小さじ1'],
  ['ドライイースト', '小さじ1'],
]
const steps = [
  '1  材料をまぜて、十分こねる。',
  '2  あたたかい所で、一時間ねかせる。',
  '3  八つに分けて、まるめる。',
  '4  190度の窯で、十五分。',
]

const recipePage = (number: number) =>
  drawing(
    width,
    height,
    paper(),
    rect(60, 60, 720, 1020, '#fff3dc', { rx: 30 }),
    write('こぐまのまるパン', 420, 160, 54, ink, { 'font-family': round }),
    write('8こ分', 420, 212, 28, '#b08b6d', { 'font-family': round }),
    loaf(300, 300, 74),
    loaf(540, 300, 74),
    loaf(420, 330, 84),
    recipe
      .map(
        ([name, amount], row) =>
          lines([name!], 130, 480 + row * 58, 32, { 'text-anchor': 'start' }) +
          lines([amount!], 710, 480 + row * 58, 32, { 'text-anchor': 'end' }) +
          path(`M130 ${498 + row * 58}H710`, 'none', {
            stroke: '#e3c9a3',
            'stroke-width': 2,
            'stroke-dasharray': '6 6',
          }),
      )
      .join(''),
    lines(steps, 130, 832, 32, { 'text-anchor': 'start' }),
    foot(number),
  )

const end = () =>
  drawing(
    width,
    height,
    rect(0, 0, width, height, '#ffb88a'),
    loaf(420, 520, 110),
    lines(['またのお越しを、', 'お待ちしています。'], 420, 760, 42, { 'font-weight': 700 }),
  )

/** A picture book of ten pages. */
export const storybook = [
  cover,
  ...pages.map(
    ({ words, draw }, index) =>
      () =>
        drawing(
          width,
          height,
          paper(),
          `<svg width="${width}" height="780">${draw()}</svg>`,
          lines(words, width / 2, 900 - (words.length - 3) * 34, 40),
          foot(index + 2),
        ),
  ),
  () => recipePage(9),
  end,
]
