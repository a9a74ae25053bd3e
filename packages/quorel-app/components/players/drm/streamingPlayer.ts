import type Shaka from 'shaka-player'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { ChunkLoadError } from '#/shell/navigation/loadUnit'
import { reportError } from '#/shell/services/crashReporting'
import { DrmPlayer, type OpenSources, ProtectionError } from './DrmPlayer'
import type { CreateDrmPlayer } from './loadDrmPlayer'
import { chooseSource, libraryScriptAddress, toDrmSettings } from './streamingSettings'

const library = () => (window as { shaka?: typeof Shaka }).shaka

let loading: Promise<void> | undefined

/** Adds the script once. When it is lost, it fails like a unit of our own code, and can be tried again. */
export function loadLibrary() {
  const src = libraryScriptAddress(runtimeConfig.theoPlayerLibraryLocation, location.origin)
  if (!src) reportError(new Error('The player library must come over https'), 'loadDrmPlayer')
  else
    loading ??= new Promise((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { src })
      const integrity = import.meta.env.QUOREL_VIDEO_PLAYER_INTEGRITY
      if (integrity) Object.assign(script, { integrity, crossOrigin: 'anonymous' })
      script.onload = () => {
        library()?.polyfill.installAll()
        resolve()
      }
      script.onerror = () => {
        script.remove()
        loading = undefined
        reject(new ChunkLoadError(src))
      }
      document.head.append(script)
    })
  return loading
}

const openWith =
  (shaka: typeof Shaka): OpenSources =>
  async (video, sources, { signal, fail }) => {
    const { Category, Code, Severity } = shaka.util.Error
    // The code alone: the library's details may repeat a request with its token.
    const toError = ({ category, code }: Shaka.util.Error) =>
      new (category === Category.DRM ? ProtectionError : Error)(`Player error ${code}`)

    const player = new shaka.Player()
    signal.addEventListener('abort', () => void player.destroy())
    player.addEventListener('error', (event) => {
      const { detail } = event as CustomEvent<Shaka.util.Error>
      const isLineLost = detail.code === Code.HTTP_ERROR || detail.code === Code.TIMEOUT
      if (detail.severity === Severity.CRITICAL) fail(toError(detail), isLineLost)
    })
    // After a gap in the line it fetches nothing more unless it is told to.
    for (const name of ['play', 'seeking'])
      video.addEventListener(name, () => player.retryStreaming(), { signal })
    player.configure({ drm: toDrmSettings(sources) })
    const { src, type } = chooseSource(sources, await shaka.drm.FairPlay.isFairPlaySupported())
    try {
      await player.attach(video)
      await player.load(src, null, type.toLowerCase())
    } catch (error) {
      throw error instanceof shaka.util.Error ? toError(error) : error
    }
  }

export const createDrmPlayer: CreateDrmPlayer = (host, options = {}) => {
  const shaka = library()
  return host && shaka ? new DrmPlayer(host, options, openWith(shaka)) : null
}
