import { useState } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import {
  dayNamesOf,
  isAwaitingSeatAssignment,
  isTicketUsable,
  statusOf,
  summarizeTicketUsage,
  type TicketEntry,
  toggleSerial,
} from '#/components/tickets/ticketRules'

/** The day on the sheet and the tickets chosen for it: at first, all that can be used. */
export function useTicketSelection(item: HeldItem | null | undefined, serials: readonly TicketEntry[]) {
  const [index, setIndex] = useState(0)
  const [chosen, setChosen] = useState<string[]>()
  const dayNames = dayNamesOf(item)
  const day = dayNames.length ? index : undefined
  const isAwaitingSeat = isAwaitingSeatAssignment(item?.metadata?.ticket?.assignedNumberType, serials, index)
  const selected = serials
    .filter((entry) => !isAwaitingSeat && isTicketUsable(statusOf(entry), day))
    .map(({ serialId }) => serialId ?? '')
    .filter((serialId) => chosen?.includes(serialId) ?? true)

  return {
    dayNames,
    day,
    dayName: dayNames[index],
    isAwaitingSeat,
    summary: summarizeTicketUsage(serials, day),
    selected,
    toggle: (serialId: string) => setChosen(toggleSerial(selected, serialId)),
    clear: () => setChosen([]),
    showDay(next: number) {
      setIndex(next)
      setChosen(undefined)
    },
  }
}

export type TicketSelection = ReturnType<typeof useTicketSelection>
