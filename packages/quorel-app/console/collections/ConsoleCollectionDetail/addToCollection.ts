import type { ChargeOutcome } from '#/shell/data/useCharge'

interface AddingSteps {
  add: () => Promise<ChargeOutcome<unknown>>
  /** For an NFT collection. */
  register?: () => Promise<void>
  remove: () => Promise<unknown>
  isInCollection: () => Promise<boolean>
}

/** No item stays in an NFT collection without its voucher. Rejects with why it was taken out, or why it couldn't be. */
export async function addToCollection({ add, register, remove, isInCollection }: AddingSteps) {
  const adding = await add()
  if (!register) return adding
  // It may be in, and the doubt is told either way.
  if (adding.outcome === 'unknown') await remove().catch(() => undefined)
  if (adding.outcome !== 'done') return adding
  try {
    await register()
    return adding
  } catch (error) {
    await remove().catch(async (removalError) => {
      // Only the answer to the removal may have been lost.
      if (await isInCollection().catch(() => true)) throw removalError
    })
    throw error
  }
}
