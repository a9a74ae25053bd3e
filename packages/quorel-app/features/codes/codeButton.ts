export type CodeButton = 'signUp' | 'claimed' | 'claim' | 'unavailable'

interface Code {
  /** A guest account counts. */
  isLoggedIn: boolean
  isAcquired: boolean
  /** Only a bundle tells; of other codes the claim finds out. */
  canBeObtain?: boolean
}

export function codeButtonOf({ isLoggedIn, isAcquired, canBeObtain = true }: Code): CodeButton {
  if (!isLoggedIn) return 'signUp'
  if (isAcquired) return 'claimed'
  return canBeObtain ? 'claim' : 'unavailable'
}
