import type { ApolloClient, ErrorLike, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { canonicalStringify } from '@apollo/client/utilities'
import { appHistory } from '#/shell/navigation/history'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { atNextChance } from '../device/onReconnect'
import { type Charge, type Cost, isForgotten, nextStep, noteSent, recall, settle } from './charges'
import { now } from './clock'
import { NothingToTell } from './nothingToTell'
import { isInconclusive, isRefusal, NoAnswerError, serviceFailure, UnsentError } from './serviceFailure'
import { askToPayAgain, tellChargedOnce, tellOfSearch } from './showChargeFailure'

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
  /** Its history was asked, and doesn't have it: the next press is another charge. */
  isMissing?: boolean
  /** Where it was asked for. */
  place?: { visit: number; path: string; title: string }
}

type Answer<Data> =
  | { outcome: 'done'; data: Data }
  | ChargeFailure
  /** The user was asked whether to pay once more, and said no. */
  | { outcome: 'ignored'; error: NothingToTell }
type Reply = { data?: unknown; error?: ErrorLike; status?: number }

const patience = 60_000

/** What an answer says of the charge. `isTraceable`: something else can tell, too. */
export function judge(
  { data, error, status }: Reply,
  isTraceable: boolean,
): 'done' | ChargeFailure['outcome'] {
  const isFilled = Object.entries(data ?? {}).some(([name, value]) => name !== '__typename' && value !== null)
  if (isFilled) return 'done'
  // An empty answer says as little as none. It counts only where nothing else can tell.
  if (!error) return isTraceable ? 'unknown' : 'done'
  if (error instanceof UnsentError) return 'refused'
  return (status && isInconclusive(status)) || !isRefusal(error) ? 'unknown' : 'refused'
}

