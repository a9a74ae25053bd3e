import {
  type Canvas,
  circle,
  ellipse,
  hills,
  linear,
  path,
  radial,
  rect,
  repeat,
  star,
  tag,
} from './shapes.ts'

const defs = (...entries: string[]) => `<defs>${entries.join('')}</defs>`
const backdrop = ({ width, height }: Canvas, fill: string) => rect(0, 0, width, height, fill)

function night(canvas: Canvas) {
  const { width, height, random } = canvas
  const [sky, near, glow] = random.pick([
    [['#0b1040', '#3a2a78', '#e27396', '#ffd3a5'], '#141238', '#fff1d0'],
    [['#06122e', '#13406b', '#3f9fae', '#d8f3d9'], '#071a2c', '#e9fbff'],
    [['#140a33', '#53237d', '#b24592', '#f9a68c'], '#1c0d33', '#ffe3ec'],
    [['#101b4d', '#2f4fa2', '#8ba3e8', '#fde2f3'], '#14204f', '#ffffff'],
  ] as const)
  const size = Math.min(width, height)
  const moon = { x: random.between(0.25, 0.75) * width, y: random.between(0.2, 0.38) * height }
  const radius = size * random.between(0.1, 0.17)
  const isCrescent = random() > 0.5
  return [
    defs(
      linear('sky', sky),
      radial('halo', [`${glow}@.75`, `${glow}@0`]),
      linear('mist', ['#fff@0', '#fff@.28']),
    ),
    backdrop(canvas, 'url(#sky)'),
    repeat(70, () =>
      circle(random() * width, random() * height * 0.7, random.between(0.6, 2.6), '#fff', {
        opacity: random.between(0.3, 1),
      }),
    ),
    repeat(3, () => star(random() * width, random() * height * 0.5, random.between(7, 16), '#fff', 4, 0.16)),
    circle(moon.x, moon.y, radius * 2.8, 'url(#halo)'),
    isCrescent
      ? path(
          `M${moon.x} ${moon.y - radius}A${radius} ${radius} 0 1 0 ${moon.x + radius} ${moon.y + radius * 0.3}A${radius * 0.85} ${radius * 0.85} 0 0 1 ${moon.x} ${moon.y - radius}Z`,
          glow,
        )
      : circle(moon.x, moon.y, radius, glow),
    path(`M${width * 0.92} ${height * 0.08}l${-width * 0.2} ${height * 0.1}`, 'none', {
      stroke: '#fff',
      'stroke-width': 2.5,
      'stroke-linecap': 'round',
      opacity: 0.7,
    }),
    repeat(4, (index) =>
      hills(canvas, height * (0.62 + index * 0.1), height * 0.07, near, { opacity: 0.34 + index * 0.22 }),
    ),
    rect(0, height * 0.55, width, height * 0.25, 'url(#mist)'),
    repeat(9, () => {
      const x = random() * width
      const y = random.between(0.9, 1.03) * height
      const tall = size * random.between(0.08, 0.2)
      return path(`M${x} ${y - tall}l${tall * 0.24} ${tall}h${-tall * 0.48}Z`, near)
    }),
  ].join('')
}

