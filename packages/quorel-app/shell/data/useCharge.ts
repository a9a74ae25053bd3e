import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getOperationName } from '@apollo/client/utilities/internal'
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { PrepaidPointBalanceDocument } from '#/api/operations/payments.generated'
import { messageRef } from '#/i18n/messages'
import { whenStill } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'
import { isLeaving, subscribeToLeaving, whenLeft } from '#/shell/navigation/leaving'
import { routes } from '#/shell/navigation/routes'
import { shieldTaps } from '#/shell/navigation/tapShield'
import { reportError } from '#/shell/services/crashReporting'
import { shownSession } from '#/shell/session/shownSession'
import {
  beginCharge,
  type Charge,
  isChargeRunning,
  isForgotten,
  isRepeated,
  leaveSurprise,
  lockOut,
  nameOf,
  subscribeToCharges,
  takeSurprise,
  tellOtherWindows,
} from './charges'
import { NothingToTell } from './nothingToTell'
import { notePurchase } from './purchaseNote'
import {
  type Ask,
  askerOf,
  type ChargeFailure,
  type OutsideStep,
  refetch,
  renewScreen,
  sendCharge,
} from './sendCharge'
import {
  type Notice,
  tellChargedBefore,
  tellElsewhere,
  tellStillRunning,
  tellUntilShown,
  withdrawChargeFailure,
} from './showChargeFailure'

/** Only `done` is a success. All others have an `error`, which a form may throw and a screen may show. */
export type ChargeOutcome<Data> =
  | { outcome: 'done'; data: Data }
  | ChargeFailure
  /**
   * The press came while another ran, and sent nothing; it succeeded after the user had left the page, who has been
   * told; or they have signed out. Nobody is left to be told of these.
   */
  | { outcome: 'ignored' | 'left' | 'signedOut'; error: NothingToTell }

