import { readFileSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { capsuleAnimation } from './capsuleAnimation.ts'
import { pdfOf } from './pdf.ts'
import { bitmapOf } from './pictures/sendPicture.ts'
import { specialIssue } from './pictures/specialIssue.ts'
import { storybook } from './pictures/storybook.ts'
import { artistSeeds } from './seeds/artists.ts'

/** A tune of 45 seconds as a sound file, so that players have something to play. */
function melody() {
  const rate = 11_025
  const phrase = [523, 659, 784, 1047, 784, 659, 587, 698, 880, 1175, 880, 698, 523, 659, 784, 1047]
  const notes = [0, 0, 5, 0, -5, -3, 0].flatMap((key) => phrase.map((note) => note * 2 ** (key / 12)))
  const length = Math.floor(rate * 0.4)
  const samples = Buffer.alloc(notes.length * length)
  notes.forEach((note, index) => {
    for (let step = 0; step < length; step += 1) {
      const fade = Math.exp((-4 * step) / length)
      const wave =
        Math.sin((2 * Math.PI * note * step) / rate) + 0.4 * Math.sin((4 * Math.PI * note * step) / rate)
      samples[index * length + step] = 128 + Math.round(60 * fade * wave)
    }
  })
  const header = Buffer.alloc(44)
  header.write('RIFF', 0)
  header.writeUInt32LE(36 + samples.length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(rate, 24)
  header.writeUInt32LE(rate, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.write('data', 36)
  header.writeUInt32LE(samples.length, 40)
  return Buffer.concat([header, samples])
}

/** The pages of a magazine, over and over up to the number of them. */
async function magazine(drawings: (() => string)[], pages = drawings.length) {
  // Sharp on a phone's screen, too.
  const pictures = drawings.map((draw) => bitmapOf({ drawing: draw(), kind: 'jpeg', density: 108 }))
  return pdfOf(await Promise.all(pictures), pages)
}

const gachaTicket = () =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 32"><g transform="rotate(-12 18 16)">
    <path d="M5 7h26a2 2 0 0 1 2 2v4a3 3 0 0 0 0 6v4a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-4a3 3 0 0 0 0-6V9a2 2 0 0 1 2-2" fill="#ffc83d"/>
    <path d="M25 8v16" stroke="#c77700" stroke-dasharray="2 1.5"/>
    <path d="m15 10.5 1.7 3.5 3.8.6-2.8 2.7.7 3.8-3.4-1.8-3.4 1.8.7-3.8-2.8-2.7 3.8-.6z" fill="#e8553f"/></g></svg>`)

const stored = (name: string) => () => readFileSync(new URL(name, import.meta.url))
// What is left of a deleted upload: no player can open it.
const deleted = () => Buffer.from('deleted')

const files: Record<string, { type: string; make: () => Buffer | Promise<Buffer> }> = {
  'film.webm': { type: 'video/webm', make: stored('film.webm') },
  'standby.mp4': { type: 'video/mp4', make: stored('standby.mp4') },
  'reward.mp4': { type: 'video/mp4', make: stored('reward.mp4') },
  'capsule.png': { type: 'image/png', make: capsuleAnimation },
  'gacha-ticket.svg': { type: 'image/svg+xml', make: gachaTicket },
  'melody.wav': { type: 'audio/wav', make: melody },
  'deleted.wav': { type: 'audio/wav', make: deleted },
  'deleted.png': { type: 'image/png', make: deleted },
  'deleted.mp4': { type: 'video/mp4', make: deleted },
  'magazine.pdf': { type: 'application/pdf', make: () => magazine(storybook) },
  'magazine-long.pdf': { type: 'application/pdf', make: () => magazine(storybook, 200) },
  ...Object.fromEntries(
    artistSeeds.map((artist) => [
      `${artist.key}.pdf`,
      { type: 'application/pdf', make: () => magazine(specialIssue(artist)) },
    ]),
  ),
  'broken.pdf': { type: 'application/pdf', make: () => Buffer.from('%PDF-1.4 cut short') },
  // Second 2n + 1 shows page n.
  'magazine.webm': { type: 'video/webm', make: stored('magazine.webm') },
  'list.csv': { type: 'text/csv', make: () => Buffer.from('\uFEFFid,name\n1,あかり\n2,さくら\n') },
}

const made = new Map<string, Buffer | Promise<Buffer>>()

export async function sendMedia(request: IncomingMessage, response: ServerResponse) {
  const name = request.url?.split('?')[0]?.split('/').at(-1) ?? ''
  const file = Object.hasOwn(files, name) ? files[name] : undefined
  if (!file) return void response.writeHead(404).end()
  const making = made.get(name) ?? file.make()
  made.set(name, making)
  const body = await making
  // Players only jump in files that come in parts.
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? []
  const start = Number(first ?? 0)
  const end = Math.min(Number(last || Infinity), body.length - 1)
  response.writeHead(first ? 206 : 200, {
    'content-type': file.type,
    'accept-ranges': 'bytes',
    'content-length': end - start + 1,
    ...(first && { 'content-range': `bytes ${start}-${end}/${body.length}` }),
  })
  response.end(body.subarray(start, end + 1))
}
