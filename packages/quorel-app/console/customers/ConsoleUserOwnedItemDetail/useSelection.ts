import { useState } from 'react'
import type { TicketRow } from './ticketRows'

/** The ticked serials. They start as the used ones, and again whenever those change. */
export function useSelection(rows: readonly TicketRow[]) {
  const usedIds = rows.filter(({ isUsed }) => isUsed).map(({ id }) => id)
  const basis = usedIds.join()
  const [selection, setSelection] = useState({ basis, ids: usedIds })
  if (selection.basis !== basis) setSelection({ basis, ids: usedIds })
  const { ids } = selection
  return {
    ids,
    isChanged: ids.join() !== basis,
    toggle: (id: string) =>
      setSelection({ basis, ids: ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id] }),
  }
}
