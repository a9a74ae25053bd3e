import { type Choice, type Chosen, fitChoice, type Ticket, type Unit, unitsOf } from '../tickets'

export interface Limits {
  maxChoice: number
  /** Sheets a wish. */
  limit?: number | null
}

/** A place in the ranking; empty while it waits for its ticket. */
export type Slot = Chosen | undefined

export const filledOf = (slots: readonly Slot[]) => slots.filter((slot) => !!slot)

/**
 * The slots for choices that may come from an address or the device: each wish once, no more than the
 * lottery takes, and at most one empty slot, which is the last.
 */
export function fitSlots(
  choices: readonly (Choice | undefined)[],
  tickets: readonly Ticket[],
  { maxChoice, limit }: Limits,
): Slot[] {
  const fitted = choices.map((choice) => fitChoice(choice, tickets, limit))
  const wishes = filledOf(fitted).filter(
    (wish, index, all) =>
      index === all.findIndex(({ ticket, unit }) => ticket === wish.ticket && unit === wish.unit),
  )
  const hasEmpty = !wishes.length || fitted.includes(undefined)
  return [...wishes, ...(hasEmpty ? [undefined] : [])].slice(0, maxChoice)
}

/** Why a card can't be picked: the rank of the wish that holds it, or `all` its types being taken. */
export function takenBy(slots: readonly Slot[], ticket: Ticket, unit?: Unit) {
  const rankOf = (type?: Unit) =>
    slots.findIndex((slot) => slot?.ticket.id === ticket.id && slot.unit?.id === type?.id) + 1
  const types = unitsOf(ticket)
  if (unit || !types.length) return rankOf(unit) || undefined
  return types.every(rankOf) ? 'all' : undefined
}
