import type {
  TicketShareSelectUserItemSerialFragment,
  TicketStatusDetailFragment,
  UserItemSerialDetailFragment,
} from '#/api/fragments/owned-items.generated'
import type { HeldItem } from '#/components/items/itemRecords'

type Maybe<Value> = Value | null | undefined
type Status = Maybe<TicketStatusDetailFragment>

/** One serial of a holding. */
export type TicketEntry = UserItemSerialDetailFragment
export type TicketSerial = NonNullable<TicketEntry['serial']>

/** What a ticket's number is told from. */
export type NumberedSerial = Pick<
  NonNullable<TicketShareSelectUserItemSerialFragment['serial']>,
  'formattedSerialNumber' | 'formattedAssignedNumber' | 'ticketStatus'
>

/** A day of a through ticket, counted from 0, also as the text of an address; none for an ordinary ticket. */
export type DayIndex = Maybe<number | string>

const isDay = (day: DayIndex) => day !== undefined && day !== null && day !== ''

const dayOf = <Day>(status: Maybe<{ throughTicket: Day[] | null }>, day: DayIndex) =>
  isDay(day) ? status?.throughTicket?.[Number(day)] : undefined

/** Where the use is recorded: with the day, or with the ticket itself. */
export const recordOfUse = (status: Status, day: DayIndex) => (isDay(day) ? dayOf(status, day) : status)

export const statusOf = (entry: TicketEntry) => entry.serial?.ticketStatus

/** The names of a through ticket's days; none for an ordinary ticket. */
export function dayNamesOf(item: Maybe<HeldItem>) {
  const { isThroughTicket, throughTicket } = item?.metadata?.ticket ?? {}
  return (isThroughTicket && throughTicket?.map((day) => day?.name ?? '')) || []
}

/** As text: an unpadded 10 comes before 9. */
export const inSerialOrder = (entries: Maybe<readonly Maybe<TicketEntry>[]>) =>
  (entries ?? [])
    .flatMap((entry) => entry ?? [])
    .sort((one, other) => {
      const [left, right] = [one.formattedSerialNumber ?? '', other.formattedSerialNumber ?? '']
      return Number(left > right) - Number(left < right)
    })

export const toggleSerial = (selection: readonly string[], serialId: string) =>
  selection.includes(serialId) ? selection.filter((id) => id !== serialId) : [...selection, serialId]

export function isTicketUsable(status: Status, day?: DayIndex) {
  if (status?.isExpired) return false
  return isDay(day) ? !dayOf(status, day)?.isUsed : !!status?.canUseTicket
}

export const getTicketDisplayNumber = (serial: Maybe<NumberedSerial>, day?: DayIndex) =>
  dayOf(serial?.ticketStatus, day)?.seat ??
  serial?.formattedAssignedNumber ??
  serial?.formattedSerialNumber ??
  ''

/** Which number a ticket goes by. */
export function numberKindOf(assignedNumberType: Maybe<string>, serial: Maybe<NumberedSerial>) {
  if (assignedNumberType === 'seat') return 'seat'
  return serial?.formattedAssignedNumber ? 'assigned' : 'serial'
}

export function isAwaitingSeatAssignment(
  assignedNumberType: Maybe<string>,
  entries: Maybe<readonly TicketEntry[]>,
  day: DayIndex,
) {
  if (assignedNumberType !== 'seat' || !entries) return false
  return entries.some((entry) => statusOf(entry)?.throughTicket?.length)
    ? entries.some((entry) => dayOf(statusOf(entry), day)?.seat === null)
    : entries.some((entry) => entry.serial?.formattedAssignedNumber === null)
}

/** A ticket that somebody else has received is no longer its owner's to use. */
export function isOfferedForUse(entry: TicketEntry, userId: Maybe<string>) {
  const receiver = entry.serial?.ticketDistributionLink?.user
  return !receiver || receiver.id === userId
}

export function summarizeTicketUsage(entries: Maybe<readonly TicketEntry[]>, day?: DayIndex) {
  if (!entries) return { disabled: false, unusedCount: 0, formattedUsedAt: undefined, succeed: false }
  const statuses = entries.map(statusOf)
  const uses = statuses.flatMap((status) => recordOfUse(status, day) ?? []).filter(({ usedAt }) => usedAt)
  const [lastUse] = uses.sort((one, other) => (other.usedAt ?? 0) - (one.usedAt ?? 0))
  const formattedUsedAt = lastUse?.formattedUsedAt ?? undefined

  if (isDay(day)) {
    const unusedCount = statuses.filter((status) => status?.isExpired || !dayOf(status, day)?.isUsed).length
    return { disabled: !unusedCount, unusedCount, formattedUsedAt, succeed: !unusedCount }
  }
  const usable = statuses.filter((status) => status?.canUseTicket).length
  return {
    disabled: !usable,
    unusedCount: entries.length === 1 ? 1 : usable,
    formattedUsedAt,
    succeed: entries.length > 0 && statuses.every((status) => status?.isUsed),
  }
}

export interface SerialRow {
  state?: 'handedOn' | 'received' | 'linkExpired' | 'distributing'
  /** The page that the number opens. */
  opens?: 'TicketShareSelect' | 'TicketShareCopy'
}

export function serialRowOf(
  serial: Maybe<TicketSerial>,
  { userId, isUsed, isDistributionOn }: { userId?: string; isUsed: boolean; isDistributionOn: boolean },
): SerialRow {
  const link = serial?.ticketDistributionLink
  if (link?.user) {
    const state = serial?.owner?.id === userId ? 'handedOn' : 'received'
    return link.user.id === userId || isUsed ? { state } : { state, opens: 'TicketShareCopy' }
  }
  if (!isDistributionOn || isUsed) return {}
  if (!link) return { opens: 'TicketShareSelect' }
  return link.isExpired
    ? { state: 'linkExpired', opens: 'TicketShareSelect' }
    : { state: 'distributing', opens: 'TicketShareCopy' }
}
