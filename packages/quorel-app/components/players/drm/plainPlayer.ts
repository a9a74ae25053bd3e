import { DrmPlayer, type OpenSources, ProtectionError } from './DrmPlayer'
import type { CreateDrmPlayer } from './loadDrmPlayer'

// Decrypts nothing: the licence service only says whether the file may be played.
const openAsFile: OpenSources = async (video, [{ src, licences }], { signal }) => {
  if (!src || !licences.widevine) throw new ProtectionError('The resource has no address')
  const { address, headers } = licences.widevine
  const answer = await fetch(address, { method: 'POST', headers, signal }).catch(() => undefined)
  if (!answer?.ok) throw new ProtectionError(`No licence (${answer?.status ?? 'no answer'})`)
  if (!signal.aborted) video.src = src
}

export const createDrmPlayer: CreateDrmPlayer = (host, options = {}) =>
  host && new DrmPlayer(host, options, openAsFile)
