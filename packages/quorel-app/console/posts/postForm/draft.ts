import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type FieldValues, useFormContext } from 'react-hook-form'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useLocationLeft } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'

/** What the artist has changed in a form, held in memory for a step back to it. */
export function useDraft() {
  const [ofVisit] = useVisitState<{ changes?: FieldValues }>(`draft of ${useConsoleArtistId()}`, {})
  // While the page is being left, the visit is the next one already.
  const [held] = useState(ofVisit)
  const isSent = useRef(false)
  return {
    read: () => held.changes ?? {},
    keep(changes: FieldValues) {
      if (!isSent.current) held.changes = changes
    },
    discard() {
      isSent.current = true
      held.changes = undefined
    },
  }
}

type Draft = ReturnType<typeof useDraft>

/** Inside a form: fills it from the draft, and fills the draft when the page is left. */
export function KeepDraft({ draft }: { draft: Draft }) {
  const { getValues, getFieldState, setValue } = useFormContext()
  const restore = useEffectEvent(() => {
    for (const [name, value] of Object.entries(draft.read())) setValue(name, value, { shouldDirty: true })
  })
  useEffect(() => restore(), [])
  useLocationLeft(() =>
    draft.keep(
      Object.fromEntries(Object.entries(getValues()).filter(([name]) => getFieldState(name).isDirty)),
    ),
  )
  return null
}
