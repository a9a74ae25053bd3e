import type { PickupUserBoxFragment } from '#/api/fragments/events.generated'

/**
 * The buyers of a slot stand together, and the first of them bears the slot's heading. They stay rows of one
 * list, so that it asks on also when a whole page falls into one slot.
 */
export function groupBySlot(users: readonly PickupUserBoxFragment[]) {
  const slots = new Map<string, PickupUserBoxFragment[]>()
  for (const user of users) {
    const slot = user.formattedPickupStartEndTime ?? ''
    slots.set(slot, [...(slots.get(slot) ?? []), user])
  }
  return [...slots].flatMap(([slot, group]) =>
    group.map((pickupUser, index) => ({ pickupUser, slot: index ? undefined : slot })),
  )
}