/** Rejects when the work takes too long, and tells it to stop. */
function withinPatience<Value>(work: (signal: AbortSignal) => Promise<Value>, limit = patience) {
  const late = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  return new Promise<Value>((resolve, reject) => {
    timer = setTimeout(() => {
      reject(new NoAnswerError())
      late.abort()
    }, limit)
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

/** Asks anew for all that is on screen. True when anything of it has changed. */
export async function renewScreen(client: ApolloClient) {
  const queries = [...client.getObservableQueries()]
  const read = () => queries.map((query) => query.getCurrentResult().data)
  const before = read()
  await refetch(client, { include: 'active' })
  // A query that couldn't be asked has nothing to show, which is no change.
  return read().some((data, index) => data && canonicalStringify(data) !== canonicalStringify(before[index]))
}

/** A no to a request that went without its token says nothing of an earlier sending. */
function isAboutTheCharge(refusal: ErrorLike) {
  return CombinedGraphQLErrors.is(refusal) && serviceFailure(refusal).code !== 'UNAUTHENTICATED'
}

/** Nobody has answered, or a gateway in the service's place: the key still keeps the charge from happening twice. */
const isKeyGood = (error: ErrorLike) =>
  serviceFailure(error).unanswered || (ServerError.is(error) && error.statusCode > 501)

/**
 * A step that isn't the service's, such as a purchase in the phone's store. It rejects with what the user may read, or
 * with `NoAnswerError` where it may have happened.
 */
export interface OutsideStep<Data, Variables> {
  name: string
  run: (variables: Variables) => Promise<Data>
}

type Look<Found> = (ask: Ask) => Promise<Found | null | undefined | false>

interface Sending<Data, Found, Known> {
  step: TypedDocumentNode<Data, OperationVariables> | OutsideStep<Data, OperationVariables>
  keyed: boolean
  unstored?: boolean
  removes?: boolean
  history?: string
  cost?: Cost
  prepare: (ask: Ask) => Promise<Known>
  /** Asks after a lost answer, with what `prepare` has given. */
  look?: (known: Known) => Look<Found>
  /** Only once the key, sent again, has brought nothing new: what is found is an order like this one. */
  looksLate: boolean
  /** Asks only once. */
  hasty?: boolean
}

interface Request<Data> {
  step: Sending<Data, unknown, unknown>['step']
  variables: OperationVariables
  key?: string
  isRepeat: boolean
  isTraceable: boolean
  unstored?: boolean
}

async function send<Data>(
  client: ApolloClient,
  { step, variables, key, isRepeat, isTraceable, unstored }: Request<Data>,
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
  // A no to a used key, or a gateway's, says nothing of the first sending.
  const outcome =
    isRepeat && ServerError.is(reply.error) ? 'unknown' : judge({ ...reply, status }, isTraceable)
  if (outcome !== 'done') return { outcome, error: reply.error ?? new Error('No answer') }

  const data = reply.data as Data
  // A page that was opened meanwhile may have read figures that count this charge already.
  if (!unstored && (isRepeat || appHistory.getLocation() !== place))
    await refetch(client, {
      // Written into a layer that is thrown away, the answer only tells which queries to ask again.
      optimistic: true,
      updateCache: (cache) =>
        void cache.write({ dataId: 'ROOT_MUTATION', query: step, variables, result: data }),
    })
  return { outcome, data }
}

interface Seen<Found> {
  found?: Found
  /** Nobody can tell. */
  error?: ErrorLike
}

const lookPatience = 10_000

/** Asks once whether a charge has happened. */
async function askOnce<Found>(look: () => ReturnType<Look<Found>>): Promise<Seen<Found>> {
  try {
    return { found: (await withinPatience(async () => look(), lookPatience)) || undefined }
  } catch (error) {
    // Any other error says nothing of the charge: sent again, it could be paid twice.
    return serviceFailure(error).code === 'NOT_FOUND' ? {} : { error: error as ErrorLike }
  }
}

export const nextChance = (pause: number) => new Promise<void>((resolve) => void atNextChance(pause, resolve))

const searchTime = 20_000
const quietTime = 1000

/** An overloaded service may end its work long after a gateway has given up. */
export async function lookFor<Found>(look: () => ReturnType<Look<Found>>, isAwaited = () => true) {
  const end = performance.now() + searchTime
  let endMessage = () => {}
  const timer = setTimeout(() => {
    endMessage = tellOfSearch()
  }, quietTime)
  let seen = await askOnce(look)
  for (let pause = 1000; !seen.found && performance.now() < end && isAwaited(); pause += 1000) {
    await nextChance(pause)
    seen = await askOnce(look)
  }
  clearTimeout(timer)
  endMessage()
  return seen
}

/** Sends a charge once and finds out what became of it. It never rejects. */
export async function sendCharge<Data, Found, Known>(
  client: ApolloClient,
  charge: Charge,
  sending: Sending<Data, Found, Known>,
): Promise<Answer<Data | Found>> {
  const { keyed, unstored, removes, history, cost, looksLate, hasty } = sending
  const { visit } = charge
  const isAwaited = () => !isForgotten(charge)
  const lookWith = (known: unknown) =>
    sending.look && (() => sending.look!(known as Known)(askerOf(client, unstored || looksLate)))

  let taken = cost?.amount ?? 0
  const open = await recall(charge, !!history)
  const next = nextStep(open, now())
  const isRepeat = !!open && next === 'repeat'
  let look = (open?.look as ReturnType<typeof lookWith>) ?? lookWith(open?.known)

  async function finish(data: Data | Found, wasFound?: boolean) {
    if (wasFound && !unstored) await refetch(client, { include: 'active' })
    // The user has been elsewhere since the first sending, and may have wanted a second.
    if (history && next !== 'send' && open?.visit !== visit && (!keyed || looksLate)) tellChargedOnce()
    return { outcome: 'done', data } as const
  }

  if (open && next === 'look') {
    const { found, error } = look ? await askOnce(look) : {}
    if (found) return finish(found, true)
    // Without a line nothing can be sent either.
    if (error && (!open.cost || serviceFailure(error).unanswered)) return { outcome: 'unknown', error }
    if (open.cost) {
      if (appHistory.getVisit() !== visit) return { outcome: 'unknown', error: new Error('No answer') }
      if (!(await askToPayAgain(open.cost, history)))
        return { outcome: 'ignored', error: new NothingToTell() }
      taken += open.cost.amount
    }
  }

  let known: Known
  try {
    known = await withinPatience(() => sending.prepare(askerOf(client, true)))
    if (!isAwaited()) throw new Error('No answer')
  } catch (error) {
    return { outcome: 'refused', error: error as ErrorLike }
  }

  const key = keyed ? generateRandomHashId() : undefined
  if (!isRepeat) look = lookWith(known)
  const sent = isRepeat
    ? open
    : { sentAt: now(), key, known, cost: cost && { ...cost, amount: taken }, history, visit }
  await noteSent(charge, { ...sent, look })
  const answer = await send(client, {
    step: sending.step,
    variables: charge.variables as OperationVariables,
    key: sent.key,
    isRepeat,
    isTraceable: keyed || !!look,
    unstored,
  })
  if (answer.outcome === 'done') return finish(answer.data)

  const isLost = answer.outcome === 'unknown'
  const isGone = removes && serviceFailure(answer.error).code === 'NOT_FOUND'
  if (look && isAwaited() && (isRepeat || (isLost ? !looksLate : isGone))) {
    const { found, error } = await (isLost && !hasty ? lookFor(look, isAwaited) : askOnce(look))
    if (found) return finish(found, true)
    if (isLost && isRepeat && !error && !isKeyGood(answer.error)) {
      void noteSent(charge, { ...sent, look, isKeySpent: true })
      return { ...answer, isMissing: true }
    }
  }
  const isSettled = isLost ? !keyed && !look && !cost : !isRepeat || isAboutTheCharge(answer.error)
  // A no to this payment says nothing of the one before it, about which the user has been asked by now.
  if (isSettled && open && next === 'look' && cost) void noteSent(charge, { ...open, cost: undefined })
  else if (isSettled) settle(charge)
  return answer
}
