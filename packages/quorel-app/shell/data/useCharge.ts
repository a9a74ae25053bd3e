import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getOperationName } from '@apollo/client/utilities/internal'
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { PrepaidPointBalanceDocument } from '#/api/operations/balance.generated'
import { messageRef } from '#/i18n/messages'
import { nextChance } from '#/shell/device/onReconnect'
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
  type Cost,
  isChargeRunning,
  isForgotten,
  isRepeated,
  leavePage,
  lockOut,
  nameOf,
  noteHeard,
  noteUnseen,
  settle,
  subscribeToCharges,
  takeUnseen,
  tellOtherWindows,
} from './charges'
import type { Sent } from './claims'
import { LateSuccess, NothingToTell } from './nothingToTell'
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
  showChargeFailure,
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

export interface ChargeOptions<Data, Variables = OperationVariables, Found = never> {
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
  /** Asks for a price that the request doesn't carry, and throws `PriceChange`. When it fails, nothing is sent. */
  prepare?: (variables: Variables, ask: Ask) => Promise<unknown>
  /**
   * After a lost answer, asks whether the step happened: what it finds stands for the answer. With a key, which can be
   * sent again, that is asked only once the key has brought no answer. Write it before `afterwards`, which takes its type
   * from it.
   */
  recover?: (variables: Variables, ask: Ask, sent: Sent) => Promise<Found | null | undefined | false>
  /** For what removes: NOT_FOUND is a success too, when `recover` says that the thing is gone. */
  removes?: boolean
  /** The step costs money: the page that lists such payments, for whoever doesn't hear how this one ended. */
  history?: string | ((variables: Variables) => string | undefined)
  /** What another press could take again: nobody pays that unasked. */
  cost?: (variables: Variables) => Cost | undefined
  /**
   * What a user who has left the page is told of a success: a text of its own, and where they find what they got.
   * `null` tells nothing.
   */
  elsewhere?: (data: Data | NoInfer<Found>, variables: Variables) => Notice | null
  /** Analytics and refetches after a charge, wherever the user is by then. Nobody waits for it. */
  afterwards?: (data: Data | NoInfer<Found>, variables: Variables) => unknown
}

const untold = (outcome: 'ignored' | 'signedOut') => ({ outcome, error: new NothingToTell(outcome) })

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
  if (end && !takeUnseen(charge)) return end
  end?.()
  if (end) tellChargedBefore()
  else if (!isRepeated(charge)) tellStillRunning()
  return undefined
}

/**
 * The only way to send a mutation that pays or can't be undone:
 * `showChargeFailure(await charge(variables, (data) => router.replace(…)))`. It never throws.
 */
