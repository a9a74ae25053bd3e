import { type WebSocket, WebSocketServer } from 'ws'
import type { Notice, Reply, Wish } from '../../quorel-app/components/live/rooms/local/messages.ts'
import type { MediaKind } from '../../quorel-app/components/live/rooms/VideoRoom.ts'
import { closedChannels, findStream, type World } from '../graphql/resolvers/broadcasts.ts'
import type { LocalService } from '../service.ts'

interface Member {
  socket: WebSocket
  channelName: string
  uid: string
  mayPublish: boolean
  published: Set<MediaKind>
}

/** One track on its way to one viewer: a recording can only be played from its first piece. */
interface Feed {
  host: Member
  viewer: Member
  kind: MediaKind
}

const tell = ({ socket }: Pick<Member, 'socket'>, message: Notice | Reply) =>
  socket.send(JSON.stringify(message))

/** Video rooms without peer connections: the host's recordings are passed on piece by piece. */
export function roomService(world: World): LocalService {
  const members = new Map<WebSocket, Member>()
  const feeds = new Map<number, Feed>()
  let lastFeed = 0

  const inChannel = (name: unknown) => [...members.values()].filter(({ channelName }) => channelName === name)
  const around = (member: Member) => inChannel(member.channelName).filter((other) => other !== member)

  function endFeeds(matches: (feed: Feed, id: number) => boolean) {
    for (const [id, feed] of feeds) {
      if (!matches(feed, id)) continue
      feeds.delete(id)
      tell(feed.host, { type: 'stopRecording', feed: id })
    }
  }

  function unpublish(host: Member, kind: MediaKind) {
    if (!host.published.delete(kind)) return
    endFeeds((feed) => feed.host === host && feed.kind === kind)
    for (const other of around(host)) tell(other, { type: 'unpublished', uid: host.uid, kind })
  }

  function remove(member?: Member) {
    if (!member) return
    for (const kind of member.published) unpublish(member, kind)
    endFeeds(({ viewer }) => viewer === member)
    members.delete(member.socket)
  }

  function sendAway(member: Member, type: 'closed' | 'tokenExpired') {
    tell(member, { type })
    remove(member)
  }

  function join(socket: WebSocket, { channelName, token, uid, role }: Wish & { type: 'join' }) {
    const stream = findStream((one) => one.channelName === channelName && one.status === 'live', world)
    if (!stream || !token || stream.tokens?.[uid] !== token) return { code: 'CAN_NOT_GET_GATEWAY_SERVER' }
    const mayPublish = role === 'host' && uid === stream.artistId
    const member = { socket, channelName, uid, mayPublish, published: new Set<MediaKind>() }
    members.set(socket, member)
    for (const host of around(member))
      for (const kind of host.published) tell(member, { type: 'published', uid: host.uid, kind })
  }

  function grant(socket: WebSocket, wish: Wish): Omit<Reply, 'id'> | undefined {
    const member = members.get(socket)
    if (!member) return wish.type === 'join' ? join(socket, wish) : { code: 'INVALID_OPERATION' }
    switch (wish.type) {
      case 'publish':
        if (!member.mayPublish) return { code: 'INVALID_OPERATION' }
        if (member.published.has(wish.kind)) return
        member.published.add(wish.kind)
        for (const other of around(member))
          tell(other, { type: 'published', uid: member.uid, kind: wish.kind })
        return
      case 'unpublish':
        return void unpublish(member, wish.kind)
      case 'subscribe': {
        const host = around(member).find(({ uid, published }) => uid === wish.uid && published.has(wish.kind))
        if (!host) return { code: 'REMOTE_USER_IS_NOT_PUBLISHED' }
        feeds.set(++lastFeed, { host, viewer: member, kind: wish.kind })
        tell(host, { type: 'record', feed: lastFeed, kind: wish.kind })
        return { feed: lastFeed }
      }
      case 'unsubscribe':
        return void endFeeds(({ viewer }, id) => viewer === member && id === wish.feed)
      default:
        return { code: 'INVALID_OPERATION' }
    }
  }

  function serve(socket: WebSocket) {
    socket.on('message', (data: Buffer, isPiece) => {
      try {
        if (isPiece) {
          const feed = feeds.get(data.readUInt32BE())
          if (feed?.host.socket === socket) feed.viewer.socket.send(data)
        } else {
          const { id, ...wish } = JSON.parse(data.toString())
          tell({ socket }, { id, ...grant(socket, wish) })
        }
      } catch {
        socket.close(1007)
      }
    })
    socket.on('error', () => socket.terminate())
    socket.on('close', () => remove(members.get(socket)))
  }

  const closings = world.events.listen(closedChannels)
  void (async () => {
    for await (const name of closings) for (const member of inChannel(name)) sendAway(member, 'closed')
  })()

  const sockets = new WebSocketServer({ noServer: true })
  return {
    handle: (_, response) => void response.writeHead(426).end(),
    upgrade: (request, socket, head) => sockets.handleUpgrade(request, socket, head, serve),
    control: {
      expireToken({ userId }: { userId: string }) {
        for (const stream of world.store.all('LiveStream')) delete stream.tokens?.[userId]
        for (const member of members.values()) if (member.uid === userId) sendAway(member, 'tokenExpired')
      },
    },
    close() {
      void closings.return?.()
      for (const socket of sockets.clients) socket.terminate()
      sockets.close()
    },
  }
}
