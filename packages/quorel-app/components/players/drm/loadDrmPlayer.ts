import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { DrmPlayer, DrmPlayerOptions } from './DrmPlayer'

/** Null without a host, and when the library could not be had. */
export type CreateDrmPlayer = (host: HTMLElement | null, options?: DrmPlayerOptions) => DrmPlayer | null

/** The streaming library where the build says where it lies, else a player of plain files. */
export async function loadDrmPlayer(): Promise<{ createDrmPlayer: CreateDrmPlayer }> {
  if (!runtimeConfig.theoPlayerLibraryLocation) return import('./plainPlayer')
  const streaming = await import('./streamingPlayer')
  await streaming.loadLibrary()
  return streaming
}
