import { AsyncLocalStorage } from 'node:async_hooks'
import { GraphQLError } from 'graphql'

/** In which language a request is answered. Without one it is Japanese. */
export const answerLanguage = new AsyncLocalStorage<'ja' | 'en'>()

export type Words = [japanese: string, english: string]

/** Words that a user reads. */
export const words = (...[japanese, english]: Words) =>
  answerLanguage.getStore() === 'en' ? english : japanese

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
  <Code extends string>(messages: Record<Code, Words>) =>
  (errorCode: Code) => {
    const [japanese, english] = messages[errorCode]
    return refusal(errorCode, words(japanese, english))
  }

export const wrongField = (message: string, ...path: string[]) =>
  failure(message, { details: [{ path, type: 'any.invalid', message }] })
