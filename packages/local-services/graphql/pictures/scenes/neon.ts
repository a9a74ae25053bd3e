import { backdrop, type Canvas, circle, defs, linear, path, radial, rect, repeat, tag } from '../shapes.ts'

type Ground = (canvas: Canvas, horizon: number, centre: number, line: string) => string

const city: Ground = ({ width, height, random }, horizon, centre, line) => {
  const size = Math.min(width, height)
  return [
    repeat(22, (index) => {
      const wide = width / 22
      const tall = size * random.between(0.04, 0.26) * (Math.abs(index - 10.5) / 11 + 0.25)
      const windows = repeat(Math.floor(tall / 14), (floor) =>
        random() > 0.45
          ? rect(index * wide + wide * 0.25, horizon - tall + 6 + floor * 14, wide * 0.16, 5, line, {
              opacity: 0.8,
            })
          : '',
      )
      return rect(index * wide, horizon - tall, wide + 1, tall, '#0a0318') + windows
    }),
    rect(0, horizon, width, height - horizon, '#0a0318'),
    tag(
      'g',
      { stroke: line, 'stroke-width': 2, opacity: 0.75 },
      repeat(8, (index) => {
        const y = horizon + (height - horizon) * (index / 7) ** 2
        return tag('path', { d: `M0 ${Math.round(y)}H${width}` })
      }) +
        repeat(17, (index) => {
          const x = centre + (index - 8) * width * 0.045
          return tag('path', {
            d: `M${Math.round(x)} ${Math.round(horizon)}L${Math.round(centre + (index - 8) * width * 0.32)} ${height}`,
          })
        }),
    ),
  ].join('')
}

const speakers: Ground = ({ width, height, random }, horizon, _centre, line) => {
  const bars = 26
  const wide = width / bars
  return [
    defs(linear('level', [line, `${line}@.15`])),
    rect(0, horizon, width, height - horizon, '#0a0318'),
    repeat(bars, (index) => {
      const tall = height * (0.06 + 0.22 * Math.abs(Math.sin(index * 0.55)) * random.between(0.5, 1))
      return (
        rect(index * wide + wide * 0.16, horizon - tall, wide * 0.68, tall, 'url(#level)', {
          rx: wide * 0.2,
        }) +
        rect(index * wide + wide * 0.16, horizon + 6, wide * 0.68, tall * 0.55, line, {
          rx: wide * 0.2,
          opacity: 0.16,
        })
      )
    }),
    rect(0, horizon, width, 4, line),
  ].join('')
}

export function neon(canvas: Canvas) {
  const { width, height, random } = canvas
  const [sky, sun, line] = random.pick([
    [['#0d0221', '#3b0a6b', '#c2185b'], ['#ffe45e', '#ff5fa2'], '#35f2ff'],
    [['#03071e', '#10327a', '#5f2ce0'], ['#7bfff2', '#4d6bff'], '#ff71ce'],
    [['#190033', '#5b0f7f', '#ff5f6d'], ['#fff27a', '#ff8a3d'], '#b7ff5a'],
    [['#001b2e', '#00596b', '#0fb9a1'], ['#f9ffb0', '#ffb35c'], '#ff6b9d'],
  ] as const)
  const size = Math.min(width, height)
  const horizon = height * 0.66
  const centre = width * random.between(0.35, 0.65)
  const radius = size * random.between(0.24, 0.32)
  return [
    defs(
      linear('sky', sky),
      linear('sun', sun),
      radial('glow', [`${sun[1]}@.7`, `${sun[1]}@0`]),
      tag(
        'mask',
        { id: 'cuts' },
        rect(0, 0, width, height, '#fff') +
          repeat(6, (index) =>
            rect(0, horizon - radius * 0.72 + index * radius * 0.17, width, 3 + index * 2.2, '#000'),
          ),
      ),
    ),
    backdrop(canvas, 'url(#sky)'),
    repeat(50, () =>
      circle(random() * width, random() * horizon * 0.8, random.between(0.5, 2), '#fff', { opacity: 0.8 }),
    ),
    circle(centre, horizon - radius * 0.6, radius * 1.9, 'url(#glow)'),
    circle(centre, horizon - radius * 0.6, radius, 'url(#sun)', { mask: 'url(#cuts)' }),
    random.pick([city, speakers])(canvas, horizon, centre, line),
    repeat(4, () => {
      const x = random() * width
      const y = random() * horizon * 0.6
      const side = size * random.between(0.03, 0.07)
      return path(`M${x} ${y - side}l${side} ${side * 1.7}h${-side * 2}Z`, 'none', {
        stroke: line,
        'stroke-width': 3,
      })
    }),
  ].join('')
}
