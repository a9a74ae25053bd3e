import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { now } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { useCharge } from '#/shell/data/useCharge'
import { type EventValues, toEventCreateInput } from '../eventForm/eventValues'
import { ArtistCreateEventDocument, LatestEventDocument } from './ConsoleTavrineEventCreate.generated'

export const useConsoleEventCreate = createPageHook(() => {
  const [openedAt] = useState(now)
  const { charge } = useCharge(ArtistCreateEventDocument, {
    keyed: false,
    // The list learns of it by its refresh on return.
    unstored: true,
    recover: async ({ inputs }, ask) =>
      itemsOf((await ask(LatestEventDocument)).artistEvents).find(
        ({ title, createdAt }) => title === inputs.title && (createdAt ?? 0) >= openedAt,
      ),
  })
  return {
    state: {},
    actions: { onSubmit: (values: EventValues) => charge({ inputs: toEventCreateInput(values) }) },
  }
})
