import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getOperationName } from '@apollo/client/utilities/internal'
import { useRef, useState, useSyncExternalStore } from 'react'
import { appHistory } from '#/shell/navigation/history'
import { isLeaving, subscribeToLeaving, whenLeft } from '#/shell/navigation/leaving'
import { reportError } from '#/shell/services/crashReporting'
import { beginCharge, isChargeRunning, isForgotten, nameOf, subscribeToCharges } from './charges'
import { NothingToTell } from './nothingToTell'
import { type Ask, type ChargeFailure, refetch, sendCharge } from './sendCharge'
import { tellChargedMeanwhile, withdrawChargeFailure } from './showChargeFailure'

/** Only `done` is a success. All others have an `error`, which a form may throw and a screen may show. */
export type ChargeOutcome<Data> =
  | { outcome: 'done'; data: Data }
  | ChargeFailure
  /**
   * The press came while another ran, and sent nothing; it succeeded after the user had left the page, who has been
   * told; or they have signed out. Nobody is left to be told of these.
   */
  | { outcome: 'ignored' | 'left' | 'signedOut'; error: NothingToTell }

export interface ChargeOptions<Data, Variables = OperationVariables, Found = never> {
  /** Sends an idempotency key: for charges that the service must not carry out twice. */
  keyed: boolean
  /** Leaves the cache as it is: `afterwards` changes it when the screen can bear that. */
  unstored?: boolean
  /** The answer doesn't name what has changed: a page that was opened meanwhile asks for everything again. */
  terse?: boolean
  /**
   * After a lost answer, asks whether the step happened: what it finds stands for the answer. It sees the screen's
   * values as they were at the press, and without a key it is asked once more before the same charge is sent again.
   * Write it before `afterwards`, which takes its type from it.
   */
  recover?: (variables: Variables, ask: Ask) => Promise<Found | null | undefined | false>
  /** For what removes: NOT_FOUND is a success too, when `recover` says that the thing is gone. */
  removes?: boolean
  /** Analytics and refetches after a charge, wherever the user is by then. Nobody waits for it. */
  afterwards?: (data: Data | NoInfer<Found>, variables: Variables) => unknown
}

const untold = (outcome: 'ignored' | 'left' | 'signedOut') => ({ outcome, error: new NothingToTell(outcome) })

// The service has done its work: a mistake in what follows must not make that look like a failure.
async function safely(run: () => unknown) {
  try {
    await run()
  } catch (error) {
    reportError(error, 'useCharge')
  }
}

/**
 * The only way to send a mutation that pays or can't be undone:
 * `showChargeFailure(await charge(variables, (data) => router.replace(…)))`. It never throws.
 */
export function useCharge<Data, Variables extends OperationVariables, Found = never>(
  document: TypedDocumentNode<Data, Variables>,
  {
    keyed,
    unstored,
    terse,
    removes,
    recover,
    afterwards,
  }: ChargeOptions<NoInfer<Data>, NoInfer<Variables>, Found>,
) {
  const client = useApolloClient()
  const operation = getOperationName(document, '')
  const [hasCharged, setHasCharged] = useState(false)
  const failures = useRef(new Map<string, ChargeFailure>())
  const isRunning = useSyncExternalStore(subscribeToCharges, () =>
    isChargeRunning(operation, appHistory.getLocation().pathname),
  )
  const isMovingOn = useSyncExternalStore(subscribeToLeaving, () => hasCharged && isLeaving())

  /** `followUp` runs after a success while the user is still on this page, and `busy` waits for it. */
  async function charge(
    variables: Variables,
    followUp?: (data: Data | Found) => unknown,
  ): Promise<ChargeOutcome<Data | Found>> {
    const { pathname } = window.location
    const place = appHistory.getLocation()
    const visit = appHistory.getVisit()
    const intent = { operation, variables, pathname, visit }
    const end = isLeaving() ? undefined : beginCharge(intent)
    if (!end) return untold('ignored')
    withdrawChargeFailure(failures.current.get(nameOf(intent)))
    try {
      const result = await sendCharge<Data, Found>(client, intent, {
        mutation: document as TypedDocumentNode<Data, OperationVariables>,
        keyed,
        unstored,
        removes,
        recover: recover && ((ask) => recover(variables, ask)),
      })
      if (isForgotten(intent)) return untold('signedOut')
      if (result.outcome !== 'done') {
        failures.current.set(nameOf(intent), result)
        return result
      }
      if (terse && appHistory.getLocation() !== place) void refetch(client, { include: 'active' })
      void safely(() => afterwards?.(result.data, variables))
      // A page that is entered anew, or is about to go, can't follow up.
      await whenLeft()
      if (appHistory.getVisit() !== visit) {
        if (keyed) tellChargedMeanwhile()
        return untold('left')
      }
      setHasCharged(true)
      await safely(() => followUp?.(result.data))
      return result
    } finally {
      end()
    }
  }

  return { charge, busy: isRunning || isMovingOn }
}
