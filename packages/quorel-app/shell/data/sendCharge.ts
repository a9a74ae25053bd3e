import type {
  ApolloClient,
  ErrorLike,
  ObservableQuery,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client'
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { canonicalStringify } from '@apollo/client/utilities'
import { inTime } from '#/shell/device/inTime'
import { growingPause, nextChance } from '#/shell/device/onReconnect'
import { pause } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'
import { generateRandomHashId } from '#/shell/services/transactionId'
import {
  type Charge,
  type Cost,
  isForgotten,
  nextStep,
  noteSent,
  type OpenHere,
  recall,
  settle,
} from './charges'
import { noteClaim, type Sent, sentOf } from './claims'
import { earliestNow, now } from './clock'
import { lookFor, type Maybe, type Search } from './lookFor'
import { overview } from './pagination'
import { isInconclusive, isRefusal, NoAnswerError, serviceFailure, UnsentError } from './serviceFailure'
import { askToPayAgain, busyError, notPaidAgain, tellChargedOnce, tellOfSearch } from './showChargeFailure'
import type { ChargeOutcome } from './useCharge'

/** Asks the service past the cache, and stores what it says. */
export type Ask = <Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables?: NoInfer<Variables>,
) => Promise<Data>

/** `unknown`: no answer came, so the service may or may not have charged. */
export type ChargeFailure = {
  outcome: 'refused' | 'unknown'
  error: ErrorLike
  /** Whether what was pressed can only fail: the screen, asked for anew, has changed, or it was refused before. */
  isOutdated?: Promise<boolean>
  /** The page that lists such payments. */
  history?: string
  /** It is still being looked for, and the user can go on: they will be told how it ends. */
  end?: Promise<ChargeOutcome<unknown>>
  /** Where it was asked for. */
  place?: { visit: number; path: string; title: string }
}

type Answer<Data> =
  { outcome: 'done'; data: Data } | ChargeFailure | { outcome: 'ignored'; error: typeof notPaidAgain }
type Reply = { data?: unknown; error?: ErrorLike; status?: number }

const patience = 60_000

/** What an answer says of the charge. `isTraceable`: something else can tell, too. */
function judge({ data, error, status }: Reply, isTraceable: boolean): 'done' | ChargeFailure['outcome'] {
  const isFilled = Object.entries(data ?? {}).some(([name, value]) => name !== '__typename' && value !== null)
  if (isFilled) return 'done'
  // An empty answer says as little as none. It counts only where nothing else can tell.
  if (!error) return isTraceable ? 'unknown' : 'done'
  if (error instanceof UnsentError) return 'refused'
  return (status && isInconclusive(status)) || !isRefusal(error) ? 'unknown' : 'refused'
}

/** Rejects when the work takes too long, and tells it to stop. */
function withinPatience<Value>(work: (signal: AbortSignal) => Promise<Value>) {
  const late = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  return new Promise<Value>((resolve, reject) => {
    timer = setTimeout(() => {
      reject(new NoAnswerError())
      late.abort()
    }, patience)
    work(late.signal).then(resolve, reject)
  }).finally(() => clearTimeout(timer))
}

export const askerOf =
  (client: ApolloClient, unstored?: boolean): Ask =>
  async (query, variables) => {
    const { data } = await client.query<unknown, OperationVariables>({
      query,
      variables,
      fetchPolicy: unstored ? 'no-cache' : 'network-only',
      // A request that is already on its way may be older than the charge.
      context: { queryDeduplication: false },
    })
    return data as never
  }

export const refetch = (client: ApolloClient, options: Parameters<ApolloClient['refetchQueries']>[0]) =>
  withinPatience(async () => client.refetchQueries(options)).catch(() => undefined)

/** With its first page alone, a list keeps those behind it, and nobody loses their place. */
function renewFirstPage(client: ApolloClient, observable: ObservableQuery) {
  const { query, variables, options } = observable
  if (options.fetchPolicy === 'no-cache' || !observable.getCurrentResult().data) return true
  const first = { query, variables: { ...variables, ...overview }, fetchPolicy: 'network-only' } as const
  const nextPause = growingPause(1000)
  async function renew() {
    while (observable.hasObservers() && !(await client.query(first).catch(isRefusal)))
      await nextChance(nextPause())
  }
  return renew()
}