export interface ChargeOptions<Data, Variables = OperationVariables, Found = never, Known = undefined> {
  /** Sends an idempotency key: for charges that the service must not carry out twice. */
  keyed: boolean
  /** Leaves the cache as it is: `afterwards` changes it when the screen can bear that. */
  unstored?: boolean
  /** The answer doesn't name what has changed: a page that was opened meanwhile asks for everything again. */
  terse?: boolean
  /**
   * The pages to which a success may lead, by their routes or paths. Nothing is sent before their code is there, or has
   * been asked for in vain: who pays must hear of it.
   */
  next?: string | readonly string[]
  /** Asks before the sending for what `recover` compares with. When it fails, nothing is sent. */
  prepare?: (variables: Variables, ask: Ask) => Promise<Known>
  /**
   * After a lost answer, asks whether the step happened: what it finds stands for the answer. It sees the screen's
   * values as they were at the press, and without a key it is asked once more before the same charge is sent again.
   * Write it between `prepare` and `afterwards`: each takes its type from the one before.
   */
  recover?: (
    variables: Variables,
    ask: Ask,
    known: NoInfer<Known>,
  ) => Promise<Found | null | undefined | false>
  /** For what removes: NOT_FOUND is a success too, when `recover` says that the thing is gone. */
  removes?: boolean
  /** The step costs money: the page that lists such payments, for whoever doesn't hear how this one ended. */
  history?: string | ((variables: Variables) => string | undefined)
  /**
   * What a user who has left the page is told of a success: a text of its own, and where they find what they got.
   * `null` tells nothing.
   */
  elsewhere?: (data: Data | NoInfer<Found>, variables: Variables) => Notice | null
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

/** Gives the function that ends it; nothing for a press that is to send nothing, of which the user is told. */
function begin(charge: Charge) {
  const end = beginCharge(charge)
  if (!end) {
    if (!isRepeated(charge)) tellStillRunning()
    return undefined
  }
  if (!takeSurprise(charge)) return end
  end()
  tellChargedBefore()
  return undefined
}

/**
 * The only way to send a mutation that pays or can't be undone:
 * `showChargeFailure(await charge(variables, (data) => router.replace(…)))`. It never throws.
 */
export function useCharge<Data, Variables extends OperationVariables, Found = never, Known = undefined>(
  step: TypedDocumentNode<Data, Variables> | OutsideStep<Data, Variables>,
  {
    keyed,
    unstored,
    terse,
    removes,
    next: nextPages = [],
    prepare,
    recover,
    history: historyOf = keyed ? routes.StorePurchaseOrders : undefined,
    elsewhere,
    afterwards,
  }: ChargeOptions<NoInfer<Data>, NoInfer<Variables>, Found, Known>,
) {
  const client = useApolloClient()
  const operation = 'run' in step ? step.name : getOperationName(step, '')
  const [hasCharged, setHasCharged] = useState(false)
  const failures = useRef(new Map<string, ChargeFailure>())
  const isRunning = useSyncExternalStore(subscribeToCharges, () =>
    isChargeRunning(operation, appHistory.getLocation().pathname),
  )
  const isMovingOn = useSyncExternalStore(subscribeToLeaving, () => hasCharged && isLeaving())

  const next = [nextPages].flat()
  const expectNext = useEffectEvent(() => next.forEach(appHistory.expect))
  const leadsOn = next.length > 0
  useEffect(() => void (leadsOn && whenStill().then(expectNext)), [leadsOn])

  const readBalance = () =>
    client.readQuery({ query: PrepaidPointBalanceDocument })?.prepaidPointBalance?.balance

  function keepFailure(name: string, result: ChargeFailure) {
    // After a lost answer, values that change would make the next press another charge.
    const mayRenew = result.outcome === 'refused' || !(keyed || recover)
    const wasRefused = failures.current.get(name)?.outcome === 'refused'
    const isOutdated = mayRenew ? renewScreen(client).then((isNew) => isNew || wasRefused) : undefined
    const failure = { ...result, isOutdated }
    failures.current.set(name, failure)
    return failure
  }

  /** `followUp` runs after a success while the user is still on this page, and `busy` waits for it. */
  async function charge(
    variables: Variables,
    followUp?: (data: Data | Found) => unknown,
  ): Promise<ChargeOutcome<Data | Found>> {
    if (!appHistory.takeInput()) return untold('ignored')
    const { pathname } = window.location
    const place = appHistory.getLocation()
    const visit = appHistory.getVisit()
    const balance = readBalance()
    const intent = { operation, variables, pathname, visit }
    const end = begin(intent)
    if (!end) return untold('ignored')
    const history = typeof historyOf === 'function' ? historyOf(variables) : historyOf
    let note = undefined as ReturnType<typeof notePurchase> | undefined
    withdrawChargeFailure(failures.current.get(nameOf(intent)))
    let isAnswered = true
    let prepared: Known
    let shown: Promise<unknown> | undefined
    try {
      const unlock = history ? await lockOut(intent) : () => {}
      if (!unlock) {
        tellStillRunning()
        return untold('ignored')
      }
      const result = await sendCharge<Data, Found>(client, intent, {
        step: step as TypedDocumentNode<Data, OperationVariables>,
        keyed,
        unstored,
        removes,
        async prepare(ask) {
          const codeIsThere = Promise.all(next.map(appHistory.fetchAhead))
          prepared = (await prepare?.(variables, ask)) as Known
          await codeIsThere
        },
        onSending() {
          if (history) note = notePurchase(history)
        },
        recover: recover && ((ask) => recover(variables, ask, prepared)),
      })
      if (history && result.outcome === 'done') tellOtherWindows(intent)
      // What follows may last as long as the user likes.
      unlock()
      isAnswered = result.outcome !== 'unknown'
      if (isForgotten(intent) || shownSession.isEnding) return untold('signedOut')
      if (result.outcome !== 'done') return keepFailure(nameOf(intent), { ...result, history })
      // Another window may have paid too: only the service knows what is left.
      const known = readBalance()
      if (known !== undefined && (history || known !== balance))
        askerOf(client)(PrepaidPointBalanceDocument).catch(() => undefined)
      if (terse && appHistory.getLocation() !== place) void refetch(client, { include: 'active' })
      const spoken = messageRef.current?.latest()
      void safely(() => afterwards?.(result.data, variables))
      const noticeOf = () => {
        const notice = elsewhere ? elsewhere(result.data, variables) : {}
        return notice && { path: history, ...notice }
      }
      // A page that is entered anew, or is about to go, can't follow up.
      await whenLeft()
      if (appHistory.getVisit() !== visit) {
        if (history && window.location.pathname === pathname) leaveSurprise(intent, appHistory.getVisit())
        await safely(() => {
          const notice = noticeOf()
          if (notice) tellElsewhere(notice, keyed)
        })
        return untold('left')
      }
      setHasCharged(true)
      await safely(() => followUp?.(result.data))
      // The user counts as told once the page that says so is on the screen.
      if (isLeaving() && messageRef.current?.latest() === spoken)
        shown = safely(async () => {
          const notice = noticeOf()
          note?.awaitPage(window.location.pathname)
          if (notice && !(await tellUntilShown(notice, keyed)) && history) leaveSurprise(intent)
        })
      return result
    } finally {
      end()
      // The price may be another by now.
      if (history) shieldTaps()
      void Promise.resolve(shown).then(() => note?.end(isAnswered))
    }
  }

  return { charge, busy: isRunning || isMovingOn }
}
