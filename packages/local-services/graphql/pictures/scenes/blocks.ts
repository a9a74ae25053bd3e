import { backdrop, type Canvas, circle, path, rect, repeat } from '../shapes.ts'

export function blocks(canvas: Canvas) {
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
