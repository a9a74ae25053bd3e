import { inset } from './inset.ts'
import type { Scene } from './scenes.ts'
import { circle, defs, drawing, linear, path, rect, repeat, write } from './shapes.ts'

type Subject = { scene: Scene; key: string; name: string; introduction: string; motifs: string[] }

const width = 840
const height = 1190
const serif = "'Hiragino Mincho ProN', 'Yu Mincho', 'Noto Serif CJK JP', 'Noto Sans CJK JP', serif"
const sans = "'Hiragino Sans', 'Noto Sans CJK JP', sans-serif"

const accents: Record<Scene, string> = {
  night: '#3d4f9f',
  garden: '#c2567a',
  neon: '#b3187e',
  friends: '#b8642c',
  blocks: '#c8102e',
}

/** Breaks a text into lines; a line takes a comma or full stop along rather than start the next with it. */
function wrap(text: string, length: number) {
  const rows = ['']
  for (const sign of text)
    if (rows.at(-1)!.length >= length && !'、。！？」ーっッゃゅょャュョァィェォ'.includes(sign))
      rows.push(sign)
    else rows[rows.length - 1] += sign
  return rows
}

const block = (text: string, x: number, y: number, length: number, size: number, more = {}) =>
  wrap(text, length)
    .map((row, index) =>
      write(row, x, y + index * size * 1.8, size, '#2a2a30', {
        'text-anchor': 'start',
        'font-family': sans,
        'font-weight': 400,
        ...more,
      }),
    )
    .join('')

const photo = (scene: Scene, key: string, x: number, y: number, wide: number, tall: number) =>
  inset(`/${scene}/${wide > tall ? 'photo' : 'card'}/${key}.svg`, { x, y, width: wide, height: tall, rx: 0 })

const whole = (scene: Scene, key: string) =>
  photo(scene, key, -2, -2, width + 4, height + 4) +
  defs(linear('foot', ['#000@0', '#000@.72'])) +
  rect(0, height * 0.6, width, height * 0.4, 'url(#foot)')

const talks: [question: string, answer: string][] = [
  [
    '作品は、どこから生まれますか。',
    '散歩の途中です。立ち止まった場所をメモしておいて、夜に机でひらきます。三日たっても忘れなかったものだけが、作品になります。',
  ],
  [
    '行きづまったときは。',
    'いちど全部しまって、お茶をいれます。湯気を見ているあいだに、たいてい続きが見つかります。',
  ],
  [
    '集めてくれる人へ、ひとこと。',
    '手もとに置いてもらえるのが、いちばんうれしいです。ときどき裏返して、すみずみまで見てください。',
  ],
]

