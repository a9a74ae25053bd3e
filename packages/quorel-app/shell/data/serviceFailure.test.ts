import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import type { GraphQLFormattedError } from 'graphql'
import { expect, test } from 'vitest'
import { isRefusal, NoAnswerError, refusalTexts } from './serviceFailure'

const answer = (...errors: Partial<GraphQLFormattedError>[]) =>
  new CombinedGraphQLErrors({ errors: errors.map((error) => ({ message: 'No', ...error })) })
const says = (extensions: object) => ({ extensions: { code: 'INTERNAL_SERVER_ERROR', ...extensions } })
const status = (statusCode: number) =>
  new ServerError('No', { response: new Response('', { status: statusCode }), bodyText: '' })

const noField = { path: ['price'], type: 'any.invalid', message: 'Too low' }

test.each<[string, unknown]>([
  ["a caller's fault", answer(says({ code: 'BAD_USER_INPUT' }))],
  ['a code of its own', answer(says({ errorCode: 'NEED_PATRON' }))],
  ['words for the user', answer(says({ userMessage: '売り切れました' }))],
  ['the same on the exception', answer(says({ exception: { userMessage: '売り切れました' } }))],
  ['a wrong field', answer(says({ exception: { details: [noField] } }))],
  ['a refused card', answer(says({ exception: { errors: [{ rawType: 'card_error' }] } }))],
  ['a line that is gone', answer(says({ exception: { errors: [{ metadata: { userMessage: 'x' } }] } }))],
  ['a text that stands for a code', answer({ message: refusalTexts.noPoints })],
  ['403', status(403)],
])('%s is a refusal', (_, error) => expect(isRefusal(error)).toBe(true))

test.each<[string, unknown]>([
  ['an error without a word', answer({ message: 'Execution timed out.' })],
  ["the service's own fault", answer(says({}))],
  ['empty words', answer(says({ userMessage: '', exception: { details: [], errors: [{}] } }))],
  ['a fault of the card company', answer(says({ exception: { errors: [{ rawType: 'api_error' }] } }))],
  ['a fault beside a refusal', answer(says({ code: 'FORBIDDEN' }), says({}))],
  ['a no below a filled root', answer({ path: ['order', 'item'], ...says({ code: 'NOT_FOUND' }) })],
  ['409', status(409)],
  ['503', status(503)],
  ['no answer', new NoAnswerError()],
  ['anything else', undefined],
])('%s leaves open what became of the request', (_, error) => expect(isRefusal(error)).toBe(false))
