import { crc32 } from 'node:zlib'
import { bitmapOf } from './pictures/sendPicture.ts'
import { circle, drawing, ellipse, path, rect, repeat, tag } from './pictures/shapes.ts'

const [width, height] = [720, 1280]
const [frameCount, framesPerSecond] = [72, 30]
const [middle, center, radius] = [width / 2, height / 2, 170]

const clamp = (value: number) => Math.min(1, Math.max(0, value))
const half = (sweep: 0 | 1) => `M${-radius} 0A${radius} ${radius} 0 0 ${sweep} ${radius} 0Z`

/** A capsule that shakes before turning rays, opens and floods the picture with light. `time` runs from 0 to 1. */
function drawFrame(time: number) {
  const opening = clamp((time - 0.55) / 0.45)
  const tilt = 20 * Math.sin(time * 34) * Math.sin(Math.PI * clamp(time / 0.55))
  const gap = 3 + 900 * opening ** 2
  const rays = repeat(9, (index) =>
    path('M0 0L-130 -900H130Z', '#7a35c9', { transform: `rotate(${index * 40 + time * 90})`, opacity: 0.55 }),
  )
  const lid = [
    path(half(1), '#ff4d94'),
    ellipse(-70, -85, 34, 20, '#ffd1e3', { transform: 'rotate(-40 -70 -85)' }),
  ]
  const bowl = [path(half(0), '#e6e3fa'), path(`M${-radius} 0H${radius}V16H${-radius}Z`, '#b9b3e0')]
  const at = (x: number, y: number, turn: number, ...shapes: string[]) =>
    tag('g', { transform: `translate(${x} ${y}) rotate(${turn})` }, shapes.join(''))
  return drawing(
    width,
    height,
    rect(0, 0, width, height, '#2a0f5c'),
    at(middle, center, 0, rays),
    circle(middle, center, 290 + 900 * opening, '#f06eaa', { opacity: 0.55 }),
    circle(middle, center, 230 + 1000 * opening ** 1.5, '#ffdc82'),
    circle(middle, center, 1000 * opening ** 2, '#ffffff'),
    at(middle, center, tilt, at(0, -gap, 0, ...lid), at(0, gap, 0, ...bowl)),
  )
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

/** What a PNG holds under one name. */
function partsOf(png: Buffer, type: string) {
  const parts: Buffer[] = []
  for (let place = 8; place < png.length; ) {
    const end = place + 8 + png.readUInt32BE(place)
    if (png.toString('latin1', place + 4, place + 8) === type) parts.push(png.subarray(place + 8, end))
    place = end + 4
  }
  return Buffer.concat(parts)
}

/** A draw as an animated PNG. Like most such files, it asks to be played for ever. */
export async function capsuleAnimation() {
  const pictures = await Promise.all(
    Array.from({ length: frameCount }, (_, index) =>
      bitmapOf({ drawing: drawFrame(index / (frameCount - 1)), kind: 'png' }),
    ),
  )
  const frames = pictures.map((picture, index) => {
    const pixels = partsOf(picture, 'IDAT')
    const timing = Buffer.from([0, 1, 0, framesPerSecond, 0, 0])
    const control = chunk('fcTL', words(Math.max(0, 2 * index - 1), width, height, 0, 0), timing)
    return [control, index ? chunk('fdAT', words(2 * index), pixels) : chunk('IDAT', pixels)]
  })
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', partsOf(pictures[0]!, 'IHDR')),
    chunk('acTL', words(frameCount, 0)),
    ...frames.flat(),
    chunk('IEND'),
  ])
}
