import { circle, ellipse, path } from './shapes.ts'

/** An animal, sitting and seen from the front; `x` and `y` are the middle of its head, `r` is its size. */
export function drawFriend(
  x: number,
  y: number,
  r: number,
  coat: string,
  ears: 'round' | 'long' | 'pointed',
) {
  const ink = '#4a3540'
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
