import {
  backdrop,
  type Canvas,
  circle,
  defs,
  ellipse,
  hills,
  linear,
  path,
  radial,
  rect,
  repeat,
  star,
} from '../shapes.ts'

type Land = (canvas: Canvas, near: string, glow: string, moonX: number) => string

const forest: Land = (canvas, near) => {
  const { width, height, random } = canvas
  return [
    defs(linear('mist', ['#fff@0', '#fff@.28', '#fff@0'])),
    repeat(4, (index) =>
      hills(canvas, height * (0.62 + index * 0.1), height * 0.07, near, { opacity: 0.34 + index * 0.22 }),
    ),
    rect(0, height * 0.55, width, height * 0.25, 'url(#mist)'),
    repeat(9, () => {
      const x = random() * width
      const y = random.between(0.9, 1.03) * height
      const tall = Math.min(width, height) * random.between(0.08, 0.2)
      return path(`M${x} ${y - tall}l${tall * 0.24} ${tall}h${-tall * 0.48}Z`, near)
    }),
  ].join('')
}

const sea: Land = ({ width, height, random }, near, glow, moonX) => {
  const horizon = height * 0.64
  const size = Math.min(width, height)
  const tower = { x: width * random.pick([0.16, 0.84]), tall: size * 0.3, wide: size * 0.032 }
  return [
    defs(
      linear('sea', [`${near}@.75`, near]),
      linear('beam', [`${glow}@.7`, `${glow}@0`], moonX < width / 2 ? 0 : 180),
    ),
    rect(0, horizon, width, height - horizon, 'url(#sea)'),
    // The moon's path on the water grows wider towards us.
    repeat(16, (index) => {
      const part = index / 15
      const wide = size * (0.05 + part * 0.2) * random.between(0.6, 1)
      return rect(
        moonX - wide / 2 + random.between(-8, 8),
        horizon + 5 + (height - horizon) * part * 0.92,
        wide,
        2 + part * 5,
        glow,
        {
          rx: 3,
          opacity: 0.75 - part * 0.45,
        },
      )
    }),
    ellipse(tower.x, height * 0.8, size * 0.24, size * 0.09, near),
    path(
      `M${tower.x - tower.wide} ${height * 0.77}L${tower.x - tower.wide * 0.6} ${height * 0.77 - tower.tall}h${tower.wide * 1.2}L${tower.x + tower.wide} ${height * 0.77}Z`,
      '#f6efe6',
    ),
    repeat(2, (index) =>
      rect(
        tower.x - tower.wide * 0.85,
        height * 0.77 - tower.tall * (0.34 + index * 0.34),
        tower.wide * 1.7,
        tower.tall * 0.13,
        '#d8576b',
      ),
    ),
    rect(
      tower.x - tower.wide * 0.55,
      height * 0.77 - tower.tall * 1.14,
      tower.wide * 1.1,
      tower.tall * 0.14,
      glow,
    ),
    path(
      `M${tower.x - tower.wide} ${height * 0.77 - tower.tall * 1.14}h${tower.wide * 2}l${-tower.wide} ${-tower.wide}Z`,
      near,
    ),
  ].join('')
}

const aurora: Land = (canvas, near) => {
  const { width, height, random } = canvas
  const colors = random.pick([
    ['#7dffcf', '#6ea8ff'],
    ['#ff9de2', '#8f7bff'],
    ['#b6ff9d', '#5fd4ff'],
  ] as const)
  return [
    defs(
      ...colors.map((color, index) => linear(`veil${index}`, [`${color}@0`, `${color}@.55`, `${color}@0`])),
    ),
    repeat(4, (index) => {
      const top = height * random.between(0.08, 0.26)
      const tall = height * random.between(0.24, 0.36)
      const bend = random.between(-0.12, 0.12) * height
      return path(
        `M0 ${top}C${width * 0.3} ${top + bend} ${width * 0.6} ${top - bend} ${width} ${top + bend / 2}v${tall}C${width * 0.6} ${top + tall - bend} ${width * 0.3} ${top + tall + bend} 0 ${top + tall}Z`,
        `url(#veil${index % 2})`,
      )
    }),
    repeat(3, (index) => {
      const peak = width * random.between(0.1, 0.9)
      const top = height * random.between(0.5, 0.62)
      const wide = width * random.between(0.35, 0.55)
      return (
        path(`M${peak} ${top}L${peak + wide} ${height}H${peak - wide}Z`, near, {
          opacity: 0.55 + index * 0.2,
        }) +
        path(
          `M${peak} ${top}l${wide * 0.16} ${(height - top) * 0.16}l${-wide * 0.08} ${-(height - top) * 0.03}l${-wide * 0.07} ${(height - top) * 0.05}l${-wide * 0.08} ${-(height - top) * 0.05}l${-wide * 0.09} ${(height - top) * 0.03}Z`,
          '#ffffffcc',
        )
      )
    }),
    hills(canvas, height * 0.88, height * 0.03, near),
  ].join('')
}

export function night(canvas: Canvas) {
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
    defs(linear('sky', sky), radial('halo', [`${glow}@.75`, `${glow}@0`])),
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
    random.pick([forest, sea, aurora])(canvas, near, glow, moon.x),
  ].join('')
}
