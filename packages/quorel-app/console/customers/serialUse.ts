import type { TicketStatusDetailFragment } from '#/api/fragments/owned-items.generated'

type HeldSerial = { serial: { ticketStatus: TicketStatusDetailFragment | null } | null }

/** How a ticket stands, or one day of it, counted from 0. `usedAt` is always the whole ticket's. */
export function serialUse({ serial }: HeldSerial, day?: number) {
  const status = serial?.ticketStatus
  const ofDay = day === undefined ? undefined : status?.throughTicket?.[day]
  return {
    isUsed: !!(day === undefined ? status : ofDay)?.isUsed,
    usedAt: status?.formattedUsedAt ?? null,
    seat: ofDay?.seat ?? null,
  }
}
