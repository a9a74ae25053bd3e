type Maybe<Value> = Value | null | undefined

interface HeldSerial {
  serial?: Maybe<{
    ticketStatus?: Maybe<{
      isUsed?: Maybe<boolean>
      formattedUsedAt?: Maybe<string>
      throughTicket?: Maybe<readonly Maybe<{ isUsed?: Maybe<boolean>; seat?: Maybe<string> }>[]>
    }>
  }>
}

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
