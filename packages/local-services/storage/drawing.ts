import { tag } from '../graphql/pictures/shapes.ts'

const escapeText = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

export const drawing = (width: number, height: number, ...shapes: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${shapes.join('')}</svg>`

export const write = (text: string, x: number, y: number, size: number, fill: string, more = {}) =>
  tag(
    'text',
    {
      x,
      y,
      fill,
      'font-size': size,
      'font-family': 'system-ui, sans-serif',
      'font-weight': 700,
      'text-anchor': 'middle',
      ...more,
    },
    escapeText(text),
  )