/** After a refusal nobody stays locked in a question until the line is back. */
const longestHold = 5000

/** Asks anew for all that is on screen. True when anything of it has changed. */
export async function renewScreen(client: ApolloClient, keepsPages: boolean) {
  const queries = [...client.getObservableQueries()]
  const read = () => queries.map((query) => query.getCurrentResult().data)
  const before = read()
  const renewal = refetch(client, {
    include: 'active',
    onQueryUpdated: (observable) => !keepsPages || renewFirstPage(client, observable),
  })
  await inTime(keepsPages ? longestHold : patience, renewal).catch(() => undefined)
  // What is on screen hears of a stored answer in a task of its own.
  await pause(0)
  // A query that couldn't be asked has nothing to show, and a first answer is no news: neither is a change.
  return read().some(
    (data, index) => data && before[index] && canonicalStringify(data) !== canonicalStringify(before[index]),
  )
}

/** A no to a request that went without its token says nothing of an earlier sending. */
function isAboutTheCharge(refusal: ErrorLike) {
  return CombinedGraphQLErrors.is(refusal) && serviceFailure(refusal).code !== 'UNAUTHENTICATED'
}

/** Nobody has answered, or in the service's place a gateway, or whoever turns away what is too much. */
export const isUnanswered = (error: ErrorLike) =>
  serviceFailure(error).unanswered ||
  (ServerError.is(error) && (error.statusCode === 429 || error.statusCode > 501))

/**
 * A step that isn't the service's, such as a purchase in the phone's store. It rejects with what the user may read, or
 * with `NoAnswerError` where it may have happened.
 */
export interface OutsideStep<Data, Variables> {
  name: string
  run: (variables: Variables) => Promise<Data>
}

type Recover<Found> = (ask: Ask, sent: Sent) => Promise<Maybe<Found>>

interface Sending<Data, Found> {
  step: TypedDocumentNode<Data, OperationVariables> | OutsideStep<Data, OperationVariables>
  keyed: boolean
  unstored?: boolean
  removes?: boolean
  history?: string
  cost?: Cost
  prepare: (ask: Ask) => Promise<unknown>
  recover?: Recover<Found>
  /** Its answer is lost, and looked for: the user can go on. */
  onSearch: () => void
}

async function send<Data>(
  client: ApolloClient,
  variables: OperationVariables,
  { step, unstored, recover }: Sending<Data, unknown>,
  key: string | undefined,
  isRepeat: boolean,
): Promise<{ outcome: 'done'; data: Data } | ChargeFailure> {
  if ('run' in step)
    return step.run(variables).then(
      (data) => ({ outcome: 'done', data }),
      (error) => ({ outcome: error instanceof NoAnswerError ? 'unknown' : 'refused', error }),
    )
  const place = appHistory.getLocation()
  let status: number | undefined
  const reply: Reply = await withinPatience((signal) =>
    client.mutate<unknown, OperationVariables>({
      mutation: step,
      variables,
      errorPolicy: 'all',
      // What is stored may already count the first sending, so its answer must not be patched in.
      ...((isRepeat || unstored) && { fetchPolicy: 'no-cache' }),
      context: {
        ...(key && { headers: { 'x-quorel-idempotency-key': key } }),
        fetchOptions: { signal },
        onStatus: (heard: number) => {
          status = heard
        },
      },
    }),
  ).catch((error) => ({ error }))
  const { error = new Error('No answer') } = reply
  // Whoever turns requests away passes none of them on. That says nothing of an earlier sending.
  const busy = isRepeat ? undefined : busyError(error, status)
  if (busy) return { outcome: 'refused', error: busy }
  // A no to a used key, or a gateway's, says nothing of the first sending.
  const isGateway = isRepeat && ServerError.is(error)
  const outcome = isGateway ? 'unknown' : judge({ ...reply, status }, !!key || !!recover)
  if (outcome !== 'done') return { outcome, error }

  const data = reply.data as Data
  // A page that was opened meanwhile may have read figures that count this charge already.
  if (!unstored && !isRepeat && appHistory.getLocation() !== place)
    void refetch(client, {
      // Written into a layer that is thrown away, the answer only tells which queries to ask again.
      optimistic: true,
      updateCache: (cache) =>
        void cache.write({ dataId: 'ROOT_MUTATION', query: step, variables, result: data }),
    })
  return { outcome, data }
}

