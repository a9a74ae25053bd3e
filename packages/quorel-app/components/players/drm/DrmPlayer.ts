import type { Playable } from '../playback'
import type { DrmSources } from './drmSources'

export type DrmPlayerOptions = { mutedAutoplay?: 'none' | 'all' }

/** No licence: told as `contentprotectionerror` besides `error`. */
export class ProtectionError extends Error {}

/**
 * Brings the sources into the element, and lets go of it at the signal. `fail` tells of what goes wrong later; what
 * `goesOn` can be played again.
 */
export type OpenSources = (
  video: HTMLVideoElement,
  sources: DrmSources,
  tools: { signal: AbortSignal; fail: (error: unknown, goesOn?: boolean) => void },
) => Promise<void>

const passedOn = ['play', 'pause', 'ended', 'emptied', 'durationchange', 'seeking', 'timeupdate']

/** A protected sound or film in a video element without controls. It takes orders before its source is open. */
export class DrmPlayer extends EventTarget implements Playable {
  readonly element = document.createElement('video')
  autoplay = false
  private opening = new AbortController()
  private hasFailed = false
  // Opening a source resets the element, so what was asked of it before is asked again.
  private wanted: { playing?: boolean; position?: number } = {}

  constructor(
    host: HTMLElement,
    { mutedAutoplay }: DrmPlayerOptions,
    private readonly open: OpenSources,
  ) {
    super()
    const { element } = this
    Object.assign(element, { playsInline: true, preload: 'auto', muted: mutedAutoplay === 'all' })
    // Without a poster Android's web view draws a play button of its own.
    element.setAttribute('poster', 'noposter')
    for (const name of passedOn)
      element.addEventListener(name, () =>
        this.dispatchEvent(Object.assign(new Event(name), { currentTime: element.currentTime })),
      )
    // Chromium up to 126 fires it for the poster too.
    element.addEventListener(
      'error',
      () => element.error && this.fail(new Error(`Media error ${element.error.code}`)),
    )
    host.append(element)
  }

  set source(sources: Promise<DrmSources>) {
    this.opening.abort()
    this.opening = new AbortController()
    this.hasFailed = false
    const { signal } = this.opening
    const fail = (error: unknown, goesOn?: boolean) => signal.aborted || this.fail(error, goesOn)
    const open = (found: DrmSources) =>
      signal.aborted ? undefined : this.open(this.element, found, { signal, fail })
    sources.then(open).then(() => {
      if (signal.aborted) return
      const { position, playing = this.autoplay } = this.wanted
      if (position !== undefined) this.currentTime = position
      if (playing) this.play().catch(() => {})
    }, fail)
  }

  get paused() {
    return this.element.paused
  }

  get ended() {
    return this.element.ended
  }

  get duration() {
    return this.element.duration
  }

  get currentTime() {
    return this.element.currentTime
  }

  set currentTime(seconds: number) {
    this.wanted.position = seconds
    this.element.currentTime = seconds
  }

  async play() {
    if (this.hasFailed) return
    this.wanted.playing = true
    await this.element.play()
  }

  pause() {
    this.wanted.playing = false
    this.element.pause()
  }

  destroy() {
    this.opening.abort()
    this.pause()
    this.element.remove()
    // Frees the decoder and ends the download.
    this.element.removeAttribute('src')
    this.element.load()
  }

  /** Once a source: one cause often fails in several places. */
  private fail(error: unknown, goesOn = false) {
    if (this.hasFailed || this.opening.signal.aborted) return
    this.hasFailed = !goesOn
    this.pause()
    if (error instanceof ProtectionError)
      this.dispatchEvent(new ErrorEvent('contentprotectionerror', { error }))
    this.dispatchEvent(new ErrorEvent('error', { error }))
  }
}
