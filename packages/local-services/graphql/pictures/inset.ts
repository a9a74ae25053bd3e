import { drawPicture } from './drawPicture.ts'
import { rect, tag } from './shapes.ts'

type Place = { x: number; y: number; width: number; height: number; turn?: number; rx?: number }

/** A picture within another. Its gradients get names of their own, since a drawing knows only one of each. */
export function inset(address: string, { x, y, width, height, turn = 0, rx = width * 0.06 }: Place) {
  const name = `p${Math.round(x)}-${Math.round(y)}`
  const drawing = drawPicture(address)
    .replace(/(id="|url\(#)/g, `$1${name}-`)
    .replace(
      / width="\d+" height="\d+">/,
      ` x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice">`,
    )
  const clip = tag('clipPath', { id: name }, rect(x, y, width, height, '#000', { rx }))
  return tag(
    'g',
    { transform: `rotate(${turn} ${x + width / 2} ${y + height / 2})` },
    `${clip}${rx ? rect(x, y + width * 0.03, width, height, '#00000038', { rx }) : ''}${tag('g', { 'clip-path': `url(#${name})` }, drawing)}`,
  )
}
