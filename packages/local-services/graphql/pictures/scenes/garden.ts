import { backdrop, type Canvas, circle, defs, ellipse, linear, path, radial, repeat, tag } from '../shapes.ts'

export function garden(canvas: Canvas) {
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
