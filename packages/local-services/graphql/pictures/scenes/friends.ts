import { backdrop, type Canvas, circle, defs, ellipse, hills, linear, path, repeat, star } from '../shapes.ts'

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
    const ink = '#4a3540'
    const ears = random.pick(['round', 'long', 'pointed'] as const)
    const ear = (side: number) => {
      if (ears === 'long') {
        return (
          ellipse(x + side * r * 0.42, y - r * 1.2, r * 0.24, r * 0.66, coat) +
          ellipse(x + side * r * 0.42, y - r * 1.15, r * 0.11, r * 0.44, '#ff9db5', { opacity: 0.7 })
        )
      }
      if (ears === 'pointed') {
        return path(
          `M${x + side * r * 0.95} ${y - r * 0.2}L${x + side * r * 0.82} ${y - r * 1.16}L${x + side * r * 0.2} ${y - r * 0.8}Z`,
          coat,
          { stroke: coat, 'stroke-width': r * 0.12, 'stroke-linejoin': 'round' },
        )
      }
      return (
        circle(x + side * r * 0.68, y - r * 0.7, r * 0.36, coat) +
        circle(x + side * r * 0.68, y - r * 0.7, r * 0.2, '#ff9db5', { opacity: 0.6 })
      )
    }
    const eye = (side: number) =>
      ellipse(x + side * r * 0.38, y - r * 0.02, r * 0.09, r * 0.13, ink) +
      circle(x + side * r * 0.36, y - r * 0.07, r * 0.035, '#fff')
    return [
      ellipse(x, y + r * 1.35, r * 0.85, r * 0.9, coat),
      ellipse(x, y + r * 1.45, r * 0.5, r * 0.62, '#ffffff', { opacity: 0.55 }),
      ear(-1),
      ear(1),
      ellipse(x, y, r * 1.06, r * 0.94, coat),
      ellipse(x, y + r * 0.3, r * 0.36, r * 0.27, '#ffffff', { opacity: 0.7 }),
      eye(-1),
      eye(1),
      ellipse(x, y + r * 0.2, r * 0.1, r * 0.07, ink),
      path(
        `M${x - r * 0.14} ${y + r * 0.34}q${r * 0.07} ${r * 0.1} ${r * 0.14} 0q${r * 0.07} ${r * 0.1} ${r * 0.14} 0`,
        'none',
        { stroke: ink, 'stroke-width': r * 0.045, 'stroke-linecap': 'round' },
      ),
      ellipse(x - r * 0.66, y + r * 0.24, r * 0.16, r * 0.1, '#ff7f9f', { opacity: 0.5 }),
      ellipse(x + r * 0.66, y + r * 0.24, r * 0.16, r * 0.1, '#ff7f9f', { opacity: 0.5 }),
    ].join('')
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
