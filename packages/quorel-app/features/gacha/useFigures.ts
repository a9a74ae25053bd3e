import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import { useCurrentUser } from '#/shell/session/session'
import { GachaHoldingsDocument, GachaStockDocument } from './figures.generated'

/** Nothing tells whether a roll or a ticket purchase happened but balance, tickets and stock: these must be true. */
export function useFigures() {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const wereRead = useRef(false)

  function read(gachaId?: string) {
    const ask = askerOf(client)
    return Promise.all([
      ask(GachaHoldingsDocument, { gachaTicketId }),
      gachaId && ask(GachaStockDocument, { gachaId }),
    ])
  }

  // Without them a screen shows its failed state, and no button, until the service answers again.
  function forget() {
    const { cache } = client
    cache.evict({ fieldName: 'prepaidPointBalance' })
    cache.evict({ id: cache.identify({ __typename: 'User', id: user?.uid }), fieldName: 'gachaTicket' })
  }

  return {
    read,
    /** For `useCharge`, which stays busy meanwhile. It never finds the step itself. */
    async recover(gachaId?: string): Promise<false> {
      wereRead.current = false
      await read(gachaId)
      wereRead.current = true
      return false
    },
    showFailure(result: ChargeOutcome<unknown>) {
      if (result.outcome === 'unknown' && !wereRead.current) forget()
      showChargeFailure(result)
    },
  }
}
