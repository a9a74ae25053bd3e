import type { StoreItemDetailGuestFragment } from '#/api/fragments/items.generated'
import type { ResaleApplicationInput } from '#/shell/device/preferences'

/** The most that one entry may ask for: as many as the ticket's own sale allowed. */
export const selectableItemCountOf = (preSale: StoreItemDetailGuestFragment['preSale'] | undefined) =>
  preSale?.lottery?.purchasableCount ?? preSale?.firstComeFirstServed?.purchasableCount ?? 8

/** The number that was chosen for this item; 0 without one. */
export function chosenCountOf(stored: Partial<ResaleApplicationInput> | null, itemId: string) {
  const count = Number(stored?.itemCount)
  return stored?.itemId === itemId && Number.isInteger(count) && count > 0 ? count : 0
}
