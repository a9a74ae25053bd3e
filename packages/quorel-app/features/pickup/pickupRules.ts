import type { PickupUserListItemFragment } from '#/api/fragments/events.generated'

export function pickupStatus(ticket: Pick<PickupUserListItemFragment, 'isExpired' | 'isCompleted'>) {
  if (ticket.isExpired) return 'expired'
  return ticket.isCompleted ? 'completed' : 'waiting'
}

/** The earliest ticket of an event's collections whose time is still ahead. */
export const nextPickup = <Ticket extends Pick<PickupUserListItemFragment, 'pickupTime'>>(
  collections: readonly { myPickupUsers: readonly Ticket[] | null }[],
  now: number,
): Ticket | undefined =>
  collections
    .flatMap(({ myPickupUsers }) => myPickupUsers ?? [])
    .filter(({ pickupTime }) => (pickupTime ?? 0) > now)
    .sort((left, right) => (left.pickupTime ?? 0) - (right.pickupTime ?? 0))[0]

export const remainingTimeText = (
  { hours, minutes }: Omit<NonNullable<PickupUserListItemFragment['pickupRemainingTime']>, 'expiring'>,
  units: { hour: string; minute: string },
) => `${hours ? hours + units.hour : ''}${minutes ? minutes + units.minute : ''}` || '1'
