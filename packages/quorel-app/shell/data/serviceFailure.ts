import { CombinedGraphQLErrors, LinkError, ServerError } from '@apollo/client/errors'
import type { GraphQLFormattedError } from 'graphql'

const noAnswerCode = 'auth/network-request-failed'

/** For whatever got no answer where the browser doesn't say so itself. */
export class NoAnswerError extends Error {
  override name = 'NoAnswerError'
  readonly code = noAnswerCode
  constructor(message = 'No answer came', options?: ErrorOptions) {
    super(message, options)
  }
}

/** The same, and the request has never left the device. */
export class UnsentError extends NoAnswerError {
  override name = 'UnsentError'
}

// A browser's own words for a broken connection.
const brokenConnection = /fetch|load failed|network|connection/i

const isUnanswered = (error: unknown, code: unknown) =>
  code === noAnswerCode ||
  (error instanceof TypeError && (LinkError.is(error) || brokenConnection.test(error.message)))

interface FieldFailure {
  path: string[]
  type: string
  message: string
}

export interface ItemFailure {
  rawType?: string
  itemId?: string
  skuId?: string
  errorCode?: string
  userMessage?: string
  pickupTime?: string
  metadata?: Metadata | Metadata[] | null
}

type Metadata = { userMessage?: string | null } | null

export interface ServiceFailure {
  message: string
  /** The code of the identity service, the wallet or our own service. */
  code?: string | number
  /** Our own service answered with an error or couldn't be reached. */
  fromService: boolean
  /** Nobody has answered at all: there is no line, or a dead one. */
  unanswered: boolean
  userMessage?: string
  /** Why a pre-sale refused a purchase. */
  metadataMessage?: string
  errorCode?: string
  details: FieldFailure[]
  errors: ItemFailure[]
}

interface Extensions {
  userMessage?: string
  errorCode?: string
  code?: string
  exception?: { details?: FieldFailure[] | null; errors?: ItemFailure[] | null; userMessage?: string } | null
}

/** A refusal may come with a status of its own. The client then leaves the answer unread. */
function errorsOf(error: unknown): readonly GraphQLFormattedError[] {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  try {
    const { errors } = JSON.parse(ServerError.is(error) ? error.bodyText : '')
    return Array.isArray(errors) ? errors : []
  } catch {
    return []
  }
}

/** The `errors` of every error of an answer, where `serviceFailure` gives those of the first. */
export const everyItemFailure = (error: unknown) =>
  errorsOf(error).flatMap(({ extensions }) => (extensions as Extensions | undefined)?.exception?.errors ?? [])

/** A query asks for several things: any of its errors may say so. */
export const isForbidden = (error: unknown) =>
  errorsOf(error).some(({ extensions }) => extensions?.code === 'FORBIDDEN')

const textOf = ({ metadata }: ItemFailure) =>
  [metadata].flat().find((entry) => entry?.userMessage)?.userMessage

const metadataMessageOf = (error: unknown) => everyItemFailure(error).map(textOf).find(Boolean)

/** The one reader of a failure: nothing else looks into an error. */
export function serviceFailure(error: unknown): ServiceFailure {
  const { userMessage, errorCode, code, exception }: Extensions = errorsOf(error)[0]?.extensions ?? {}
  const own = (typeof error === 'object' && error ? error : {}) as { message?: unknown; code?: unknown }
  const ownCode = typeof own.code === 'string' || typeof own.code === 'number' ? own.code : undefined
  const message = typeof error === 'string' ? error : own.message
  return {
    message: typeof message === 'string' ? message : '',
    code: ownCode || code || undefined,
    unanswered: isUnanswered(error, ownCode),
    fromService: CombinedGraphQLErrors.is(error) || LinkError.is(error),
    userMessage: userMessage || exception?.userMessage || undefined,
    metadataMessage: metadataMessageOf(error) || undefined,
    errorCode: errorCode || undefined,
    details: exception?.details ?? [],
    errors: exception?.errors ?? [],
  }
}

/** The service has no codes for these refusals. */
export const refusalTexts = {
  noPoints: 'Insufficient Prepaid Point balance.',
  noPrizes: 'There is no item set available.',
}
const knownTexts = Object.values(refusalTexts)

// What is wrong with a request itself: nothing has come of it.
const callersFaults = [
  'BAD_REQUEST',
  'BAD_USER_INPUT',
  'FORBIDDEN',
  'GRAPHQL_PARSE_FAILED',
  'GRAPHQL_VALIDATION_FAILED',
  'NOT_FOUND',
  'UNAUTHENTICATED',
]

/** These may come from somebody on the way, or from a service that is still at work. */
export const isInconclusive = (status: number) => status >= 500 || [408, 409, 425, 429].includes(status)

function saysNo({ message, path, extensions }: GraphQLFormattedError) {
  // Below the root field an error has swallowed the answer of a step that was carried out.
  if (path && path.length > 1) return false
  const { code = '', errorCode, userMessage, exception }: Extensions = extensions ?? {}
  return (
    callersFaults.includes(code) ||
    !!errorCode ||
    !!userMessage ||
    !!exception?.userMessage ||
    !!exception?.details?.length ||
    !!exception?.errors?.some(
      ({ rawType, errorCode, userMessage, metadata }) =>
        rawType === 'card_error' || errorCode || userMessage || textOf({ metadata }),
    ) ||
    knownTexts.includes(message)
  )
}

/**
 * Whether the service has said no, so that what was asked has not been done. Of any other error nobody knows: it may
 * have struck after the work, on the way back.
 */
export function isRefusal(error: unknown) {
  if (CombinedGraphQLErrors.is(error)) return error.errors.every(saysNo)
  return ServerError.is(error) && error.statusCode >= 400 && !isInconclusive(error.statusCode)
}

export const isCardRefusal = ({ errors }: ServiceFailure) => errors[0]?.rawType === 'card_error'
