import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentPlatform } from '#/shell/device/platform'
import { getChunkFileErrors, setChunkFileErrors } from '#/shell/device/preferences'

const lostUnit = /dynamically imported module|module script|Unable to preload CSS/i

/** A lost code unit, or its style sheet, is a plain error; the recovery and the crash reports know its name. */
export function toChunkLoadError(error: unknown): unknown {
  if (!(error instanceof Error) || !lostUnit.test(error.message)) return error
  return Object.assign(new Error(error.message, { cause: error }), { name: 'ChunkLoadError' })
}

/** A new deployment renames the code units. One reload a unit picks the new names up. */
export async function recoverFromChunkLoadError(error: unknown, buildId = runtimeConfig.buildId) {
  if (!(error instanceof Error) || error.name !== 'ChunkLoadError') return
  // Safari names no file: there it is one reload a build.
  const unit = error.message.match(/\d*.[\w\\]+.js/)?.[0] ?? buildId
  if (!unit || currentPlatform() !== 'web') return
  const reloadedFor = await getChunkFileErrors()
  if (reloadedFor.includes(unit)) return
  await setChunkFileErrors([...reloadedFor, unit])
  window.location.reload()
}
