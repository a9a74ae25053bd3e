export function pickupStatus(ticket: { isExpired?: boolean | null; isCompleted?: boolean | null }) {
  if (ticket.isExpired) return 'expired'
  return ticket.isCompleted ? 'completed' : 'waiting'
}

/** The earliest ticket of an event's collections whose time is still ahead. */
export const nextPickup = <Ticket extends { pickupTime?: number | null }>(
  collections: readonly { myPickupUsers?: readonly Ticket[] | null }[],
  now: number,
): Ticket | undefined =>
  collections
    .flatMap(({ myPickupUsers }) => myPickupUsers ?? [])
    .filter(({ pickupTime }) => (pickupTime ?? 0) > now)
    .sort((left, right) => (left.pickupTime ?? 0) - (right.pickupTime ?? 0))[0]

export const remainingTimeText = (
  { hours, minutes }: { hours?: number | null; minutes?: number | null },
  units: { hour: string; minute: string },
) => `${hours ? hours + units.hour : ''}${minutes ? minutes + units.minute : ''}` || '1'
