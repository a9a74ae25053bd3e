import { roomError } from '../VideoRoom'
import type { Notice, Reply, Wish } from './messages'

interface Listeners {
  onNotice: (notice: Notice) => void
  onPiece: (feed: number, piece: ArrayBuffer) => void
  /** Not after `close`. */
  onLost: () => void
}

export type Relay = Awaited<ReturnType<typeof openRelay>>

/** One connection to the local room service. */
export async function openRelay({ onNotice, onPiece, onLost }: Listeners) {
  const { href } = new URL(import.meta.env.QUOREL_VIDEO_ROOM_URL!, location.origin)
  const socket = new WebSocket(href.replace(/^http/, 'ws'))
  socket.binaryType = 'arraybuffer'
  await new Promise((resolve, reject) => {
    socket.onopen = resolve
    socket.onclose = () => reject(roomError('NETWORK_ERROR'))
  })

  const waiting = new Map<number, (reply: Omit<Reply, 'id'>) => void>()
  let lastId = 0
  const abortWishes = () => {
    for (const answer of waiting.values()) answer({ code: 'WS_ABORT' })
  }

  socket.onmessage = ({ data }: MessageEvent<string | ArrayBuffer>) => {
    if (typeof data !== 'string') return onPiece(new DataView(data).getUint32(0), data.slice(4))
    const message: Notice | Reply = JSON.parse(data)
    if ('type' in message) return onNotice(message)
    waiting.get(message.id)?.(message)
    waiting.delete(message.id)
  }
  socket.onclose = () => {
    abortWishes()
    onLost()
  }

  return {
    ask: (wish: Wish) =>
      new Promise<Omit<Reply, 'id'>>((resolve, reject) => {
        if (socket.readyState !== WebSocket.OPEN) return reject(roomError('WS_DISCONNECT'))
        waiting.set(++lastId, (reply) => (reply.code ? reject(roomError(reply.code)) : resolve(reply)))
        socket.send(JSON.stringify({ id: lastId, ...wish }))
      }),
    sendPiece(feed: number, piece: Blob) {
      const head = new DataView(new ArrayBuffer(4))
      head.setUint32(0, feed)
      if (socket.readyState === WebSocket.OPEN) socket.send(new Blob([head, piece]))
    },
    close() {
      socket.onmessage = socket.onclose = null
      abortWishes()
      socket.close()
    },
  }
}
