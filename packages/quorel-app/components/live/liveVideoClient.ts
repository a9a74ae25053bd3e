import { needUnit } from '#/shell/navigation/chunkRecovery'
import { type Pass, type Role, type RoomEvents, roomError, type VideoRoom } from './rooms/VideoRoom'

/** The one element of a live screen into which a picture is played. */
export const liveVideoElementId = 'agora_viewer_video_player'

/** Runs work on the room after all that was asked before, so that a join never overtakes a leave. */
type InTurn = <Value>(work: (room: VideoRoom) => Promise<Value>) => Promise<Value>

export function createQueue(makeRoom: () => Promise<VideoRoom>): InTurn {
  let room: VideoRoom | undefined
  let last: Promise<unknown> = Promise.resolve()
  return (work) => {
    const turn = last.then(async () => {
      room ??= await makeRoom()
      return work(room)
    })
    last = turn.catch(() => {})
    return turn
  }
}

/** The one client of the run, made at its first use. Read from the settings themselves, a build holds only one maker. */
export const liveVideoClient = createQueue(async () => {
  const { createRoom } = await needUnit(() =>
    import.meta.env.QUOREL_VIDEO_ROOM_URL && !import.meta.env.QUOREL_VIDEO_ROOM_APP_ID
      ? import('./rooms/local/localRoom')
      : import('./rooms/hostedRoom'),
  )
  return createRoom()
})

const longestJoin = 20_000

/** A service that can't be reached is tried without end, and everything else in the queue would wait for it. */
function joinInTime(room: VideoRoom, pass: Pass, role: Role) {
  let timer: ReturnType<typeof setTimeout>
  return new Promise<void>((resolve, reject) => {
    timer = setTimeout(() => {
      reject(roomError('NETWORK_TIMEOUT'))
      room.leave().catch(() => {})
    }, longestJoin)
    room.join(pass, role).then(resolve, reject)
  }).finally(() => clearTimeout(timer))
}

/** Joins, and gives the function that leaves. The handlers come first: a room tells at once who is on air. */
export async function enter(room: VideoRoom, pass: Pass, role: Role, events: Partial<RoomEvents>) {
  const removeHandlers = room.listen(events)
  try {
    await joinInTime(room, pass, role)
  } catch (error) {
    removeHandlers()
    throw error
  }
  return () => {
    removeHandlers()
    return room.leave()
  }
}
