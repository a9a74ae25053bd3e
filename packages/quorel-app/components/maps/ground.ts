import { runtimeConfig } from '#/shell/config/runtimeConfig'

const colours = runtimeConfig.theme.dark
  ? { road: '#293840', avenue: '#334752', block: '#1D272C', park: '#1E3230', water: '#1B3142' }
  : { road: '#FFFFFF', avenue: '#FFFFFF', block: '#EDF1F3', park: '#DDEEDF', water: '#D3E6F5' }

const columns = [104, 76, 132, 88, 112]
const rows = [84, 128, 72, 120, 108]
const road = 8
const avenue = 16

const sum = (lengths: number[]) => lengths.reduce((total, length) => total + length, 0)

/** Width and height in pixels after which the pattern repeats. */
export const groundSize = sum(columns) + avenue + road * (columns.length - 1)

// Column and row, then how many of each it covers.
const special: Record<string, [colour: string, columns: number, rows: number]> = {
  '1,1': [colours.park, 2, 1],
  '4,3': [colours.park, 1, 1],
  '0,4': [colours.water, 2, 1],
}

/** A town's pattern of blocks as a CSS background. It claims no street that isn't there. */
export function drawGround() {
  const startOf = (lengths: number[], index: number) => avenue + sum(lengths.slice(0, index)) + road * index
  const lengthOf = (lengths: number[], index: number, count: number) =>
    sum(lengths.slice(index, index + count)) + road * (count - 1)
  const blocks = columns.flatMap((_, column) =>
    rows.map((_, row) => {
      const [colour, wide, high] = special[`${column},${row}`] ?? [colours.block, 1, 1]
      return `<rect x="${startOf(columns, column)}" y="${startOf(rows, row)}" width="${lengthOf(columns, column, wide)}" height="${lengthOf(rows, row, high)}" rx="6" fill="${colour}"/>`
    }),
  )
  // What covers several blocks is drawn last.
  const order = blocks.sort(
    (one, other) => Number(!one.includes(colours.block)) - Number(!other.includes(colours.block)),
  )
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${groundSize}" height="${groundSize}"><rect width="100%" height="100%" fill="${colours.road}"/><path d="M0 0H${groundSize}V${avenue}H${avenue}V${groundSize}H0Z" fill="${colours.avenue}"/>${order.join('')}</svg>`
  return `url("data:image/svg+xml,${encodeURIComponent(drawing)}")`
}
