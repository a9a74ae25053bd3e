import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { expect, test, vi } from 'vitest'
import { applyServerFieldErrors } from './applyServerFieldErrors'
import { addMessagePlace } from './messagePlaces'

const refused = (exception?: object) =>
  new CombinedGraphQLErrors({ errors: [{ message: 'Refused', extensions: { exception } }] })
const detail = (...path: string[]) => ({ path, type: 'taken', message: `${path.at(-1)} is taken` })

function apply(error: unknown) {
  const setError = vi.fn()
  const fallback = vi.fn()
  for (const name of ['email', 'metadata.ticket', 'metadata.ticket.note', 'pickup'])
    addMessagePlace(setError, name)
  addMessagePlace(setError, 'gone')()
  applyServerFieldErrors(error, setError, fallback)
  return {
    set: setError.mock.calls.map(([name]) => name),
    shown: fallback.mock.calls.map(([shown]) => shown),
  }
}

test.each([
  ['a field', ['email'], ['email'], []],
  ['a field inside groups', ['metadata', 'ticket', 'note'], ['metadata.ticket.note'], []],
  ['a part of what one field holds', ['pickup', 'time'], ['pickup'], []],
  ['a field that has gone', ['gone'], [], ['gone is taken']],
  ['a group of which other fields are drawn', ['metadata', 'seat'], [], ['seat is taken']],
])('the service finds fault with %s', (_, path, set, shown) => {
  expect(apply(refused({ details: [detail(...path)] }))).toEqual({ set, shown })
})

test.each([
  ['a lost connection', new TypeError('Failed to fetch')],
  ['a refusal without details', refused()],
  ['a refusal with empty details', refused({ details: [] })],
])('%s is shown as a whole', (_, error) => {
  expect(apply(error)).toEqual({ set: [], shown: [error] })
})