/** The ten pages of an artist's magazine: cover, contents, pictures, a talk, a notebook. */
export function specialIssue({ scene, key, name, introduction, motifs }: Subject) {
  const accent = accents[scene]
  const white = (text: string, x: number, y: number, size: number, more = {}) =>
    write(text, x, y, size, '#fff', { 'text-anchor': 'start', 'font-family': serif, ...more })
  const page = (number: number, ...shapes: string[]) =>
    drawing(
      width,
      height,
      rect(0, 0, width, height, '#fbfaf7'),
      ...shapes,
      write(String(number), number % 2 ? 780 : 60, 1146, 22, '#8c8c94', { 'font-family': sans }),
      write(`${name}  特別号`, number % 2 ? 60 : 780, 1146, 18, '#8c8c94', {
        'font-family': sans,
        'font-weight': 400,
        'text-anchor': number % 2 ? 'start' : 'end',
      }),
    )
  const heading = (text: string, y: number) =>
    rect(60, y - 44, 8, 56, accent) +
    write(text, 88, y, 46, '#1c1c22', { 'text-anchor': 'start', 'font-family': serif })
  const plate = (motif: string, caption: string) =>
    drawing(
      width,
      height,
      whole(scene, `${key}-${motif}`),
      white(motif, 60, 1040, 48),
      white(caption, 60, 1096, 24, { 'font-family': sans, 'font-weight': 400 }),
    )
  const [first = '', second = '', third = '', fourth = '', fifth = ''] = motifs
  const contents = [
    ['3', first],
    ['4', '制作の部屋から'],
    ['5', `${name}に聞く`],
    ['6', second],
    ['7', '四つの小さな景色'],
    ['8', '制作ノート'],
  ]
  return [
    () =>
      drawing(
        width,
        height,
        whole(scene, `${key}-cover`),
        defs(linear('head', ['#000@.55', '#000@0'])),
        rect(0, 0, width, 360, 'url(#head)'),
        write('特別号', width / 2, 190, 150, '#fff', { 'font-family': serif, 'letter-spacing': 24 }),
        path('M60 236H780', 'none', { stroke: '#fff', 'stroke-width': 3 }),
        white(name, 60, 900, 60),
        white(`巻頭  ${first}`, 60, 976, 32),
        white(`特集  ${name}に聞く`, 60, 1030, 32),
        white('制作ノート公開', 60, 1084, 32),
      ),
    () =>
      page(
        2,
        heading('目次', 150),
        contents
          .map(
            ([number, title], row) =>
              write(number!, 96, 270 + row * 84, 40, accent, { 'font-family': serif }) +
              block(title!, 160, 268 + row * 84, 30, 32) +
              path(`M60 ${296 + row * 84}H780`, 'none', { stroke: '#dcdce0', 'stroke-width': 2 }),
          )
          .join(''),
        photo(scene, `${key}-contents`, 60, 800, 720, 280),
      ),
    () => plate(first, `${name}、この号のために`),
    () =>
      page(
        4,
        photo(scene, `${key}-room`, 0, 0, width, 560),
        heading('制作の部屋から', 680),
        block(introduction, 60, 760, 24, 30),
        block(
          '窓ぎわの机に、道具はいつも同じ順番で並んでいます。朝の光がいちばん長くとどく場所です。',
          60,
          930,
          24,
          30,
        ),
      ),
    () =>
      page(
        5,
        heading(`${name}に聞く`, 150),
        talks
          .map(
            ([question, answer], row) =>
              block(question, 60, 262 + row * 310, 24, 34, { fill: accent, 'font-weight': 700 }) +
              block(answer, 60, 326 + row * 310, 23, 31),
          )
          .join(''),
      ),
    () => plate(second, 'すべては、この景色から'),
    () =>
      page(
        7,
        heading('四つの小さな景色', 150),
        [second, third, fourth, fifth]
          .map((motif, index) => {
            const x = 60 + (index % 2) * 370
            const y = 210 + Math.floor(index / 2) * 440
            return photo(scene, `${key}-${motif}-small`, x, y, 350, 340) + block(motif, x, y + 384, 20, 24)
          })
          .join(''),
      ),
    () =>
      page(
        8,
        repeat(27, (row) =>
          path(`M60 ${210 + row * 34}H780`, 'none', { stroke: '#dfe6ee', 'stroke-width': 2 }),
        ),
        heading('制作ノート', 150),
        photo(scene, `${key}-note`, 440, 236, 300, 400),
        ...motifs
          .slice(0, 5)
          .map(
            (motif, row) => circle(76, 262 + row * 68, 7, accent) + block(motif, 100, 272 + row * 68, 40, 28),
          ),
        block('色は三つまで。迷ったら、静かなほう。', 60, 746, 24, 30),
        block('余白は、見る人のために残しておく。', 60, 814, 24, 30),
      ),
    () => plate(third, '次の号へつづく'),
    () =>
      drawing(
        width,
        height,
        rect(0, 0, width, height, accent),
        photo(scene, `${key}-back`, 270, 380, 300, 300),
        write(name, width / 2, 780, 44, '#fff', { 'font-family': serif }),
        write('特別号', width / 2, 840, 28, '#fff', { 'font-family': serif, 'letter-spacing': 8 }),
      ),
  ]
}
