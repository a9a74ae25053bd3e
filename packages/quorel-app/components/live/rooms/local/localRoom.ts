import {
  type FacingMode,
  type LocalTrack,
  type MediaKind,
  type RoomEvents,
  roomError,
  type VideoRoom,
} from '../VideoRoom'
import { closeDevice, createPicture, createPiecePlayer, openDevice, type PiecePlayer, record } from './media'
import type { Notice, Wish } from './messages'
import { openRelay, type Relay } from './relay'

const pauseBeforeRejoining = 1000

/** Carries picture and sound between windows through the local services, where a peer connection would fail. */
export function createRoom(): VideoRoom {
  let events: Partial<RoomEvents> = {}
  let relay: Relay | undefined
  /** The join that holds until the room is left, also while the connection is away. */
  let stay: Wish | undefined
  const published = new Map<MediaKind, MediaStream>()
  const recordings = new Map<number, () => void>()
  const players = new Map<number, { uid: string; kind: MediaKind; player: PiecePlayer }>()

  function onNotice(notice: Notice) {
    switch (notice.type) {
      case 'published':
      case 'unpublished':
        return events[notice.type]?.(notice.uid, notice.kind)
      case 'record': {
        const stream = published.get(notice.kind)
        const send = (piece: Blob) => relay?.sendPiece(notice.feed, piece)
        if (stream?.active) recordings.set(notice.feed, record(stream, notice.kind, send))
        return
      }
      case 'stopRecording':
        recordings.get(notice.feed)?.()
        return void recordings.delete(notice.feed)
      default:
        leave()
        if (notice.type === 'tokenExpired') events.tokenExpired?.()
    }
  }

  async function connect(wish: Wish) {
    const opened = await openRelay({
      onNotice,
      onPiece: (feed, piece) => players.get(feed)?.player.add(piece),
      onLost: () => relay === opened && rejoinLater(wish),
    })
    if (stay !== wish) return opened.close()
    relay = opened
    await opened.ask(wish)
    for (const kind of published.keys()) await opened.ask({ type: 'publish', kind })
  }

  function rejoinLater(wish: Wish) {
    disconnect()
    setTimeout(async () => {
      if (stay === wish) await connect(wish).catch(() => stay === wish && !relay && rejoinLater(wish))
    }, pauseBeforeRejoining)
  }

  function disconnect() {
    relay?.close()
    relay = undefined
    for (const stop of recordings.values()) stop()
    recordings.clear()
    for (const { uid, kind, player } of players.values()) {
      player.close()
      events.unpublished?.(uid, kind)
    }
    players.clear()
  }

  function leave() {
    stay = undefined
    published.clear()
    disconnect()
  }

  async function makeTrack(kind: MediaKind, facingMode: FacingMode): Promise<LocalTrack> {
    let stream: MediaStream | undefined = await openDevice(kind, facingMode)
    let isClosed = false
    const picture = createPicture()
    picture.autoplay = true
    picture.srcObject = kind === 'video' ? stream : null

    async function unpublish() {
      if (published.delete(kind)) await relay?.ask({ type: 'unpublish', kind })
    }
    function release() {
      closeDevice(stream)
      stream = undefined
      picture.srcObject = null
    }

    return {
      isEnabled: () => !!stream,
      async setEnabled(enabled) {
        if (!enabled) {
          release()
          return unpublish()
        }
        stream ??= await openDevice(kind, facingMode)
        if (kind === 'video') picture.srcObject = stream
        if (isClosed) release()
      },
      async publish() {
        if (!stream) throw roomError('TRACK_IS_DISABLED')
        published.set(kind, stream)
        await relay?.ask({ type: 'publish', kind })
      },
      unpublish,
      play(elementId, mirror) {
        if (kind !== 'video') return
        picture.style.transform = mirror ? 'scaleX(-1)' : ''
        document.getElementById(elementId)?.append(picture)
        picture.play().catch(() => {})
      },
      stop: () => picture.remove(),
      close() {
        isClosed = true
        release()
      },
    }
  }

  return {
    async join(pass, role) {
      stay = { type: 'join', role, ...pass }
      await connect(stay).catch((error) => {
        leave()
        throw error
      })
    },
    leave: async () => leave(),
    makeTrack,
    async subscribe(uid, kind) {
      const { feed } = (await relay?.ask({ type: 'subscribe', uid, kind })) ?? {}
      if (!feed) throw roomError('WS_DISCONNECT')
      const player = createPiecePlayer(kind, () => events.soundRefused?.())
      players.set(feed, { uid, kind, player })
      return {
        play: player.play,
        stop: player.stop,
        async unsubscribe() {
          player.close()
          if (players.delete(feed)) await relay?.ask({ type: 'unsubscribe', feed })
        },
      }
    },
    listen(handlers) {
      events = handlers
      return () => {
        events = {}
      }
    },
  }
}
