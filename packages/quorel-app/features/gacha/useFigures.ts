import { type ApolloClient, type ErrorLike, makeVar } from '@apollo/client'
import { useApolloClient, useReactiveVar } from '@apollo/client/react'
import { useEffect, useRef } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import type { Loaded } from '#/shell/data/useLoaded'
import { onReconnect } from '#/shell/device/onReconnect'
import { useCurrentUser } from '#/shell/session/session'
import { GachaHoldingsDocument, GachaStockDocument } from './figures.generated'

// Nothing tells whether a roll or a ticket purchase happened but balance, tickets and stock: they must be true.

/** An answer was lost, and the figures could not be read since. */
const doubtVar = makeVar<{ uid?: string; gachaId?: string; error: ErrorLike } | null>(null)

const pause = 5000

function read(client: ApolloClient, gachaId?: string) {
  const ask = askerOf(client)
  return Promise.all([
    ask(GachaHoldingsDocument, { gachaTicketId }),
    gachaId && ask(GachaStockDocument, { gachaId }),
  ])
}

/** For a charge that changes them. */
export function useFigures() {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const wereRead = useRef(false)

  return {
    /** For `useCharge`, which stays busy meanwhile. It never finds the step itself. */
    async recover(gachaId?: string): Promise<undefined> {
      wereRead.current = false
      await read(client, gachaId)
      wereRead.current = true
    },
    showFailure(result: ChargeOutcome<unknown>, gachaId?: string) {
      if (result.outcome === 'unknown' && !wereRead.current)
        doubtVar({ uid: user?.uid, gachaId, error: result.error })
      showChargeFailure(result)
    },
  }
}

/** For a screen that shows them: while they are in doubt it has failed, and so offers nothing to press. */
export function useWithTrueFigures<Data>(loaded: Loaded<Data>): Loaded<Data> {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const anyDoubt = useReactiveVar(doubtVar)
  const doubt = anyDoubt?.uid === user?.uid ? anyDoubt : null

  useEffect(() => {
    if (!doubt) return
    const retry = () =>
      read(client, doubt.gachaId).then(
        () => doubtVar() === doubt && doubtVar(null),
        () => {},
      )
    void retry()
    const timer = setInterval(retry, pause)
    const stop = onReconnect(retry)
    return () => {
      clearInterval(timer)
      stop()
    }
  }, [client, doubt])

  return doubt ? { status: 'failed', error: doubt.error } : loaded
}
