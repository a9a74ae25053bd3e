import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { expect, test, vi } from 'vitest'
import { applyServerFieldErrors, fieldsOfForms } from './applyServerFieldErrors'

const refused = (exception?: object) =>
  new CombinedGraphQLErrors({ errors: [{ message: 'Refused', extensions: { exception } }] })
const detail = (...path: string[]) => ({ path, type: 'taken', message: `${path.at(-1)} is taken` })

const fields = ['email', 'metadata.ticket.note', 'pickup']

function apply(error: unknown) {
  const setError = vi.fn()
  const fallback = vi.fn()
  fieldsOfForms.set(setError, (name) => fields.includes(name))
  applyServerFieldErrors(error, setError, fallback)
  return {
    set: setError.mock.calls.map(([name]) => name),
    shown: fallback.mock.calls.map(([shown]) => shown),
  }
}

test.each([
  ['a field', ['email'], ['email'], []],
  [
    'a field inside groups, and its groups',
    ['metadata', 'ticket', 'note'],
    ['metadata', 'metadata.ticket', 'metadata.ticket.note'],
    [],
  ],
  ['a part of what one field holds', ['pickup', 'time'], ['pickup', 'pickup.time'], []],
  ['nothing that the form shows', ['metadata', 'ticket', 'seat'], expect.anything(), ['seat is taken']],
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
