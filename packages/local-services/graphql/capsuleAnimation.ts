import { crc32, deflateSync } from 'node:zlib'

const [width, height] = [346, 614]
const [frameCount, framesPerSecond] = [72, 30]

type Color = [number, number, number]

const clamp = (value: number) => Math.min(1, Math.max(0, value))

function ramp(length: number, stops: Color[]) {
  return Array.from({ length }, (_, index) => {
    const place = (index / (length - 1)) * (stops.length - 1)
    const from = Math.min(Math.floor(place), stops.length - 2)
    return stops[from]!.map((value, part) => value + (stops[from + 1]![part]! - value) * (place - from))
  }).flat()
}

const shades = 64
const [light, lid, bowl] = [0, shades, 2 * shades]
// biome-ignore format: one ramp a line
const palette = [
  ...ramp(shades, [[16, 10, 48], [88, 40, 160], [240, 110, 170], [255, 220, 130], [255, 255, 255]]),
  ...ramp(shades, [[140, 16, 80], [255, 70, 140], [255, 235, 245]]),
  ...ramp(shades, [[110, 105, 160], [225, 225, 245], [255, 255, 255]]),
]

/** A capsule that shakes before turning rays, opens and floods the picture with light. `time` runs from 0 to 1. */
function drawFrame(time: number) {
  const radius = 84
  const opening = clamp((time - 0.55) / 0.45)
  const tilt = 0.35 * Math.sin(time * 34) * Math.sin(Math.PI * clamp(time / 0.55))
  const [cos, sin, gap] = [Math.cos(tilt), Math.sin(tilt), 2 + 420 * opening ** 2]
  // Every row begins with a byte that says it is unfiltered.
  const rows = Buffer.alloc((width + 1) * height)
  for (let row = 0; row < height; row += 1) {
    for (let column = 0; column < width; column += 1) {
      const [x, y] = [column - width / 2, row - height / 2]
      const [across, down] = [x * cos + y * sin, y * cos - x * sin]
      const depth = Math.abs(down) - gap
      let [colors, shade] = [light, 0]
      if (depth > 0 && across ** 2 + depth ** 2 < radius ** 2) {
        colors = down < 0 ? lid : bowl
        shade = 1 - Math.sqrt((across + 32) ** 2 + (Math.sign(down) * depth + 40) ** 2) / 150
      } else {
        const ray = clamp(0.5 + 3 * Math.sin(9 * Math.atan2(y, x) + time * 14))
        const glow = 1 / (1 + (x * x + y * y) / (120 + 200 * opening) ** 2)
        shade = glow * (0.75 + 0.4 * time) + ray * 0.1 + opening ** 3
      }
      rows[row * (width + 1) + 1 + column] = colors + Math.round(clamp(shade) * (shades - 1))
    }
  }
  return deflateSync(rows)
}

function words(...values: number[]) {
  const bytes = Buffer.alloc(values.length * 4)
  for (const [index, value] of values.entries()) bytes.writeUInt32BE(value, index * 4)
  return bytes
}

function chunk(type: string, ...parts: Buffer[]) {
  const body = Buffer.concat([Buffer.from(type), ...parts])
  return Buffer.concat([words(body.length - 4), body, words(crc32(body))])
}

/** A draw as an animated PNG. Like most such files, it asks to be played for ever. */
export function capsuleAnimation() {
  const frames = Array.from({ length: frameCount }, (_, index) => {
    const pixels = drawFrame(index / (frameCount - 1))
    const timing = Buffer.from([0, 1, 0, framesPerSecond, 0, 0])
    const control = chunk('fcTL', words(Math.max(0, 2 * index - 1), width, height, 0, 0), timing)
    return [control, index ? chunk('fdAT', words(2 * index), pixels) : chunk('IDAT', pixels)]
  })
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', words(width, height), Buffer.from([8, 3, 0, 0, 0])),
    chunk('acTL', words(frameCount, 0)),
    chunk('PLTE', Buffer.from(palette.map(Math.round))),
    ...frames.flat(),
    chunk('IEND'),
  ])
}
