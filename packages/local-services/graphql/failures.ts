import { GraphQLError } from 'graphql'

export type FailureDetails = {
  code?: string
  errorCode?: string
  userMessage?: string
  details?: { path: string[]; type: string; message: string }[]
  errors?: Record<string, unknown>[]
}

/** Every failure of the service has this one shape. */
export function failure(
  message: string,
  { code = 'BAD_USER_INPUT', errorCode, userMessage, details, errors }: FailureDetails = {},
) {
  const exception = { ...(details && { details }), ...(errors && { errors }) }
  return new GraphQLError(message, { extensions: { code, errorCode, userMessage, exception } })
}
