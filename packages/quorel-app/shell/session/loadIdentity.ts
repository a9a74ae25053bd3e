import { mayHoldUser } from '#/shell/device/signInMark'
import { needUnit } from '#/shell/navigation/chunkRecovery'
import { readStoredUser } from './storedUser'

export type Library = typeof import('./identityLibrary')

let library: Promise<Library> | undefined
let atHand: Library | null | undefined
let isNeeded: Promise<boolean> | undefined

/** The only way from the first load to the identity library. */
export const loadIdentity = () =>
  (library ??= needUnit(() => import('./identityLibrary')).then(
    async (loaded) => {
      if (!readStoredUser() && (await mayHoldUser()))
        await (await import('./formerSignIn')).adoptFormerSignIn()
      atHand = loaded
      return loaded
    },
    (error) => {
      library = undefined
      throw error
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
