import { mayHoldUser } from '#/shell/device/signInMark'
import { recoverFromChunkLoadError, toChunkLoadError } from '#/shell/navigation/chunkRecovery'

let library: Promise<typeof import('./identityLibrary')> | undefined
let isNeeded: Promise<boolean> | undefined

/** The only way from the first load to the identity library. */
export const loadIdentity = () =>
  (library ??= import('./identityLibrary').catch(async (error) => {
    library = undefined
    await recoverFromChunkLoadError(toChunkLoadError(error))
    throw error
  }))

/** The same, or null while nobody can be signed in. */
export async function loadIdentityIfNeeded() {
  isNeeded ??= mayHoldUser()
  return library || (await isNeeded) ? loadIdentity() : null
}
