import type { UserItemDetailBoxFragment } from '#/api/fragments/owned-items.generated'
import { serialUse } from '../serialUse'

/** What the table and the confirmation say of an owned item's serials: of the whole tickets, or of one day. */
export function ticketRows({ item, serials }: UserItemDetailBoxFragment, day?: number) {
  const showsSeats = day !== undefined && item?.metadata?.ticket?.isThroughTicket
  return (serials ?? []).map((entry) => {
    const { isUsed, usedAt, seat } = serialUse(entry, day)
    const assigned = entry.serial?.formattedAssignedNumber
    return {
      id: entry.id,
      isUsed,
      usedAt,
      serialNumber: entry.formattedSerialNumber,
      number: showsSeats ? seat : assigned || '-',
      label: (showsSeats && seat) || assigned || entry.formattedSerialNumber || '',
    }
  })
}

export type TicketRow = ReturnType<typeof ticketRows>[number]

/** The serials whose tick differs from what they are. */
export function ticketChanges(rows: readonly TicketRow[], selectedIds: readonly string[]) {
  const turning = (isUsed: boolean) =>
    rows.filter((row) => row.isUsed !== isUsed && selectedIds.includes(row.id) === isUsed).map(({ id }) => id)
  return { toUse: turning(true), toUnuse: turning(false) }
}
