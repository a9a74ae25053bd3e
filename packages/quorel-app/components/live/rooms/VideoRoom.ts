export type MediaKind = 'audio' | 'video'
export type FacingMode = 'user' | 'environment'
export type Role = 'host' | 'audience'

/** What lets one user into one channel. */
export type Pass = { channelName: string; token: string; uid: string }

/** The camera or the microphone. Disabled, it counts as unpublished. */
export interface LocalTrack {
  isEnabled(): boolean
  setEnabled(enabled: boolean): Promise<void>
  publish(): Promise<void>
  unpublish(): Promise<void>
  /** Shows a camera's picture; a microphone is never played. */
  play(elementId: string, mirror: boolean): void
  stop(): void
  /** Releases the device. */
  close(): void
}

export interface RemoteTrack {
  /** A picture goes into the element, sound needs none. */
  play(elementId: string): void
  stop(): void
  unsubscribe(): Promise<void>
}

export interface RoomEvents {
  published(uid: string, kind: MediaKind): void
  unpublished(uid: string, kind: MediaKind): void
  tokenExpired(): void
  /** The browser wants a tap before it plays sound. */
  soundRefused(): void
}

export const roomError = (code: string) => Object.assign(new Error(code), { code })

/** The client of a video service, in one channel at a time. Its failures carry a `code`. */
export interface VideoRoom {
  join(pass: Pass, role: Role): Promise<void>
  leave(): Promise<void>
  makeTrack(kind: MediaKind, facingMode: FacingMode): Promise<LocalTrack>
  subscribe(uid: string, kind: MediaKind): Promise<RemoteTrack>
  /** Gives the function that removes the handlers. */
  listen(events: Partial<RoomEvents>): () => void
}
