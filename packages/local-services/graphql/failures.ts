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

/** A rule's refusal, with the words that the user reads. */
export const refusal = (errorCode: string, userMessage: string) =>
  failure(errorCode, { errorCode, userMessage })

/** The same from a table of codes and their words. */
export const refusalsOf =
  <Code extends string>(messages: Record<Code, string>) =>
  (errorCode: Code) =>
    refusal(errorCode, messages[errorCode])

export const wrongField = (message: string, ...path: string[]) =>
  failure(message, { details: [{ path, type: 'any.invalid', message }] })
