import { drawFriend } from '../friend.ts'
import { backdrop, type Canvas, circle, defs, hills, linear, repeat, star } from '../shapes.ts'

export function friends(canvas: Canvas) {
  const { width, height, random } = canvas
  const [ground, spot, coats] = random.pick([
    [['#ffe0ec', '#fff6d9'], '#ffffff', ['#f9b4c9', '#ffffff', '#d79a6b']],
    [['#cfeeff', '#eafff4'], '#ffffff', ['#9c7b5d', '#ffffff', '#7cc3dc']],
    [['#fff0c2', '#ffd9b0'], '#ffffff', ['#f3a65a', '#8a5a44', '#ffffff']],
    [['#e4dcff', '#ffe1f6'], '#ffffff', ['#a996e8', '#ffffff', '#f5a3c7']],
  ] as const)
  const size = Math.min(width, height)
  const friend = (x: number, y: number, r: number, coat: string) => {
    const ears = random.pick(['round', 'long', 'pointed'] as const)
    // Long ears reach up twice as far as the head is wide: they stay within the picture.
    return drawFriend(x, y, ears === 'long' ? Math.min(r, (y - size * 0.02) / 1.9) : r, coat, ears)
  }
  const confetti = () => {
    const x = random() * width
    const y = random() * height
    const r = size * random.between(0.012, 0.03)
    return random() > 0.5 ? star(x, y, r * 1.6, random.pick(coats)) : circle(x, y, r, spot, { opacity: 0.85 })
  }
  const big = size * 0.27
  const scenery = [
    defs(linear('ground', ground, 70)),
    backdrop(canvas, 'url(#ground)'),
    repeat(26, confetti),
    hills(canvas, height * 0.84, size * 0.04, spot, { opacity: 0.75 }),
  ]
  return [
    ...(canvas.cutOut ? [] : scenery),
    ...random.pick([
      () => [
        friend(width * 0.5 - big * 1.15, height * 0.64, big * 0.6, coats[1]),
        friend(width * 0.5 + big * 1.2, height * 0.66, big * 0.55, coats[2]),
        friend(width * 0.5, height * 0.5, big, coats[0]),
      ],
      () => [friend(width * 0.5, height * 0.58, big * 1.35, random.pick(coats))],
      () => [
        friend(width * 0.5 - big * 0.78, height * 0.56, big * 0.82, coats[0]),
        friend(width * 0.5 + big * 0.86, height * 0.6, big * 0.78, coats[1]),
      ],
    ])(),
  ].join('')
}