/** Sends a charge once and finds out what became of it. It never rejects. */
export async function sendCharge<Data, Found>(
  client: ApolloClient,
  charge: Charge,
  sending: Sending<Data, Found>,
): Promise<Answer<Data | Found>> {
  const { keyed, unstored, removes, history, cost, prepare, recover, onSearch } = sending
  const { visit } = charge
  const isAwaited = () => !isForgotten(charge)
  const open = await recall(charge, !!history)
  const next = nextStep(open, now())
  const isRepeat = next === 'repeat'
  let taken = cost?.amount ?? 0

  async function seek({ sentAt, lostAt, look = recover }: OpenHere, search: Search = 'short') {
    if (!look) return {}
    function onSlow() {
      if (search === 'long') onSearch()
      return tellOfSearch()
    }
    const ask = askerOf(client, unstored || keyed)
    const askForIt = () => (look as Recover<Found>)(ask, sentOf(charge, cost, sentAt, lostAt))
    return lookFor(askForIt, search, isAwaited, cost && onSlow)
  }

  /** `isEarlier`: the press has found a payment in place of making one. */
  function finish(data: Data | Found, { sentAt }: OpenHere, isEarlier: boolean, wasFound = isEarlier) {
    noteClaim(charge, cost, sentAt, 'done')
    if (wasFound && !unstored) void refetch(client, { include: 'active' })
    if (isEarlier && history) tellChargedOnce()
    return { outcome: 'done', data } as const
  }

  if (open && next === 'look') {
    const { found, error } = await seek(open)
    if (found) return finish(found, open, true)
    // Without a line nothing can be sent either.
    if (error && (!cost || serviceFailure(error).unanswered)) return { outcome: 'unknown', error }
    if (open.cost) {
      if (appHistory.getVisit() !== visit) return { outcome: 'unknown', error: new Error('No answer') }
      if (!(await askToPayAgain(open.cost, history))) return { outcome: 'ignored', error: notPaidAgain }
      taken += open.cost.amount
    }
  }

  try {
    await withinPatience(() => prepare(askerOf(client, true)))
    if (!isAwaited()) throw new Error('No answer')
  } catch (error) {
    return { outcome: 'refused', error: busyError(error as ErrorLike) ?? (error as ErrorLike) }
  }

  const key = keyed ? generateRandomHashId() : undefined
  const anew = {
    sentAt: earliestNow(),
    key,
    cost: cost && { ...cost, amount: taken },
    history,
    look: recover,
  }
  const sent: OpenHere = open && isRepeat ? open : anew
  await noteSent(charge, sent)
  noteClaim(charge, cost, sent.sentAt)
  const answer = await send(client, charge.variables as OperationVariables, sending, sent.key, isRepeat)
  if (answer.outcome === 'done') return finish(answer.data, sent, isRepeat)

  sent.lostAt ??= now()
  const isLost = answer.outcome === 'unknown'
  const isGone = removes && serviceFailure(answer.error).code === 'NOT_FOUND'
  // A key that can be sent again says more than any history.
  if (isAwaited() && (isRepeat || isGone || (isLost && !keyed))) {
    const { found, error } = await seek(sent, isLost && !keyed && cost ? 'long' : 'short')
    if (found) return finish(found, sent, isRepeat, true)
    const isKeyGood = !cost || isUnanswered(answer.error) || serviceFailure(error).unanswered
    // It may be at work still: the next press looks again, and asks before it pays anew.
    if (isLost && isRepeat && !isKeyGood) void noteSent(charge, { ...sent, key: undefined })
  }
  const isSettled = isLost ? !keyed && !recover && !cost : !isRepeat || isAboutTheCharge(answer.error)
  if (!isSettled) return answer
  noteClaim(charge, cost, sent.sentAt, 'refused')
  // A no to this payment says nothing of the one before it, about which the user has been asked by now.
  if (open && next === 'look' && cost) void noteSent(charge, { ...open, cost: undefined })
  else settle(charge)
  return answer
}
