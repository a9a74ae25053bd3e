import type { ApolloClient, ErrorLike, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { canonicalStringify } from '@apollo/client/utilities'
import { appHistory } from '#/shell/navigation/history'
import { type Charge, chargeKey, isForgotten, leaveDoubt, restoreKey, takeDoubt } from './charges'
import { isInconclusive, isRefusal, NoAnswerError, serviceFailure, UnsentError } from './serviceFailure'
import { tellChargedOnce } from './showChargeFailure'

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
}

type Answer<Data> = { outcome: 'done'; data: Data } | ChargeFailure
type Reply = { data?: unknown; error?: ErrorLike; status?: number }

const patience = 60_000

function judge({ data, error, status }: Reply, isTraceable: boolean): Answer<unknown>['outcome'] {
  const isFilled = Object.entries(data ?? {}).some(([name, value]) => name !== '__typename' && value !== null)
  if (isFilled) return 'done'
  // An empty answer says as little as none. It counts only where nothing else can tell.
  if (!error) return isTraceable ? 'unknown' : 'done'
  if (error instanceof UnsentError) return 'refused'
  return (status && isInconclusive(status)) || !isRefusal(error) ? 'unknown' : 'refused'
}

/** Rejects when the work takes too long, and tells it to stop. */
function inTime<Value>(work: (signal: AbortSignal) => Promise<Value>) {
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
  inTime(async () => client.refetchQueries(options)).catch(() => undefined)

/** Asks anew for all that is on screen. True when anything of it has changed. */
export async function renewScreen(client: ApolloClient) {
  const queries = [...client.getObservableQueries()]
  const read = () => queries.map((query) => query.getCurrentResult().data)
  const before = read()
  await refetch(client, { include: 'active' })
  // A query that couldn't be asked has nothing to show, which is no change.
  return read().some((data, index) => data && canonicalStringify(data) !== canonicalStringify(before[index]))
}

/** A gateway's no, or one to a request that went without its token, says nothing of an earlier sending. */
function isAboutTheCharge(refusal: ErrorLike) {
  return CombinedGraphQLErrors.is(refusal) && serviceFailure(refusal).code !== 'UNAUTHENTICATED'
}

type Recover<Found> = (ask: Ask) => Promise<Found | null | undefined | false>

/**
 * A step that isn't the service's, such as a purchase in the phone's store. It rejects with what the user may read, or
 * with `NoAnswerError` where it may have happened.
 */
export interface OutsideStep<Data, Variables> {
  name: string
  run: (variables: Variables) => Promise<Data>
}

interface Sending<Data, Found> {
  step: TypedDocumentNode<Data, OperationVariables> | OutsideStep<Data, OperationVariables>
  keyed: boolean
  unstored?: boolean
  removes?: boolean
  prepare: (ask: Ask) => Promise<void>
  /** From now on it may happen. */
  onSending: () => void
  recover?: Recover<Found>
}

async function send<Data>(
  client: ApolloClient,
  charge: Charge,
  { step, keyed, unstored, recover }: Sending<Data, unknown>,
): Promise<Answer<Data>> {
  const variables = charge.variables as OperationVariables
  if ('run' in step)
    return step.run(variables).then(
      (data) => ({ outcome: 'done', data }),
      (error) => ({ outcome: error instanceof NoAnswerError ? 'unknown' : 'refused', error }),
    )
  const { key, isRepeated, isOfEarlierVisit, answered } = chargeKey(charge, keyed)
  // What is stored may already count the first sending, so its answer must not be patched in.
  const isReplay = keyed && isRepeated
  const place = appHistory.getLocation()

  let status: number | undefined
  const reply: Reply = await inTime((signal) =>
    client.mutate<unknown, OperationVariables>({
      mutation: step,
      variables,
      errorPolicy: 'all',
      ...((isReplay || unstored) && { fetchPolicy: 'no-cache' }),
      context: {
        ...(keyed && { headers: { 'x-quorel-idempotency-key': key } }),
        fetchOptions: { signal },
        onStatus: (heard: number) => {
          status = heard
        },
      },
    }),
  ).catch((error) => ({ error }))
  const outcome = judge({ ...reply, status }, keyed || !!recover)

  if (outcome !== 'done') {
    const error = reply.error ?? new Error('The answer is empty')
    if (outcome === 'refused' && (!isRepeated || isAboutTheCharge(error))) answered()
    return { outcome, error }
  }
  answered()
  // What can be found again happens once; of the rest, the user may have wanted a second.
  if (isReplay && isOfEarlierVisit && !recover) tellChargedOnce()
  const data = reply.data as Data
  // A page that was opened meanwhile may have read figures that count this charge already.
  if (!unstored && (isReplay || appHistory.getLocation() !== place))
    await refetch(client, {
      // Written into a layer that is thrown away, the answer only tells which queries to ask again.
      optimistic: true,
      updateCache: (cache) =>
        void cache.write({ dataId: 'ROOT_MUTATION', query: step, variables, result: data }),
    })
  return { outcome, data }
}

/** Asks whether a charge has happened. `error` says that nobody knows. */
async function lookFor<Found>(
  client: ApolloClient,
  charge: Charge,
  recover: Recover<Found>,
  unstored?: boolean,
) {
  try {
    const found = await inTime(async () => recover(askerOf(client, unstored)))
    if (!found) return {}
    chargeKey(charge).answered()
    if (!unstored) await refetch(client, { include: 'active' })
    return { found }
  } catch (error) {
    // Any other error says nothing of the charge: sent again, it could be paid twice.
    return serviceFailure(error).code === 'NOT_FOUND' ? {} : { error: error as ErrorLike }
  }
}

/** Sends a charge once and finds out what became of it. It never rejects. */
export async function sendCharge<Data, Found>(
  client: ApolloClient,
  charge: Charge,
  sending: Sending<Data, Found>,
): Promise<Answer<Data | Found>> {
  const { keyed, unstored, removes, prepare, recover } = sending
  // Without a key the service can't tell a second sending from a second charge: the first is looked for again.
  const earlier = takeDoubt<Recover<Found>>(charge)
  if (earlier) {
    const { found, error } = await lookFor(client, charge, earlier, unstored)
    if (found) return { outcome: 'done', data: found }
    if (error) {
      leaveDoubt(charge, earlier)
      return { outcome: 'unknown', error }
    }
  }

  try {
    await inTime(() => Promise.all([prepare(askerOf(client, true)), keyed && restoreKey(charge)]))
    if (isForgotten(charge)) throw new Error('The user has signed out')
  } catch (error) {
    return { outcome: 'refused', error: error as ErrorLike }
  }

  sending.onSending()
  const answer = await send(client, charge, sending)
  const isGone = removes && answer.outcome === 'refused' && serviceFailure(answer.error).code === 'NOT_FOUND'
  if ((answer.outcome !== 'unknown' && !isGone) || !recover || isForgotten(charge)) return answer
  const { found } = await lookFor(client, charge, recover, unstored)
  if (found) return { outcome: 'done', data: found }
  if (!keyed && !isGone) leaveDoubt(charge, recover)
  return answer
}
