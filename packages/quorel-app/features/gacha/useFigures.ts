import { type ApolloClient, type ErrorLike, makeVar } from '@apollo/client'
import { useApolloClient, useReactiveVar } from '@apollo/client/react'
import { useEffect, useRef } from 'react'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { finalOutcome, showChargeFailure } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'
import type { Loaded } from '#/shell/data/useLoaded'
import { onReconnect } from '#/shell/device/onReconnect'
import { useCurrentUser } from '#/shell/session/session'
import { GachaHoldingsDocument, GachaStockDocument } from './figures.generated'

/** An answer was lost, and the figures could not be read since. */
const doubtVar = makeVar<{ uid?: string; gachaId?: string; error: ErrorLike } | null>(null)

const pause = 5000

const read = (client: ApolloClient, gachaId?: string) =>
  Promise.all([
    askerOf(client)(GachaHoldingsDocument, { gachaTicketId }),
    gachaId && askerOf(client)(GachaStockDocument, { gachaId }),
  ])

/** For a charge that changes what the screen shows of balance, tickets and stock. */
export function useFigures() {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const wereRead = useRef<Promise<boolean>>(undefined)

  return {
    /** For `recover` of `useCharge`: the figures are read beside the question, whose answer doesn't wait for them. */
    askWith<Answer>(question: (ask: Ask) => Promise<Answer>, gachaId?: string) {
      wereRead.current = read(client, gachaId).then(
        () => true,
        () => false,
      )
      return question(askerOf(client, true))
    },
    async showFailure(result: ChargeOutcome<unknown>, gachaId?: string) {
      showChargeFailure(result)
      const end = await finalOutcome(result)
      if (end.outcome === 'unknown' && !(await wereRead.current))
        doubtVar({ uid: user?.uid, gachaId, error: end.error })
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
