import type { MediaKind, Pass, Role } from '../VideoRoom.ts'

// What a window and the local room service say to each other, as JSON. A binary message is a piece of a
// recording behind the four bytes of its feed's number.

export type Wish =
  | ({ type: 'join'; role: Role } & Pass)
  | { type: 'publish' | 'unpublish'; kind: MediaKind }
  | { type: 'subscribe'; uid: string; kind: MediaKind }
  | { type: 'unsubscribe'; feed: number }

/** Answers the wish that was sent with this `id`; a `code` refuses it. */
export type Reply = { id: number; code?: string; feed?: number }

export type Notice =
  | { type: 'published' | 'unpublished'; uid: string; kind: MediaKind }
  | { type: 'record'; feed: number; kind: MediaKind }
  | { type: 'stopRecording'; feed: number }
  | { type: 'tokenExpired' | 'closed' }
