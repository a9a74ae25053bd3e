import { ApolloLink, type ErrorLike, Observable, type TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors'
import { ApolloProvider } from '@apollo/client/react'
import { act, cleanup, renderHook } from '@testing-library/react'
import { parse } from 'graphql'
import type { ReactNode } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { createCache } from './cache'
import { forgetChargeKeys } from './chargeKeys'
import { buildClient } from './client'
import { type ChargeOptions, useCharge } from './useCharge'

afterEach(() => {
  cleanup()
  forgetChargeKeys()
})

type Data = { chargePrepaidPoint: { id: string } }
const Charge = parse(
  'mutation Charge($inputs: ChargePrepaidPointInput!) { chargePrepaidPoint(inputs: $inputs) { id } }',
)
const document = Charge as TypedDocumentNode<Data, { inputs: { pack: number } }>
const data = { chargePrepaidPoint: { __typename: 'PrepaidPointTransaction', id: '1' } }

const lost = new TypeError('Failed to fetch')
const refusal = new CombinedGraphQLErrors({ errors: [{ message: 'No' }] })
const status = (statusCode: number) =>
  new ServerError('Status', { response: new Response(null, { status: statusCode }), bodyText: '' })

/** Opens a screen that charges; `answers` are what the service gives, one after the other. */
function open(answers: (ErrorLike | undefined)[], options: Partial<ChargeOptions<Data>> = {}) {
  const keys: string[] = []
  const link = new ApolloLink((operation) => {
    keys.push(operation.getContext().headers?.['x-quorel-idempotency-key'])
    const error = answers[keys.length - 1]
    return new Observable((observer) => {
      if (error) return observer.error(error)
      observer.next({ data })
      observer.complete()
    })
  })
  const client = buildClient(link, createCache())
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  )
  const { result } = renderHook(() => useCharge(document, { keyed: true, ...options }), { wrapper })
  const charge = (pack = 1) => act(() => result.current.charge({ inputs: { pack } }))
  return { keys, charge, result }
}

test.each([
  ['done', undefined],
  ['refused', refusal],
  ['refused', status(403)],
  ['unknown', status(504)],
  ['unknown', lost],
])('a charge is %s after %s', async (outcome, error) => {
  expect((await open([error]).charge()).outcome).toBe(outcome)
})

test('a charge without an answer is repeated under its key, any other has its own', async () => {
  const { keys, charge } = open([lost, lost, undefined, refusal])
  await charge()
  await charge(2)
  await charge()
  await charge()
  await charge()
  const [first, other, repeated, next, afterRefusal] = keys
  expect(repeated).toBe(first)
  expect(new Set([first, other, next, afterRefusal]).size).toBe(4)
})

test('a second tap does not charge again, and work afterwards cannot spoil the outcome', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { keys, result } = open([], {
    afterwards: () => {
      throw new Error('analytics')
    },
  })
  const outcomes = await act(() => {
    const taps = [
      result.current.charge({ inputs: { pack: 1 } }),
      result.current.charge({ inputs: { pack: 1 } }),
    ]
    return Promise.all(taps)
  })
  expect(outcomes.map(({ outcome }) => outcome)).toEqual(['done', 'done'])
  expect([keys.length, result.current.busy]).toEqual([1, false])
  expect(report).toHaveBeenCalledOnce()
  report.mockRestore()
})
