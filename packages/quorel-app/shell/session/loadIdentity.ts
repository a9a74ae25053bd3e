import { NothingToTell } from '#/shell/data/nothingToTell'
import { mayHoldUser } from '#/shell/device/signInMark'
import { recoverFromChunkLoadError } from '#/shell/navigation/chunkRecovery'
import { toChunkLoadError } from '#/shell/navigation/loadUnit'
import { readStoredUser } from './storedUser'

export type Library = typeof import('./identityLibrary')

let library: Promise<Library> | undefined
let atHand: Library | null | undefined
let isNeeded: Promise<boolean> | undefined

/** The only way from the first load to the identity library. */
export const loadIdentity = () =>
  (library ??= import('./identityLibrary').then(
    async (loaded) => {
      if (!readStoredUser() && (await mayHoldUser()))
        await (await import('./formerSignIn')).adoptFormerSignIn()
      atHand = loaded
      return loaded
    },
    async (error) => {
      library = undefined
      throw (await recoverFromChunkLoadError(toChunkLoadError(error))) ? new NothingToTell() : error
    },
  ))

/** The same, or null while nobody can be signed in. */
export async function loadIdentityIfNeeded() {
  isNeeded ??= mayHoldUser()
  if (library || (await isNeeded)) return loadIdentity()
  atHand ??= null
  return null
}

/** The same without a wait; undefined while that isn't known. */
export const identityAtHand = () => (library ? (atHand ?? undefined) : atHand)