function garden(canvas: Canvas) {
  const { width, height, random } = canvas
  const [ground, petals, leaves, heart] = random.pick([
    [['#fff8ec', '#ffe3d8'], ['#ff8fa3', '#ffb3a7', '#f76e8c'], ['#4f9d7c', '#7fbf9a'], '#ffd166'],
    [['#f0fbf4', '#cfeede'], ['#ffffff', '#fff3b8', '#ffd6e0'], ['#2f7d6b', '#5aa88f'], '#f4a340'],
    [['#f4f0ff', '#d9d4ff'], ['#8f7be8', '#b8a5ff', '#e59bd8'], ['#4b6fa8', '#79a0cf'], '#ffe27a'],
    [['#173f3a', '#0d2a2b'], ['#ff9f8a', '#ffd0b0', '#f56f6f'], ['#3f8f74', '#79c39d'], '#ffe9a8'],
  ] as const)
  const size = Math.min(width, height)
  const flower = (x: number, y: number, radius: number) => {
    const count = random.whole(5, 9)
    const fill = random.pick(petals)
    const turn = random() * 90
    return [
      repeat(count, (index) =>
        ellipse(x, y - radius * 0.62, radius * (2.1 / count), radius * 0.6, fill, {
          transform: `rotate(${Math.round(turn + (360 / count) * index)} ${Math.round(x)} ${Math.round(y)})`,
          opacity: 0.92,
        }),
      ),
      circle(x, y, radius * 0.24, heart),
      circle(x, y, radius * 0.12, '#00000022'),
    ].join('')
  }
  const sprig = () => {
    const x = random() * width
    const length = size * random.between(0.35, 0.75)
    const lean = Math.round(random.between(-28, 28))
    const color = random.pick(leaves)
    const leaf = length * 0.17
    return tag(
      'g',
      { transform: `translate(${Math.round(x)} ${Math.round(height * 1.02)}) rotate(${lean})`, opacity: 0.9 },
      path(`M0 0Q${leaf * 0.5} ${-length / 2} 0 ${-length}`, 'none', { stroke: color, 'stroke-width': 4 }) +
        repeat(7, (index) => {
          const y = -length * (0.22 + index * 0.12)
          const side = index % 2 ? 1 : -1
          return path(
            `M2 ${y}q${side * leaf} ${-leaf * 0.9} ${side * leaf * 1.5} ${-leaf * 0.1}q${-side * leaf * 0.6} ${leaf * 0.7} ${-side * leaf * 1.5} ${leaf * 0.1}Z`,
            color,
          )
        }),
    )
  }
  return [
    defs(linear('ground', ground, 60), radial('glow', ['#fff@.8', '#fff@0'])),
    backdrop(canvas, 'url(#ground)'),
    repeat(4, () =>
      circle(random() * width, random() * height, size * random.between(0.2, 0.42), random.pick(petals), {
        opacity: 0.16,
      }),
    ),
    circle(width * 0.5, height * 0.4, size * 0.5, 'url(#glow)', { opacity: 0.55 }),
    repeat(7, sprig),
    repeat(9, () =>
      flower(random() * width, random.between(0.42, 0.98) * height, size * random.between(0.07, 0.13)),
    ),
    flower(width * random.between(0.35, 0.65), height * random.between(0.38, 0.5), size * 0.24),
  ].join('')
}

function neon(canvas: Canvas) {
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

function friends(canvas: Canvas) {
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
  return [
    defs(linear('ground', ground, 70)),
    backdrop(canvas, 'url(#ground)'),
    repeat(26, confetti),
    hills(canvas, height * 0.84, size * 0.04, spot, { opacity: 0.75 }),
    friend(width * 0.5 - big * 1.15, height * 0.64, big * 0.6, coats[1]),
    friend(width * 0.5 + big * 1.2, height * 0.66, big * 0.55, coats[2]),
    friend(width * 0.5, height * 0.5, big, coats[0]),
  ].join('')
}

function blocks(canvas: Canvas) {
  const { width, height, random } = canvas
  const colors = random.pick([
    ['#f5efe2', '#e4572e', '#17213a', '#f3a712', '#669bbc'],
    ['#efeae4', '#111318', '#c8102e', '#9aa0a6', '#e7c9a9'],
    ['#f7f3e8', '#006d77', '#e29578', '#ffddd2', '#1d3557'],
    ['#101418', '#e63946', '#f1faee', '#a8dadc', '#457b9d'],
  ] as const)
  const cell = Math.min(width, height) / random.pick([3, 4, 4, 5])
  const tile = (x: number, y: number) => {
    const back = random.pick(colors)
    const front = random.pick(colors.filter((color) => color !== back))
    const turn = `rotate(${random.whole(0, 3) * 90} ${x + cell / 2} ${y + cell / 2})`
    const shapes = [
      () => path(`M${x} ${y}h${cell}a${cell} ${cell} 0 0 1 ${-cell} ${cell}Z`, front, { transform: turn }),
      () => path(`M${x} ${y + cell}a${cell / 2} ${cell / 2} 0 0 1 ${cell} 0Z`, front, { transform: turn }),
      () => circle(x + cell / 2, y + cell / 2, cell * 0.36, front),
      () => path(`M${x} ${y}h${cell}l${-cell} ${cell}Z`, front, { transform: turn }),
      () => repeat(4, (index) => rect(x, y + (cell / 4) * index, cell, cell / 8, front, { transform: turn })),
      () =>
        circle(x + cell / 2, y + cell / 2, cell * 0.5, front) +
        circle(x + cell / 2, y + cell / 2, cell * 0.24, back),
    ]
    return rect(x, y, cell + 0.6, cell + 0.6, back) + random.pick(shapes)()
  }
  const across = Math.ceil(width / cell)
  const down = Math.ceil(height / cell)
  return (
    backdrop(canvas, colors[0]) +
    repeat(across * down, (index) => tile((index % across) * cell, Math.floor(index / across) * cell))
  )
}

/** One visual world for each artist. */
export const scenes = { night, garden, neon, friends, blocks }

export type Scene = keyof typeof scenes
