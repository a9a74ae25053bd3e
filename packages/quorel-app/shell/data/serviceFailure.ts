import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors'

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
  /** It did answer: what was asked has not been done. */
  answered: boolean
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
  exception?: { details?: FieldFailure[] | null; errors?: ItemFailure[] | null } | null
}

/** The `errors` of every error of an answer, where `serviceFailure` gives those of the first. */
export const everyItemFailure = (error: unknown) =>
  (CombinedGraphQLErrors.is(error) ? error.errors : []).flatMap(
    ({ extensions }) => (extensions as Extensions | undefined)?.exception?.errors ?? [],
  )

const metadataMessageOf = (error: unknown) =>
  everyItemFailure(error)
    .flatMap(({ metadata }) => metadata)
    .find((entry) => entry?.userMessage)?.userMessage

/** The one reader of a failure: nothing else looks into an error. */
export function serviceFailure(error: unknown): ServiceFailure {
  const answered = CombinedGraphQLErrors.is(error)
  const { userMessage, errorCode, code, exception }: Extensions =
    (answered && error.errors[0]?.extensions) || {}
  const own = (typeof error === 'object' && error ? error : {}) as { message?: unknown; code?: unknown }
  const ownCode = typeof own.code === 'string' || typeof own.code === 'number' ? own.code : undefined
  const message = typeof error === 'string' ? error : own.message
  return {
    message: typeof message === 'string' ? message : '',
    code: ownCode || code || undefined,
    answered,
    unanswered: isUnanswered(error, ownCode),
    fromService: answered || LinkError.is(error),
    userMessage: userMessage || undefined,
    metadataMessage: metadataMessageOf(error) || undefined,
    errorCode: errorCode || undefined,
    details: exception?.details ?? [],
    errors: exception?.errors ?? [],
  }
}

export const isCardRefusal = ({ errors }: ServiceFailure) => errors[0]?.rawType === 'card_error'
