import { demoUids } from '../accounts.ts'
import { circle, linear, radial, rect, repeat, tag } from '../graphql/pictures/shapes.ts'
import { artistSeeds } from '../graphql/seeds/artists.ts'

const idOf = (key: string) => artistSeeds.find((artist) => artist.key === key)?.id ?? demoUids.artist

const greys = (...colors: string[]) =>
  Object.fromEntries(colors.map((color, index) => [index ? index * 100 : 50, color]))

/** What `theme.json` says of single artists: a garden at dusk, and a city that never sleeps. */
export const artistThemes = {
  [idOf('mizuki')]: {
    palette: {
      mode: 'dark',
      primary: { main: '#E05A7B', light: '#FDE7EC', dark: '#A83A58' },
      background: { default: '#0F1714' },
      grey: greys('#17231E', '#26382F', '#4D665A'),
    },
  },
  [idOf('neon_parade')]: {
    palette: {
      mode: 'dark',
      primary: { main: '#E445A0', light: '#FBE3F1', dark: '#8F1C62' },
      background: { default: '#0C0716' },
      grey: greys('#1A1029', '#2C1D42', '#5B4679'),
    },
    bgImage: 'images/artists/neon_parade.svg',
  },
}

/** Quiet enough to read on: two lights in the night, and the street's lines at the foot. */
export function neonBackdrop() {
  const [width, height, horizon] = [780, 1688, 1240]
  const lines =
    repeat(9, (index) =>
      tag('path', { d: `M0 ${Math.round(horizon + (height - horizon) * (index / 8) ** 2)}H${width}` }),
    ) +
    repeat(15, (index) =>
      tag('path', { d: `M${390 + (index - 7) * 40} ${horizon}L${390 + (index - 7) * 260} ${height}` }),
    )
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">`,
    '<defs>',
    linear('night', ['#1B0E2E', '#0C0716', '#140A26']),
    radial('pink', ['#E445A0@.22', '#E445A0@0']),
    radial('blue', ['#3FC8E8@.14', '#3FC8E8@0']),
    '</defs>',
    rect(0, 0, width, height, 'url(#night)'),
    circle(700, 560, 520, 'url(#pink)'),
    circle(60, 1120, 480, 'url(#blue)'),
    tag('g', { stroke: '#E445A0', 'stroke-width': 2, opacity: 0.1 }, lines),
    '</svg>',
  ].join('')
}
