import { drawFriend } from './friend.ts'
import { type Canvas, circle, ellipse, path, rect, repeat, tag, write } from './shapes.ts'

type Ears = Parameters<typeof drawFriend>[4]

const cast: [coat: string, ears: Ears][] = [
  ['#a97b55', 'round'],
  ['#f9b4c9', 'long'],
  ['#ffffff', 'pointed'],
  ['#7cc3dc', 'round'],
]
const grounds = ['#fff3d6', '#dff1ff', '#ffe4ec', '#e6f6e4', '#ece6ff']

/** Who says what, from panel to panel. */
const talk: [who: number, ...words: string[]][] = [
  [0, 'ふあぁ…', 'おはよう'],
  [1, 'もう朝の', '七時だよ！'],
  [0, 'えっ、', 'パンが！'],
  [0, 'まにあった', '…かな？'],
  [1, 'いいにおい', 'がする'],
  [2, 'ひとつ', 'くださいな'],
  [0, 'はい、', '焼きたて！'],
  [2, 'あつつつ…'],
  [3, 'ぼくにも', 'ちょうだい'],
  [0, 'きょうは', '売りきれ？'],
  [1, 'じゃあ、', '半分こね'],
  [3, 'わあい！'],
  [2, 'お昼寝の', '時間です'],
  [0, 'あと五分', 'だけ…'],
  [1, 'もう夕方', 'だよ'],
  [0, 'また', 'あした！'],
]

const layouts: [x: number, y: number, width: number, height: number][][] = [
  [
    [20, 20, 460, 250],
    [258, 286, 222, 230],
    [20, 286, 222, 230],
    [20, 532, 460, 248],
  ],
  [
    [258, 20, 222, 290],
    [20, 20, 222, 290],
    [20, 326, 460, 240],
    [20, 582, 460, 198],
  ],
]

/** A page of four panels; the next page goes on where it ends. */
export function comicPage({ width, height }: Canvas, page: number) {
  const panels = layouts[page % layouts.length]!.map(([x, y, wide, tall], index) => {
    const turn = (page - 1) * 4 + index
    const [who, ...words] = talk[turn % talk.length]!
    const [coat, ears] = cast[who]!
    const size = Math.min(wide, tall) * 0.27
    const isLeft = turn % 2 === 0
    const head = isLeft ? wide * 0.3 : wide * 0.7
    const bubble = wide > 300 ? (isLeft ? wide * 0.69 : wide * 0.31) : wide / 2
    const top = wide > 300 ? tall * 0.34 : tall * 0.2
    const frame = rect(x, y, wide, tall, 'none', { rx: 6, stroke: '#3b2a2a', 'stroke-width': 5 })
    return (
      tag(
        'svg',
        { x, y, width: wide, height: tall },
        rect(0, 0, wide, tall, grounds[turn % grounds.length]!) +
          repeat(10, (dot) => circle((dot * 97) % wide, (dot * 61) % tall, 7, '#ffffff', { opacity: 0.7 })) +
          ellipse(wide / 2, tall, wide * 0.7, tall * 0.2, '#00000012') +
          drawFriend(wide > 300 ? head : wide / 2, tall * 0.66, size, coat, ears) +
          path(`M${bubble - 12} ${top + 34}l${isLeft ? -16 : 16} 34l30-30Z`, '#fff', {
            stroke: '#3b2a2a',
            'stroke-width': 3,
          }) +
          ellipse(bubble, top, 92, 24 + words.length * 14, '#fff', { stroke: '#3b2a2a', 'stroke-width': 3 }) +
          words
            .map((line, row) =>
              write(line, bubble, top + 8 + (row - (words.length - 1) / 2) * 27, 23, '#2a1f1f'),
            )
            .join(''),
      ) + frame
    )
  })
  return rect(0, 0, width, height, '#fff') + panels.join('')
}
