import { type ApolloClient, type ErrorLike, makeVar } from '@apollo/client'
import { useApolloClient, useReactiveVar } from '@apollo/client/react'
import { useEffect, useRef } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import type { Loaded } from '#/shell/data/useLoaded'
import { onReconnect } from '#/shell/device/onReconnect'
import { useCurrentUser } from '#/shell/session/session'
import { GachaHoldingsDocument, GachaStockDocument } from './figures.generated'

// Only balance and tickets tell whether a roll or a purchase of tickets happened: they must be true.

interface Holdings {
  points: number
  tickets: number
}

/** An answer was lost, and the figures could not be read since. */
const doubtVar = makeVar<{ uid?: string; gachaId?: string; error: ErrorLike } | null>(null)

const pause = 5000

async function askHoldings(ask: Ask): Promise<Holdings> {
  const { prepaidPointBalance, user } = await ask(GachaHoldingsDocument, { gachaTicketId })
  return { points: prepaidPointBalance?.balance ?? 0, tickets: user?.gachaTicket?.available ?? 0 }
}

async function read(client: ApolloClient, gachaId?: string) {
  const ask = askerOf(client)
  const [holdings] = await Promise.all([askHoldings(ask), gachaId && ask(GachaStockDocument, { gachaId })])
  return holdings
}

/** For a charge that changes them. */
export function useFigures() {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const wereRead = useRef(false)

  return {
    /** For `prepare` of `useCharge`: what `recover` compares with. */
    askHoldings,
    /** Whether the holdings have changed by just this since they were `known`. */
    async recover(change: Partial<Holdings>, known: Holdings, gachaId?: string) {
      wereRead.current = false
      const { points, tickets } = await read(client, gachaId)
      wereRead.current = true
      return (
        points - known.points === (change.points ?? 0) && tickets - known.tickets === (change.tickets ?? 0)
      )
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
