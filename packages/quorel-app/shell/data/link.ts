import { ApolloLink, HttpLink } from '@apollo/client'
import { ServerError } from '@apollo/client/errors'
import { SetContextLink } from '@apollo/client/link/context'
import { OperationTypeNode } from 'graphql'
import { catchError, defer, from, mergeMap, type Observable, of, tap, throwError } from 'rxjs'
import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { framePainted } from '#/shell/device/stillness'
import { isArriving } from '#/shell/navigation/arriving'
import { accessTokenAtHand, requireToken } from '#/shell/session/accessToken'
import { requirePageOf } from '#/shell/session/pageUser'
import { shownSession } from '#/shell/session/shownSession'
import { noteFailures } from './askAgain'
import { learnServiceTime } from './clock'
import { declaredVariables, sourceOf } from './documentFacts'
import { dropEarlyQuery, takeEarlyAnswer } from './earlyQuery'
import { NothingToTell } from './nothingToTell'
import { limitWaits } from './patience'
import { serviceFailure, UnsentError } from './serviceFailure'
import { writeOut } from './writeOut'

const bearer = (token: string | null) => (token ? { authorization: `Bearer ${token}` } : {})
const authorization = async () => bearer(await requireToken())
const unsent = (cause: unknown) => new UnsentError('The request was not sent', { cause })

// An operation that brings its `token` leaves at once.
const authorize = ApolloLink.split(
  (operation) => operation.getContext().token !== undefined,
  new ApolloLink((operation, forward) => {
    operation.setContext(({ token }) => ({ headers: bearer(token) }))
    return forward(operation)
  }),
  new SetContextLink(async ({ headers }) => {
    const own = await authorization().catch((cause) => {
      throw unsent(cause)
    })
    return { headers: { ...headers, ...own } }
  }),
)

// The service words its own refusals, and the browser would name the language of the device.
const nameLanguage = new ApolloLink((operation, forward) => {
  if (operation.operationType === OperationTypeNode.MUTATION)
    operation.setContext(({ headers }) => ({ headers: { ...headers, 'accept-language': i18n.language } }))
  return forward(operation)
})

const renewalLasts = 60_000
let renewal: { begun: number; isNew: Promise<boolean> } | undefined

function renewToken() {
  const begun = performance.now()
  if (!renewal || begun - renewal.begun > renewalLasts) {
    // Whoever was a guest asks as a visitor now.
    const isNew = requireToken(true).then(
      () => true,
      () => false,
    )
    renewal = { begun, isNew }
  }
  return renewal.isNew
}

// A token can end before its time, as by a new password elsewhere. What was refused for it has not been done.
const replaceRefusedToken = new ApolloLink((operation, forward) => {
  function repeat(refusal: Observable<ApolloLink.Result>) {
    if (!accessTokenAtHand()) return refusal
    operation.setContext({ token: undefined })
    return from(renewToken()).pipe(
      mergeMap((isNew) => {
        if (isNew) return forward(operation)
        // The user has just read that they are signed out; of a charge they want to know more.
        const isTold = operation.operationType === OperationTypeNode.QUERY && shownSession.isEnding
        return isTold ? throwError(() => new NothingToTell()) : refusal
      }),
    )
  }
  return forward(operation).pipe(
    mergeMap((answer) => {
      const [error] = answer.errors ?? []
      // Below the root field, the step itself has been carried out.
      const isRefused =
        error?.extensions?.code === 'UNAUTHENTICATED' && !(error.path && error.path.length > 1)
      return isRefused ? repeat(of(answer)) : of(answer)
    }),
    // Whoever checks tokens before the service says it so.
    catchError((error) => {
      const refusal = throwError(() => error)
      const isRefused =
        ServerError.is(error) &&
        (error.statusCode === 401 || serviceFailure(error).code === 'UNAUTHENTICATED')
      return isRefused ? repeat(refusal) : refusal
    }),
  )
})

// A charge that nobody has heard of may be repeated.
const knowUnsent = new ApolloLink((operation, forward) => {
  const isCut = !navigator.onLine
  return forward(operation).pipe(
    catchError((error) => {
      throw isCut && serviceFailure(error).unanswered ? unsent(error) : error
    }),
  )
})

// A charge must know the status even of a response that reads like the service's own answer. The date can be
// read where the service allows it.
const readHead = new ApolloLink((operation, forward) => {
  const askedAt = Date.now()
  return forward(operation).pipe(
    tap(() => {
      const { onStatus, response } = operation.getContext()
      onStatus?.(response?.status)
      learnServiceTime(Date.parse(response?.headers?.get('date')), askedAt)
    }),
  )
})

// Somebody on the way has answered: taken for the service's word, it would read as a success.
const refuseNothing = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ data, errors }) => {
      if (!data && !errors) throw new Error('An empty answer')
    }),
  ),
)

// A page whose data is stored is painted before it asks for news: sending a request takes a phone as long as that.
const behindStoredPage = new ApolloLink((operation, forward) => {
  const { client, operationType, query, variables } = operation
  const canWait =
    isArriving() &&
    operationType === OperationTypeNode.QUERY &&
    // The page has just read it this way, and only so the client has the result at hand.
    client.readQuery({ query: sourceOf(query), variables }, true)
  return canWait ? from(framePainted()).pipe(mergeMap(() => forward(operation))) : forward(operation)
})

// See `useRehearsedQuery`.
const unlessRehearsed = new ApolloLink((operation, forward) =>
  operation.getContext().isRehearsed ? of({ data: null }) : forward(operation),
)

const dropOtherVariables = new ApolloLink((operation, forward) => {
  operation.variables = declaredVariables(operation.query, operation.variables)
  return forward(operation)
})

let session = 0

/** When the user changes. The client cancels its queries itself, but would still store a mutation's answer. */
export function dropLateAnswers() {
  session++
  dropEarlyQuery()
}

const keepToSession = new ApolloLink((operation, forward) => {
  const begun = session
  return forward(operation).pipe(
    tap(({ data, errors }) => {
      // A refusal brings nothing, and a charge must know that nothing was done.
      const isRefusal = !!errors && !Object.values(data ?? {}).some(Boolean)
      if (begun !== session && !isRefusal && operation.operationType === OperationTypeNode.MUTATION)
        throw new Error('The answer is for a user who has gone')
    }),
  )
})

/** The way to the service: queries and mutations by request, subscriptions by websocket. */
export function buildGraphQLLink() {
  const requests = replaceRefusedToken.concat(
    authorize,
    nameLanguage,
    knowUnsent,
    refuseNothing,
    readHead,
    dropOtherVariables,
    takeEarlyAnswer,
    new HttpLink({ uri: runtimeConfig.coreApiUrl, includeUnusedVariables: true }),
  )
  // The websocket's code comes with the first subscription.
  let events: Promise<ApolloLink> | undefined
  const openEvents = () =>
    (events ??= import('./eventLink')
      .then(({ buildEventLink }) => buildEventLink(authorization))
      .catch((error) => {
        events = undefined
        throw error
      }))
  const subscriptions = new ApolloLink((operation, forward) =>
    // An open socket asks for no token.
    defer(async () => {
      requirePageOf()
      return openEvents()
    }).pipe(mergeMap((link) => link.request(operation, forward))),
  )
  const service = ApolloLink.split(
    ({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION,
    subscriptions,
    unlessRehearsed.concat(noteFailures, limitWaits, keepToSession, behindStoredPage, requests),
  )
  return writeOut.concat(service)
}