export function useCharge<Data, Variables extends OperationVariables, Found = never>(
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
    cost,
    elsewhere,
    afterwards,
  }: ChargeOptions<NoInfer<Data>, NoInfer<Variables>, Found>,
) {
  const client = useApolloClient()
  const name = 'run' in step ? step.name : getOperationName(step, '')
  // A chat sends its comments and its tips alike: neither button waits for the other.
  const operation = historyOf ? name : `${name} unpaid`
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

  /** Undefined while no screen has asked for it. Whoever never had points has none stored, which counts as 0. */
  function readBalance() {
    const stored = client.readQuery({ query: PrepaidPointBalanceDocument })
    return stored ? (stored.prepaidPointBalance?.balance ?? 0) : undefined
  }

  /** Only the service knows what is left, and whoever sees an old balance pays with it. */
  async function renewBalance() {
    const buyer = shownSession.user?.uid
    const isKnown = () => readBalance() !== undefined && shownSession.user?.uid === buyer
    while (isKnown() && !(await askerOf(client)(PrepaidPointBalanceDocument).catch(() => null)))
      await nextChance(5000)
  }

  function keepFailure(name: string, result: ChargeFailure) {
    // After a lost answer, values that change would make the next press another charge.
    const isRefused = result.outcome === 'refused'
    const mayRenew = isRefused || !(keyed || recover)
    const wasRefused = failures.current.get(name)?.outcome === 'refused'
    const isOutdated = mayRenew
      ? renewScreen(client, isRefused).then((isNew) => isNew || wasRefused)
      : undefined
    const failure = { ...result, isOutdated }
    failures.current.set(name, failure)
    return failure
  }

  type Outcome = ChargeOutcome<Data | Found>
  type FollowUp = (data: Data | Found) => unknown

  /** `followUp` runs after a success while the user is still on this page, and `busy` waits for it. */
  const charge = (variables: Variables, followUp?: FollowUp) =>
    new Promise<Outcome>((resolve) => {
      const goOn = () => resolve({ outcome: 'unknown', error: new NothingToTell(), end })
      const end = run(variables, goOn, followUp)
      void end.then(resolve)
    })

  async function run(variables: Variables, goOn: () => void, followUp?: FollowUp): Promise<Outcome> {
    if (!appHistory.takeInput()) return untold('ignored')
    const { pathname } = window.location
    const place = appHistory.getLocation()
    const visit = appHistory.getVisit()
    // Behind it stands the application's name.
    const title = document.title.split(' | ')[0]!
    const balance = readBalance()
    const intent: Charge = { operation, variables, pathname, visit, uid: shownSession.user?.uid }
    const end = begin(intent)
    if (!end) return untold('ignored')
    const history = typeof historyOf === 'function' ? historyOf(variables) : historyOf
    withdrawChargeFailure(failures.current.get(nameOf(intent)))
    let shown: Promise<unknown> | undefined
    let comeBack: (() => void) | undefined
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
        history,
        cost: cost?.(variables),
        prepare: (ask) => Promise.all([prepare?.(variables, ask), ...next.map(appHistory.fetchAhead)]),
        recover: recover && ((...asked) => recover(variables, ...asked)),
        onSearch() {
          comeBack = leavePage(intent)
          goOn()
        },
      })
      if (history && result.outcome === 'done') tellOtherWindows(intent)
      // What follows may last as long as the user likes.
      unlock()
      if (isForgotten(intent) || shownSession.isEnding) return untold('signedOut')
      if (result.outcome === 'ignored') return result
      if (result.outcome !== 'done') {
        if (history && result.outcome === 'unknown') void renewBalance()
        const from = { visit, path: pathname + place.search, title }
        const failure = keepFailure(nameOf(intent), { ...result, history, place: from })
        if (intent.visit === undefined) showChargeFailure(failure)
        return failure
      }
      let notice: Notice | undefined
      await safely(() => {
        const own = elsewhere ? elsewhere(result.data, variables) : {}
        notice = own ? { path: history, ...own } : undefined
      })
      settle(intent, notice)
      // Another window may have paid too.
      const known = readBalance()
      if (known !== undefined && (history || known !== balance)) void renewBalance()
      if (terse && appHistory.getLocation() !== place) void refetch(client, { include: 'active' })
      const spoken = messageRef.current?.latest()
      void safely(() => afterwards?.(result.data, variables))
      // A page that is entered anew, or is about to go, can't follow up; nor one whose user has gone on meanwhile.
      await whenLeft()
      comeBack?.()
      const present = { visit: appHistory.getVisit() }
      if (present.visit !== intent.visit) {
        if (history && window.location.pathname === pathname) noteUnseen(intent, present)
        if (notice) tellElsewhere(notice, keyed)
        return { outcome: 'left', error: new LateSuccess() }
      }
      setHasCharged(true)
      await safely(() => followUp?.(result.data))
      const hasSpoken = messageRef.current?.latest() !== spoken
      // Whoever has waited for long may have missed a message.
      if (comeBack && hasSpoken && history) noteUnseen(intent, present)
      // The user counts as told once the page that says so is on the screen.
      if (notice && isLeaving() && !hasSpoken) {
        settle(intent, { ...notice, completion: window.location.pathname })
        if (history) noteUnseen(intent, {})
        shown = tellUntilShown(notice, keyed).then((isSeen) => isSeen && noteUnseen(intent))
      }
      return result
    } finally {
      end()
      // The price may be another by now.
      if (history) {
        if (intent.visit !== undefined) shieldTaps()
        void Promise.resolve(shown).then(() => noteHeard(intent))
      }
    }
  }

  return { charge, busy: isRunning || isMovingOn }
}
